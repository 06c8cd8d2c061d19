/*
 * Turns contacts with the object's box into trigger events: three handlers pass their action type
 * to one filter, which tries the current clause's first matching event.
 */
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers.Dispatch;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers;

/// <summary>The detective walks into the object's box, stays in it or leaves it.</summary>
public sealed partial class VoTrigger : IContactHandler
{
    void IContactHandler.OnContactEnter(ContactBox other) => FireContact(other, ActionType.OnPlayerEnter);

    void IContactHandler.OnContactStay(ContactBox other) => FireContact(other, ActionType.OnPlayerStay);

    void IContactHandler.OnContactLeave(ContactBox other) => FireContact(other, ActionType.OnPlayerExit);

    private void FireContact(ContactBox other, ActionType type)
    {
        // Conditions that are still running fire nothing here, but failed ones move a clause with
        // failBreak on.
        if (Object.ActiveInTree && other.Object.Tag == DecodeCommon.DETECTIVE_TAG) FireFirst(type, FireRule.Success);
    }
}
