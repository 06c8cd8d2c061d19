namespace BrassKey.Game.Frame.Tutorial;

/// <summary>
/// Gives one lesson at a time over any screen: it darkens all but the thing to touch, and the guide says what to do. The
/// <see cref="Teacher"/> begins it, screens tell it to go on; the panel remembers that it was given, and ends one that nobody can follow.
/// </summary>
public sealed partial class TutorialPanel : UIPanelBase
{
    private const string IDLE = "idle";
    private const float HandWidth = 170;

    private static readonly Rgba grayCol = new(0, 0, 0, 153 / 255f);

    /// <summary>A screen that opens or closes may hide what a lesson is about for a moment.</summary>
    private const float Patience = 1;

    /// <summary>So long at most the player is only shown something. Whoever wanted to go on from there is gone.</summary>
    private const float LongestShow = 10;

    private readonly LessonReach reach;
    private LessonThings things;
    private int curStep;

    /// <summary>Seconds for which there has been nothing to touch.</summary>
    private float pointless;

    /// <summary>Where the hand taps: a thing, which may still be moving, and a spot on it.</summary>
    private (RectTransform Thing, Vector2 Spot)? pointed;

    /// <summary>The list in which lies what is to be touched.</summary>
    private ScrollView? list;

    /// <summary>What stands in the bubble.</summary>
    private (string Id, SceneTargetDir Edge) said;

    public TutorialPanel() => reach = new LessonReach(this);

    [Authored] public TutorialHandCtrl TutorialHandCtrl { get; set; } = null!;
    [Authored] public RectTransform topCon { get; set; } = null!;
    [Authored] public ButtonPro skipBtn { get; set; } = null!;
    [Authored] public TextBlend skipText { get; set; } = null!;
    [Authored] public HollowOutImage hollowMask { get; set; } = null!;

    /// <summary>The guide.</summary>
    [Authored] public Skeleton skeleton { get; set; } = null!;
    [Authored] public TutorialTextCtrl tutorialText { get; set; } = null!;

    public TutMode TutMode { get; private set; }

    public bool HoldsBackKey => isShow && hollowMask.Object.ActiveInTree && Lessons[TutMode].HoldsBackKey;

    private static float HotelScale => UIPanelManager._Instance.hotelScale;

    /// <summary>The player did what a lesson asked for. Nothing comes of it unless that lesson is being given.</summary>
    /// <param name="mode">The lesson; any, without one.</param>
    /// <param name="first">What its next step is about.</param>
    /// <param name="second">And what else.</param>
    public static void GoOn(TutMode? mode = null, RectTransform? first = null, RectTransform? second = null) =>
        UIPanelManager._Instance.Notification(UICommon.TUTORIAL_PANEL, TutorialPanelMessage.Next, mode, first, second);

    /// <summary>The player did what a lesson with a single step is about. Who finds that out alone needn't be taught it later.</summary>
    public static void Did(TutMode mode)
    {
        GoOn(mode);
        if (!IsKnown(mode)) Note(Lessons[mode]);
    }

    internal static bool IsKnown(TutMode mode) => Lessons[mode].Known?.Invoke(TutorialManager.TutorialData) == true;

    /// <param name="mode">The lesson.</param>
    /// <param name="first">What it is about; some of its steps have more things to point at.</param>
    /// <param name="second">The next one.</param>
    /// <param name="third">The last one.</param>
    [Shown]
    public void Show(TutMode mode, RectTransform? first = null, RectTransform? second = null, RectTransform? third = null)
    {
        TutMode = mode;
        things = new LessonThings(first, second, third);
        base.Show();
    }

    public override void OnStart()
    {
        skipBtn.AddListener(() => NextStep());
        hollowMask.Refused = TutorialHandCtrl.Beckon;
    }

