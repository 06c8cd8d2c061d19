namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>How many corners have to be in sight. Old scenes hold it; nothing looks at it.</summary>
public sealed class VisibleFrom
{
    public CompareType compareType = CompareType.Equals;
    public int corners = 4;
}
