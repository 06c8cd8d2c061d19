using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Talk;

/// <summary>
/// A thought that hangs at something in the scene. It holds a remark or introduces a suspect, or both; each unfolds from a
/// button of its own.
/// </summary>
public sealed class MonologCtrl : MonoCtrlBase
{
    private const float WIDTH_OFF = 18;
    private const float TEXT_WIDTH_OFF = 50;
    private const float FRAME_HEIGHT_OFF = 70;
    private const float MIN_LOG_HEIGHT = 143;

    /// <summary>So far the button that closes it stands out above.</summary>
    private const float CLOSE_HEIGHT_OFF = 20;

    /// <summary>So far the dots stand out, and so far away from the bubble is their middle.</summary>
    private const float DOTS_HEIGHT = 50;
    private const float DOTS_MIDDLE = 20;

    private const string SUS_DETAIL_FORMAT = "<size=42>{0}</size>\n{1}";

    [Authored] private ButtonPro suspectBtn { get; set; } = null!;
    [Authored] private ButtonPro logBtn { get; set; } = null!;
    [Authored] private ButtonPro logCloseBtn { get; set; } = null!;

    /// <summary>The text's frame; a tap on it ends the typing.</summary>
    [Authored] private Button frameBtn { get; set; } = null!;
    [Authored] private RectTransform tempContent { get; set; } = null!;
    [Authored] private RectTransform logContent { get; set; } = null!;
    [Authored] private LayoutGroup frameCon { get; set; } = null!;
    [Authored] private TextBlend textTemplate { get; set; } = null!;

    /// <summary>They lead from the bubble to whoever thinks.</summary>
    [Authored] private RectTransform dots { get; set; } = null!;

    private readonly List<RectTransform> monologObjs = [];

    /// <summary>What the scene wants to say, and to take away again, once the player listens; a remark goes with what it hangs at.</summary>
    private readonly Queue<(VoTrigger? At, Action Say)> waiting = [];
    private PooledList<TextBlend> texts = null!;
    private MonologAsset curAsset = new();
    private Action? susBtnClickCall;
    private TalkTyping? typing;

    /// <summary>What is replaced within its first frame was never on the screen.</summary>
    private bool isSeen;

    /// <summary>The player has turned to something else since it began.</summary>
    private bool isLeft;

    /// <summary>-1 where the bubble is mirrored; what is to be read is mirrored back.</summary>
    private Vector2 contentScale;

    /// <summary>Tells whether the player has sent the detective somewhere, and she isn't there yet.</summary>
    public Func<bool> IsAway { get; set; } = () => false;

    /// <summary>Finds the detective, where the scene has her.</summary>
    public Func<RectTransform?> Detective { get; set; } = () => null;

    /// <summary>Finds the conversation to which the player listens.</summary>
    public Func<DialogCtrl?> Conversation { get; set; } = () => null;

    /// <summary>The scene has more to say.</summary>
    public bool HasMore => waiting.Any(next => IsMeant(next.At));

    private bool IsBeingRead => isSeen && !isLeft && typing is { IsRead: false } && logContent.Object.ActiveInTree;

    /// <summary>The player has an ear for somebody else, or none for anybody.</summary>
    private bool IsBusy => IsAway() || Conversation() is not null;

    /// <summary>
    /// Whatever comes now, the player has asked for it. Who taps a conversation asks for nothing but its next words. What is
    /// touched while the detective walks she tells about once she is there: her arrival would cut it off.
    /// </summary>
    private bool IsAnswer => (isLeft && !IsBusy)
        || Fingers.Current.Touches.Any(touch => !(touch.Phase == TouchPhase.Began && IsAway()) && Conversation()?.Rect.Contains(touch.Position) != true);

    private bool HasSuspect => curAsset.isSuspect && !string.IsNullOrEmpty(curAsset.suspectKey);

    private bool MustWait => !IsAnswer && (IsBeingRead || IsBusy || HasMore);

