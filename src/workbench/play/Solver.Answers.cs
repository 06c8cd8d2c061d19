/*
 * Plays the closing questions of a murder case and the dialogue of a story, with the right answers
 * read from the game's own assets. Both loops work alike: let a second pass, call Free, see what
 * is on the screen now and make one move, until the case is won or the rounds run out. Nothing is
 * remembered between rounds, so a move that failed is simply tried again.
 */
using System.Globalization;
using System.Text;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Screens.Deduction;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Case.Scripts.Stories;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Workbench.Play;

/// <content>What she answers in a murder case, and to the notes of a story.</content>
internal sealed partial class Solver
{
    /// <summary>
    /// Bounds both loops, so a screen that never changes can't hold the player for ever.
    /// </summary>
    private const int MostAnswers = 120;

    /// <summary>All was found, and she is asked what it means.</summary>
    private bool IsThinking => IsQuestion(Top) || Button("clueSortBtn") is not null;

    private UIPanelBase? Top => Reach.All<UIPanelBase>().FindLast(panel => panel.PanelLayer == PanelLayer.top && panel is not TutorialPanel);

    private static bool IsQuestion(UIPanelBase? panel) => panel is ClueReadyPanel or ClueSortOutPanel or ClueResultPanel or InterrogatePanel;

    /// <summary>Answers the questions of a murder case, and names who it was.</summary>
    private void Accuse()
    {
        // This creates an instance just to read the answers from it, so it has to be destroyed
        // after the loop.
        var murder = AssetLibrary.Current.Load<Template>($"{key}/InterrogateAsset.asset")!.Create().Need<InterrogateAsset>();
        for (var answers = 0; answers < MostAnswers && !IsWon; answers++)
        {
            Host.Advance(1);
            Free();
            switch (Top)
            {
                case ClueResultPanel: Tap("listBtn"); break;
                case ClueReadyPanel: Tap("okBtn"); break;
                case ClueSortOutPanel table: Answer(table, murder); break;
                case InterrogatePanel row: Accuse(row, murder.targetKey); break;
                // With no panel on top, IsThinking can only be true because the button can be
                // touched.
                case null when IsThinking: Tap("clueSortBtn"); break;
                // Nothing here asks a question, so the counter is set to its limit to end the
                // loop.
                default: answers = MostAnswers; break;
            }
        }

        murder.Object.Destroy();
    }

    private void Answer(ClueSortOutPanel table, InterrogateAsset murder)
    {
        // Without a question for the saved step there is nothing to lay out.
        if (DeductionSteps.Question(LevelManager.Instance.GetDecodeLevelSaveData(key).clueStep) is not { } question) return;
        while (Button("closeBtn") is { } wrong && Reach.Touch(wrong)) Host.Advance(0.5);
        // Pairs the first clue with the first slot and so on, and stops at the shorter of the two.
        foreach (var (clue, slot) in murder.QADatas[question].AKeys.Zip(table.Object.AllBelow<ClueSortOption>()))
        {
            // Leaves before okBtn, so a half-filled table is not handed in; the next round starts
            // over.
            if (table.Object.AllBelow<ClueSortGridOption>().Find(tile => tile.Key == clue) is not { } tile) return;
            Host.Drag(Reach.MiddleOf(tile.Rect), Reach.MiddleOf(slot.Rect));
            Host.Advance(0.5);
            Free();
        }

        Tap("okBtn");
    }

    private void Accuse(InterrogatePanel row, List<string> culprits)
    {
        Tap("closeBtn");
        foreach (var person in row.Object.AllBelow<SuspectItem>().Where(person => culprits.Contains(person.Data.key))) Reach.Touch(person);
        Host.Advance(0.5);
        // The second button is tried only if the first is missing or can't be touched.
        if (!Tap("okBtn")) Tap("okApBtn");
    }

    /// <summary>Answers the notes of a story so that it ends well.</summary>
    private void WriteBack()
    {
        var story = AssetLibrary.Current.Load<byte[]>(string.Format(CultureInfo.InvariantCulture, TAVGCommon.ADDRES_CONFIG, key));
        var notes = JsonUtils.ToObject<TAVGData>(Encoding.UTF8.GetString(story!))!.nodes.ToDictionary(note => note.ID);
        for (var answers = 0; answers < MostAnswers && !IsWon && Panels.CheckPanelShow(UICommon.TAVG_PANEL); answers++)
        {
            Host.Advance(1);
            Free();
            if (Reach.All<TAVGDialog>().LastOrDefault(note => note.Object.Name.StartsWith("Dialog_", StringComparison.Ordinal)) is not { } last) continue;
            // The note's ID is the end of the object's name: "Dialog_12" leads to note 12 and its
            // replies.
            var replies = notes[int.Parse(last.Object.Name["Dialog_".Length..], CultureInfo.InvariantCulture)].nextID;
            while (replies is [var only] && notes[only].contentsType == TAVGCommon.CONTENTS_NONE) replies = notes[only].nextID;
            // Replies are named from one, the list counts from zero: if the second ends well,
            // "reply2" is touched.
            if (Reach.All<TAVGReply>().Find(reply => reply.Object.Name == $"reply{replies.FindIndex(EndsWell) + 1}") is { } right) Reach.Touch(right);
        }

        // Searches depth first through all that may follow; a note with no successor and no
        // success code is a dead end.
        bool EndsWell(int note) => notes[note].roleID == TAVGCommon.SUCCESS_CODE || notes[note].nextID.Exists(EndsWell);
    }

    /// <summary>
    /// False if no button of that name can be touched, which lets a caller try another.
    /// </summary>
    private bool Tap(string name) => Button(name) is { } button && Reach.Touch(button);
}
