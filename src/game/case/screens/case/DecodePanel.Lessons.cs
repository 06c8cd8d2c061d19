using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Scripts.Lesson;

namespace BrassKey.Game.Case.Screens.Case;

/// <content>What the first cases teach. Each lesson is given once.</content>
public sealed partial class DecodePanel
{
    /// <summary>The things of the capture lesson's case, by the words that its triggers give.</summary>
    private static readonly IReadOnlyDictionary<string, int> CaptureTargets = new Dictionary<string, int> { ["MAN"] = 44, ["drawer"] = 50, ["box"] = 57 };

    /// <summary>Where the hint lesson's first hint leads to.</summary>
    private const int HintSeat = 17;
    private const int HintThing = 44;

    /// <summary>Leads the player through the first case, where there is somebody to do it.</summary>
    [Authored] private Template? tutorialCtrlTemplate { get; set; }

    private TutorialCtrl? tutorialCtrl;

    private static TutorialData Lessons => TutorialManager.TutorialData;

    /// <summary>The case is still to be played with the first lesson.</summary>
    private bool TeachesAll => CaseKey == TutorialManager.TUT_1_LEVEL && Lessons is { decodeLevel_1: false, DecodeTutStep: < TutorialCtrl.Over };

    /// <summary>The lesson on hints is still to be given, in this case.</summary>
    private bool TeachesHints => !Lessons.decodeLevel_tips && CaseKey == TutorialManager.TUT_2_LEVEL;

    /// <summary>A pause may end in a new beginning, after which nothing has been found yet.</summary>
    private void Teach(TutMode mode, RectTransform first, RectTransform? second = null, RectTransform? third = null) =>
        Teacher.Ask(mode, first, second, third, isDue: () => ready);

    private void GiveFirstLesson()
    {
        if (!TeachesAll || tutorialCtrlTemplate is null) return;
        if (!tutorialCtrl.Gone()) return;
        tutorialCtrl = tutorialCtrlTemplate.Create(Object).Need<TutorialCtrl>();
        loaded.Add(tutorialCtrl.Object);
        tutorialCtrl.InitLayout();
        tutorialCtrl.Init(Config, DecodeCtrl!, this, Panels.GetSafeAreaTop(), offScale);
        tutorialCtrl.ShowStep(Lessons.DecodeTutStep, Lessons.DecodeTutStepSub);
        // The lesson tells itself what the case is about.
        CurLevelSaveData.showGuide = true;
    }

    private void BeginFirstLessonAnew()
    {
        if (Lessons.decodeLevel_1 || CaseKey != TutorialManager.TUT_1_LEVEL) return;
        Lessons.DecodeTutStep = 1;
        TutorialManager.SaveData();
    }

    private void GiveHintLesson()
    {
        if (!TeachesHints) return;
        if (DecodeCtrl?.GetVoTriggerByID(HintSeat) is { } seat && DecodeCtrl.GetVoTriggerByID(HintThing) is { } thing)
            Teach(TutMode.tips, tipBtn.Rect, seat.Rect, thing.Rect);
    }

    private void GiveMapLesson() => Teach(TutMode.openMap, mapBtn.Rect);

    private void GiveFileLesson(PckItemType found)
    {
        if (found == PckItemType.suspect) Teach(TutMode.suspectTarget, suspectBtn.Rect);
        else if (found == PckItemType.clue) Teach(TutMode.clueTarget, tarBtn.Rect);
    }

    /// <param name="word">What the next step is about; without a word the running lesson just goes on.</param>
    [Hears(DecodePanelMessage.TutorialNextStep)]
    private void GoOnWithLesson(string? word = null)
    {
        if (string.IsNullOrEmpty(word)) TutorialPanel.GoOn();
        else if (CaseKey == TutorialManager.TUT_4_LEVEL && CaptureTargets.TryGetValue(word, out var id)
            && DecodeCtrl?.GetVoTriggerByID(id) is { } target) Teach(TutMode.capture, target.Rect);
    }
}
