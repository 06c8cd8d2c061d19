using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>
/// Conversations. Some have to be heard to their end: whoever has turned away from one finds a speech mark, and hears it again
/// from the one who bears it.
/// </summary>
public sealed partial class DecodeCtrl
{
    /// <summary>What was begun and has to be heard to its end.</summary>
    private DialogAsset? unheard;

    /// <summary>The player listens to it.</summary>
    private bool isListening;

    private bool IsSpeaking(VoTrigger? person) => isListening && person is not null && person == unheard?.waits;

    /// <summary>Lets somebody begin again from whom the player has turned away.</summary>
    /// <returns>Whether there was anything left to say.</returns>
    private bool HearAgain(VoTrigger person)
    {
        if (unheard is not { } talk || talk.waits != person) return false;
        OpenDialog(talk);
        return true;
    }

    [Hears(DecodeCommand.OpenDialog)]
    private void OpenDialog(DialogAsset talk)
    {
        // The scene may come to it by itself as well.
        if (talk == unheard && isListening) return;
        LeaveTalk();
        HideLastFocus();
        ctrlContent.Active = false;
        if (talk.waits is not null)
        {
            (unheard, isListening) = (talk, true);
            MarkDialog(talk.waits, false);
        }

        Tell(DecodePanelMessage.OpenDialog, talk, this, CtrlType, (Action<string?>)(key =>
        {
            if (talk == unheard) unheard = null;
            TriggerCtrl!.DialogEffectEnd(key);
        }));
    }

    private void LeaveTalk()
    {
        isListening = false;
        Tell(DecodePanelMessage.CloseDialog);
        MarkDialog(unheard?.waits, true);
    }
}
