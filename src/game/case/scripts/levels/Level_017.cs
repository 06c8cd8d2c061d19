using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;
using BrassKey.Game.Case.Scripts.Talk;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Notes from above: a typewriter that writes by itself.</summary>
public sealed class Level_017 : CaseScript, IActionEvent<string[]>
{
    private static readonly Rgba Ink = Rgba.Parse("#61312D");

    /// <summary>Types a text of the case. The sheet's state is 1 as soon as all of it can be read.</summary>
    [Call]
    private void Type([Caller] VoTrigger sheet, string textId)
    {
        if (sheet.Object.Get<TextBlend>() is not { } note) return;
        note.Color = Ink;
        note.text = TalkLines.Text(textId);
        sheet.stateValue = 1;
        // What nobody sees being typed stands there at once.
        if (!sheet.Object.ActiveInTree) return;
        sheet.stateValue = 0;
        note.PlayEffect(() => sheet.stateValue = 1);
    }
}
