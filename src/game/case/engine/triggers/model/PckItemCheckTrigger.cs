namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Passes while the player carries all of these.</summary>
public sealed class PckItemCheckTrigger : CheckGroup
{
    public List<string> pckItems = [];

    internal override bool? Passes(VoTrigger asking)
    {
        foreach (var item in pckItems)
        {
            if (asking.window?.PckItemCollect(item) != true) return false;
        }

        return true;
    }
}
