using BrassKey.Game.Case.Engine.Triggers.Gestures;

namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Passes while all further objects lie on the first one.</summary>
public sealed class ContactCheckTrigger : CheckGroup
{
    public List<VoTrigger> contactItems = [];

    internal override bool? Passes(VoTrigger asking)
    {
        if (contactItems.Count < 2 || contactItems[0].Gone()) return false;
        var (place, middle) = (contactItems[0].GetCenterWorldPosition(), contactItems[0].GetPicCenterWorldPosition());
        for (var i = 1; i < contactItems.Count; i++)
        {
            // It lies on itself even where nothing of it can be touched, pulled out of its picture.
            if (contactItems[i] == contactItems[0]) continue;
            if (!TouchHits.Reach(contactItems[i], place) && !TouchHits.Reach(contactItems[i], middle)) return false;
        }

        return true;
    }
}
