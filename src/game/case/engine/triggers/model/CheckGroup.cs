namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Tests that have to hold together. Of several groups in a condition the first one that passes counts.</summary>
public abstract class CheckGroup
{
    /// <summary>Run before the results of the event itself.</summary>
    public List<TriggerResult> results = [];
}
