namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>How many fingers have to be down.</summary>
public sealed class MultiTouch
{
    public CompareType compareType = CompareType.Equals;
    public int touchCount = 1;
}
