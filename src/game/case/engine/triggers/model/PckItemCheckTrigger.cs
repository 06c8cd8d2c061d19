namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Passes while the player carries all of these.</summary>
public sealed class PckItemCheckTrigger : CheckGroup
{
    public List<string> pckItems = [];
}
