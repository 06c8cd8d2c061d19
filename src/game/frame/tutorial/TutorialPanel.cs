using BrassKey.Game.Case.Engine.Paths;

namespace BrassKey.Game.Frame.Tutorial;

/// <summary>
/// Gives one lesson at a time over any screen: it darkens all but the thing to touch, and the guide says what to do. Screens
/// decide when a lesson is due and tell it to go on; the panel remembers that it was given.
/// </summary>
public sealed partial class TutorialPanel : UIPanelBase
{
    private const string IDLE = "idle";
    private const float BANNER_OFFY = 0;

    private static readonly Rgba grayCol = new(0, 0, 0, 153 / 255f);

    private object?[] tutParas = [];
    private int curStep;

    [Authored]
    public TutorialHandCtrl TutorialHandCtrl { get; set; } = null!;

    [Authored]
    public RectTransform topCon { get; set; } = null!;

    [Authored]
    public ButtonPro skipBtn { get; set; } = null!;

    [Authored]
    public TextBlend skipText { get; set; } = null!;

    [Authored]
    public HollowOutImage hollowMask { get; set; } = null!;

    /// <summary>The guide.</summary>
    [Authored]
    public Skeleton skeleton { get; set; } = null!;

    [Authored]
    public TutorialTextCtrl tutorialText { get; set; } = null!;

    public TutMode TutMode { get; private set; }

    /// <param name="para">The lesson, a <see cref="Tutorial.TutMode"/>, and the things that it is about.</param>
    public override void Show(params object?[] para)
    {
        TutMode = para is [TutMode mode, ..] ? mode : TutMode.none;
        tutParas = para;
        base.Show(para);
    }

    public override void Invoke(int id, params object?[] objs)
    {
        if (id != (int)TutorialPanelMessage.Next) return;
        if (objs is [TutMode mode, ..]) NextStep(mode, objs);
        else NextStep(TutMode);
    }

    public override void OnStart() => skipBtn.AddListener(() => NextStep(TutMode));

    public override void InitLayout()
    {
        base.InitLayout();
        topCon.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - UIPanelManager._Instance.GetSafeAreaTop());
    }

    public override void UpdateText() => skipText.text = I18n.GetText("Hotel_guide_button_skip");

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        curStep = 1;
        TutorialHandCtrl.Hide();
        topCon.Object.Active = false;
        skeleton.Object.Active = true;
        hollowMask.Object.Active = true;
        hollowMask.Color = grayCol;
        BeginLesson();
    }

    private static void Learn(Action<TutorialData> mark)
    {
        mark(TutorialManager.TutorialData);
        TutorialManager.SaveData();
    }

    /// <summary>Things come as any part of a screen; what counts is where they are.</summary>
    private static RectTransform Thing(object?[] paras, int index) => paras[index] switch
    {
        RectTransform rect => rect,
        Component component => component.Rect,
        SceneObject item => item.Rect,
        var other => throw new ArgumentException($"A lesson can't point at \"{other}\"."),
    };

    private static float Scale(object?[] paras, int index) => (float)paras[index]!;

    private static void Close(bool destroy = false) => UIPanelManager._Instance.HidePanel(UICommon.TUTORIAL_PANEL, destroy);

    private void NextStep(TutMode mode, params object?[] paras)
    {
        if (mode != TutMode) return;
        curStep++;
        hollowMask.Color = grayCol;
        GoOn(paras);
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

    private void HideMask() => hollowMask.Object.Active = false;

    private void Tap(Vector2 place)
    {
        TutorialHandCtrl.Hide();
        TutorialHandCtrl.Rect.WorldPosition = place;
        TutorialHandCtrl.Play(TUT_HAND.click, false);
    }

    private void Tap(RectTransform target) => Tap(target.WorldPosition);

    /// <param name="side">-1 for a guide who looks to the left, 1 for one who looks to the right.</param>
    /// <param name="place">Where she stands.</param>
    private void Guide(float side, RectTransform place)
    {
        skeleton.Object.Active = true;
        skeleton.Puppet.Play(IDLE, loop: false);
        skeleton.Rect.Scale = skeleton.Rect.Scale with { X = side };
        skeleton.Rect.Rotation = place.Rotation;
        skeleton.Rect.LocalPosition = place.LocalPosition;
    }

    private void Say(Direction dir, string id, SceneTargetDir pivot = SceneTargetDir.Down)
    {
        tutorialText.dir = dir;
        tutorialText.Init(I18n.GetText(id), null, pivot);
    }

    private void Say(Direction dir, string id, RectTransform place, SceneTargetDir pivot = SceneTargetDir.Down)
    {
        Say(dir, id, pivot);
        tutorialText.Rect.LocalPosition = place.LocalPosition;
    }

    private void HideGuide() => skeleton.Object.Active = false;

    private void Silence()
    {
        HideGuide();
        tutorialText.Hide();
    }

    /// <summary>Lifts guide and bubble when the banner at the bottom would cover them.</summary>
    private void KeepAboveBanner(RectTransform bubblePlace)
    {
        var banner = SDKManager.GetBannerHeight() + UIPanelManager._Instance.GetSafeAreaBottom();
        var lift = new Vector2(0, bubblePlace.AnchoredPosition.Y < banner ? banner : BANNER_OFFY);
        skeleton.Rect.LocalPosition += lift;
        tutorialText.Rect.LocalPosition += lift;
    }
}