    public override void InitLayout()
    {
        base.InitLayout();
        topCon.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - UIPanelManager._Instance.GetSafeAreaTop());
    }

    public override void UpdateText() => skipText.text = I18n.GetText("Hotel_guide_button_skip");

    /// <summary>Some lessons leave the player free to change the language meanwhile.</summary>
    public override void UpdateTextForce()
    {
        base.UpdateTextForce();
        if (tutorialText.Object.Active) Write();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        curStep = 1;
        topCon.Object.Active = Lessons[TutMode].CanSkip;
        skeleton.Object.Active = true;
        hollowMask.Object.Active = true;
        hollowMask.Color = grayCol;
        Take(Lessons[TutMode].Steps[0], things);
    }

    /// <summary>What a lesson points at may close under the player's fingers, or lie below something else. For its sake she isn't kept from that.</summary>
    public override void OnUpdate()
    {
        Point();
        var target = hollowMask.targetRect;
        var isLost = hollowMask.Object.ActiveInTree && (target is null ? !UIPanelManager._Instance.IsPopupOpen : !reach.Includes(target));
        pointless = isLost ? pointless + GameLoop.StepSeconds : 0;
        if (pointless < (target is null ? LongestShow : Patience)) return;
        UIPanelManager._Instance.HidePanel(_PanelName);
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.EndGuide);
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.Scroll, true);
    }

    public override void OnHide() => HoldList(null);

    /// <param name="mode">The lesson that shall go on; any, without one.</param>
    /// <param name="first">What the next step is about.</param>
    /// <param name="second">And what else.</param>
    [Hears(TutorialPanelMessage.Next)]
    private void NextStep(TutMode? mode = null, RectTransform? first = null, RectTransform? second = null)
    {
        if (mode is not null && mode != TutMode) return;
        curStep++;
        hollowMask.Color = grayCol;
        var lesson = Lessons[TutMode];
        if (curStep <= lesson.Steps.Length) Take(lesson.Steps[curStep - 1], new LessonThings(first, second));
        else if (curStep == lesson.Steps.Length + 1 && !lesson.StaysOpen) End(lesson);
    }

    [Hears(TutorialPanelMessage.Hide)]
    private void Hide(bool hide) => Object.Alpha = hide ? 0 : 1;

    private void Take(LessonStep step, LessonThings about)
    {
        // The step before may have opened the screen that this one is about.
        Object.ToFront();
        TutorialHandCtrl.Hide();
        pointed = null;
        step.Light(this, about);
        HoldList(hollowMask.Object.Active ? hollowMask.targetRect : null);
        if (step is { Text: { } text, Place: { } place }) Say(text, place);
        step.MoveBubble?.Invoke(this, about);
        if (step.Report is { } report) Lessons[TutMode].Report?.Invoke(report);
    }

    /// <summary>Pulled along in its list, a thing would leave the light, and the player would be held for nothing.</summary>
    private void HoldList(RectTransform? target)
    {
        if (!list.Gone()) list.IsHeld = false;
        list = LessonReach.Around<ScrollView>(target?.Object);
        if (list is not null) list.IsHeld = true;
    }

    private void End(Lesson lesson)
    {
        UIPanelManager._Instance.HidePanel(UICommon.TUTORIAL_PANEL, lesson.IsThrownAway);
        Note(lesson);
    }

    private static void Note(Lesson lesson)
    {
        if (lesson.Known is not { } known) return;
        known(TutorialManager.TutorialData) = true;
        TutorialManager.SaveData();
    }

    /// <summary>Leaves a hole round a thing, which alone can be touched.</summary>
    private void Spotlight(RectTransform target, float radius, Vector2 corner = default) => Spotlight(target, target.WorldPosition, radius, corner);

    private void Spotlight(RectTransform target, Vector2 hole, float radius, Vector2 corner = default)
    {
        hollowMask.targetRect = target;
        hollowMask.cornerSize = corner;
        hollowMask.SetTarget(hollowMask.Rect.ToLocal(hole), radius);
    }

    /// <summary>Keeps fingers from everything but the target, and darkens nothing.</summary>
    private void ClearMask(RectTransform? target)
    {
        hollowMask.Color = Rgba.Clear;
        hollowMask.targetRect = target;
    }

    /// <summary>Taps a thing, or a spot on it. At the right edge there is only room for the left hand.</summary>
    private void Tap(RectTransform target, Vector2 spot = default)
    {
        pointed = (target, spot);
        Point();
        TutorialHandCtrl.Play(TUT_HAND.click, TutorialHandCtrl.Rect.WorldPosition.X > Stage.Width - HandWidth);
    }

    /// <summary>Taps the corner of something for sale, and leaves the price on it to be read.</summary>
    private void TapBesidePrice(RectTransform target) => Tap(target, target.LocalMin + (target.Size * new Vector2(0.85f, 0.3f)));

    private void Point()
    {
        if (pointed is { } at && !at.Thing.Gone()) TutorialHandCtrl.Rect.WorldPosition = at.Thing.ToWorld(at.Spot);
    }

    private void Say(string id, LessonPlace place)
    {
        skeleton.Object.Active = place.Guide is not null;
        if (place.Guide is { } guide)
        {
            skeleton.Puppet.Play(IDLE, loop: false);
            // She looks at the middle of the screen.
            skeleton.Rect.Scale = skeleton.Rect.Scale with { X = guide.X > 0 ? -1 : 1 };
            skeleton.Rect.LocalPosition = FromLowerEdge(guide);
        }

        tutorialText.dir = place.Pointer;
        said = (id, place.Edge);
        Write();
        tutorialText.Rect.LocalPosition = FromLowerEdge(place.Bubble);
        if (place.IsAboveBanner) KeepAboveBanner(place.Bubble.Y);
    }

    private void Write() => tutorialText.Init(I18n.GetText(said.Id), null, said.Edge);

    private Vector2 FromLowerEdge(Vector2 place) => place + new Vector2(0, Rect.LocalMin.Y);

    private void Silence()
    {
        skeleton.Object.Active = false;
        tutorialText.Hide();
    }

    private void KeepAboveBanner(float height)
    {
        var banner = SDKManager.GetBannerHeight() + UIPanelManager._Instance.GetSafeAreaBottom();
        if (height >= banner) return;
        skeleton.Rect.LocalPosition += new Vector2(0, banner);
        tutorialText.Rect.LocalPosition += new Vector2(0, banner);
    }
}
