namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Tests that have to hold together. Of several groups in a condition the first one that passes counts.</summary>
public abstract class CheckGroup
{
    /// <summary>Run before the results of the event itself.</summary>
    public List<TriggerResult> results = [];

    /// <param name="asking">The trigger whose event has the condition.</param>
    /// <returns>Null when the whole condition fails, whatever other groups say.</returns>
    internal abstract bool? Passes(VoTrigger asking);
}