    /// <summary>
    /// Nobody talks into what the player reads or listens to, nor after the detective who walks off: a finger is answered at once,
    /// and what is said without one waits until the words were read, or the player has gone on.
    /// </summary>
    public void Say(VoTrigger tarTrigger, MonologAsset asset, Action? susBtnCall)
    {
        if (!MustWait) Init(tarTrigger, asset, susBtnCall);
        else waiting.Enqueue((tarTrigger, () => Init(tarTrigger, asset, susBtnCall)));
    }

    /// <summary>Lets a conversation begin under the same rule.</summary>
    public void Await(Action talk)
    {
        if (MustWait) waiting.Enqueue((null, talk));
        else talk();
    }

    /// <summary>The scene is done with what it has said. Where that still waits, it doesn't mean what stands there.</summary>
    public void Hush()
    {
        if (!IsAnswer && HasMore) waiting.Enqueue((null, Hide));
        else Hide();
    }

    /// <summary>The player turns to something else.</summary>
    public void GoOn() => isLeft = true;

    public override void OnUpdate()
    {
        isSeen = true;
        typing?.Read();
        while (waiting.TryPeek(out var next) && !IsMeant(next.At)) waiting.Dequeue();
        if (HasMore && Fingers.Current.Touches.Count == 0 && !IsBeingRead && !IsBusy) waiting.Dequeue().Say();
    }

    public void Init(VoTrigger tarTrigger, MonologAsset asset, Action? susBtnCall)
    {
        (curAsset, susBtnClickCall) = (asset, susBtnCall);
        // Above and below, the bubble stays turned as it was.
        var side = SideOf(tarTrigger, asset);
        if (side == MonologSide.Left) contentScale = Vector2.One;
        else if (side == MonologSide.Right) contentScale = new Vector2(-1, 1);

        logContent.Object.Active = false;
        Object.SetParent(LayerOf(tarTrigger), keepPlace: false);
        Object.Active = true;
        Rect.Scale = contentScale;
        Rect.WorldPosition = tarTrigger.Rect.ToWorld(tarTrigger.monologOffSet);
        Rect.Size = tarTrigger.monologSize;
        ShowBtn();
        KeepInside();
        if (asset.keys.Count > 0 && !asset.isSuspect) LogBtnClick();
        if (HasSuspect) Teacher.Ask(TutMode.suspectCapture, suspectBtn.Rect);
    }

    public void Hide() => Object.Active = false;

    /// <summary>How high the bubble of a text gets, for whoever looks for its place.</summary>
    /// <returns>Null where the place is too narrow for any text.</returns>
    public float? HeightOf(string text, float placeWidth)
    {
        var width = placeWidth - WIDTH_OFF - TEXT_WIDTH_OFF;
        if (width <= 0) return null;
        textTemplate.Rect.Width = width;
        textTemplate.text = text;
        return Math.Max(textTemplate.preferredHeight + FRAME_HEIGHT_OFF, MIN_LOG_HEIGHT);
    }

    /// <summary>She may have left the room, or what it was about may be over.</summary>
    private static bool IsMeant(VoTrigger? at) => at is not { Object.ActiveInTree: false };

    private MonologSide SideOf(VoTrigger anchor, MonologAsset remark)
    {
        if (!anchor.thoughts || Detective() is not { } detective) return remark.side;
        return anchor.Rect.ToLocal(detective.WorldPosition).X > anchor.monologOffSet.X ? MonologSide.Right : MonologSide.Left;
    }

    /// <summary>The whole sub-scene or close-up that holds a trigger, so that nothing in it covers the bubble.</summary>
    private static SceneObject LayerOf(VoTrigger trigger)
    {
        var layer = trigger.Object;
        while (layer.Get<VoTrigger>() is not { focus: true } && layer.Parent is { Parent: { } above } parent && above.Tag == trigger.Object.Tag)
            layer = parent;
        return layer;
    }

    protected override void Awake()
    {
        contentScale = Rect.Scale;
        texts = new(textTemplate.Object, tempContent.Object);
        suspectBtn.AddListener(SuspectBtnClick);
        logBtn.AddListener(LogBtnClick);
        logCloseBtn.AddListener(CloseBtnClick);
        frameBtn.AddListener(EffectEnd);
    }

