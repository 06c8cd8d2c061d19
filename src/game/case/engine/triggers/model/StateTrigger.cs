namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>One comparison with a trigger's state.</summary>
public sealed class StateTrigger
{
    public VoTrigger? target;
    public CompareType compareType = CompareType.Equals;
    public int stateValue;
}
