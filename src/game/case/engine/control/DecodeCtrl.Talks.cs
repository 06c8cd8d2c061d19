using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>
/// Conversations. Whoever turns away from one finds the speech mark again that it began with. Some have to be heard to their end:
/// they are heard again from the one who bears the mark.
/// </summary>
public sealed partial class DecodeCtrl
{
    /// <summary>What was begun and has to be heard to its end. Whoever leaves the case meanwhile hears it when she comes back.</summary>
    private DialogAsset? Unheard
    {
        get;
        set
        {
            field = value;
            CurLevelSaveData.unheardTalk = value?.key;
        }
    }

    /// <summary>Who bears a speech mark unless the conversation under way is heard to its end.</summary>
    private VoTrigger? speaker;

    /// <summary>Whom the player has asked for the conversation under way, if she has asked.</summary>
    private VoTrigger? asked;

    /// <summary>The player listens.</summary>
    private bool isListening;

    private bool IsSpeaking(VoTrigger? person) => isListening && person is not null && (person == speaker || person == asked);

    /// <summary>Lets somebody begin again from whom the player has turned away.</summary>
    /// <returns>Whether there was anything left to say.</returns>
    private bool HearAgain(VoTrigger person)
    {
        if (Unheard is not { } talk || talk.waits != person) return false;
        Begin(talk, person);
        return true;
    }

    private void RecallTalk()
    {
        if (CurLevelSaveData.unheardTalk is { } key)
            Unheard = TriggerCtrl!.Triggers.SelectMany(trigger => trigger.Talks).FirstOrDefault(talk => talk.waits is not null && talk.key == key);
    }

    [Hears(DecodeCommand.OpenDialog)]
    private void OpenDialog(DialogAsset talk)
    {
        // The scene may come to it by itself as well.
        if (talk == Unheard && IsSpeaking(talk.waits)) return;
        // Whoever leaves before it begins hears it from the one who bears the mark.
        if (talk.waits is not null) Unheard = talk;
        var (here, person) = (curSceneContent, metNow);
        Tell(DecodePanelMessage.AwaitTalk, () =>
        {
            if (here == curSceneContent && (talk.waits is null || (talk == Unheard && !IsSpeaking(talk.waits)))) Begin(talk, person);
        });
    }

    private void Begin(DialogAsset talk, VoTrigger? person)
    {
        LeaveTalk();
        HideLastFocus();
        ctrlContent.Active = false;
        (speaker, asked, isListening) = (talk.waits, person, true);
        if (talk.waits is not null) MarkDialog(talk.waits, false);

        Tell(DecodePanelMessage.OpenDialog, talk, this, CtrlType, (Action<string?>)(key =>
        {
            (speaker, isListening) = (null, false);
            if (talk == Unheard) Unheard = null;
            TriggerCtrl!.DialogEffectEnd(key);
        }));
    }

    private void LeaveTalk()
    {
        isListening = false;
        Tell(DecodePanelMessage.CloseDialog);
        MarkDialog(Unheard?.waits, true);
        MarkDialog(speaker, true);
        speaker = null;
    }
}