    private void ShowBtn()
    {
        suspectBtn.Object.Active = HasSuspect;
        logBtn.Object.Active = curAsset.keys.Count > 0;
    }

    private void CloseBtnClick()
    {
        logContent.Object.Active = false;
        ShowBtn();
        KeepInside();
    }

    private void LogBtnClick()
    {
        Unfold(logBtn);
        var (widest, pictures) = (0f, 0f);
        foreach (var key in curAsset.keys)
        {
            if (!TalkLines.IsPicture(key))
            {
                widest = Math.Max(widest, SpawnText(TalkLines.Text(key)).preferredWidth);
            }
            else if (TalkLines.MakePicture(key, frameCon.Object) is { } picture)
            {
                picture.Scale = contentScale;
                monologObjs.Add(picture);
                widest = Math.Max(widest, picture.Width);
                pictures += picture.Height;
            }
        }

        Type(widest, pictures, MIN_LOG_HEIGHT);
    }

    private void SuspectBtnClick()
    {
        if (curAsset.suspectKey is not { Length: > 0 } key) return;
        TutorialPanel.GoOn(TutMode.suspectCapture);
        susBtnClickCall?.Invoke();
        Unfold(suspectBtn);
        var text = SpawnText(string.Format(CultureInfo.InvariantCulture, SUS_DETAIL_FORMAT, ClueTexts.SuspectName(key), ClueTexts.SuspectDetail(key)));
        Type(text.preferredWidth, 0, 0);
    }

    /// <summary>The text opens in the place of its button.</summary>
    private void Unfold(ButtonPro button)
    {
        ShowBtn();
        button.Object.Active = false;
        logContent.Object.Active = true;
        logContent.Object.SiblingIndex = button.Object.SiblingIndex;
        ClearPool();
    }

    private void Type(float widest, float height, float minHeight)
    {
        var width = Math.Min(widest + TEXT_WIDTH_OFF, Rect.Width - WIDTH_OFF);
        foreach (var text in texts)
        {
            text.Rect.Width = width - TEXT_WIDTH_OFF;
            text.Rect.Height = text.preferredHeight;
            height += text.Rect.Height;
        }

        logContent.Size = frameCon.Rect.Size = new Vector2(width, Math.Max(height + FRAME_HEIGHT_OFF, minHeight));
        KeepInside();
        CatchTaps(true);
        (isSeen, isLeft) = (false, false);
        typing = new TalkTyping([.. texts], () => CatchTaps(false));
        typing.Begin();
    }

    /// <summary>A tall bubble stands lower, so that it can be closed; one that stands on its picture's lower edge has the dots above it.</summary>
    private void KeepInside()
    {
        if (Object.Parent?.Rect is not { } picture) return;
        // The text has the other button beside it.
        var height = Object.Children.Where(part => part.Active && part != dots.Object).Select(part => part.Rect.Height).DefaultIfEmpty().Max();
        var foot = picture.ToLocal(Rect.ToWorld(Rect.LocalMin)).Y;
        var tooHigh = Math.Max(foot + height + CLOSE_HEIGHT_OFF - picture.LocalMax.Y, 0);
        Rect.AnchoredPosition -= new Vector2(0, tooHigh);
        var below = foot - tooHigh - DOTS_HEIGHT >= picture.LocalMin.Y;
        dots.Scale = new Vector2(1, below ? 1 : -1);
        dots.AnchoredPosition = dots.AnchoredPosition with { Y = below ? -DOTS_MIDDLE : height + DOTS_MIDDLE };
    }

    /// <summary>Only a text that is being typed has use for a tap; afterwards taps reach what lies behind it.</summary>
    private void CatchTaps(bool value) => frameCon.Object.Graphic!.Touch = value;

    private void EffectEnd() => typing?.End();

    private TextBlend SpawnText(string value)
    {
        var text = texts.Add(frameCon.Object);
        text.Rect.Scale = contentScale;
        text.text = value;
        return text;
    }

    private void ClearPool()
    {
        texts.Clear();
        monologObjs.ForEach(picture => picture.Object.Destroy());
        monologObjs.Clear();
    }
}
