/*
 * Fills one task card and moves it. InitDisplay asks TaskManager how far the task is, keeps the
 * status, and from it sets the texts, bar, button and reward options. PopIn, Slide and PutAway
 * each go through Rest first, which ends running motion and puts the card back in its place at
 * full size. Shake runs the stamp in a sequence of its own, beside whatever tween moves the card.
 * Awake must have run before InitDisplay, because it makes the pool that the options come from.
 */
namespace BrassKey.Game.Hotel.View.Rewards;

/// <summary>A card with one task: what to do, how much of it is done, and what it brings.</summary>
public sealed class TaskSubContent : MonoBase
{
    private const float FILL_MAX = 560;
    private const float SCALE = 0.5f;
    private const float SHAKE_SCALE = 0.8f;
    private const float duration = 0.6f;
    private const float shakeDur = 0.12f;
    private const float StampAt = 0.3f;
    private const float ShakeAt = 0.46f;
    private const float mark_Scale_Ori = 4;
    private const float mark_dur = 0.2f;

    private PooledList<TaskRewardOption> options = null!;
    private Tween? tweener;
    private Sequence? sequence;
    /// <summary>
    /// Kept from the last InitDisplay, so that SetClick and OnRefreshText can choose picture and
    /// caption without the task.
    /// </summary>
    private TaskStatus status;

    [Authored] public Rgba fillGreen { get; set; }
    [Authored] public Rgba fillYellow { get; set; }

    /// <summary>The task is done, in progress, or was paid just now.</summary>
    [Authored] public Sprite[] btnSprites { get; set; } = [];
    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public Image btnImg { get; set; } = null!;
    [Authored] public Image fillImg { get; set; } = null!;

    /// <summary>The stamp on a task that is paid.</summary>
    [Authored] public RectTransform markImg { get; set; } = null!;
    [Authored] public RectTransform rewardCon { get; set; } = null!;
    [Authored] public SceneObject optionTemplate { get; set; } = null!;
    [Authored] public SceneObject tempTran { get; set; } = null!;
    [Authored] public Label processText { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend taskTitleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend btnText { get; set; } = null!;
    [Authored] public TextBlend rewardText { get; set; } = null!;

    /// <summary>Where each kind of reward stands on the card.</summary>
    public Dictionary<TaskRewardType, TaskRewardOption> OptionPair { get; } = [];

    /// <summary>
    /// Renews only the captions that don't depend on the task's data; its name, description and
    /// progress change only through InitDisplay.
    /// </summary>
    public override void OnRefreshText()
    {
        titleText.text = I18n.GetText("Hotel_text_testW");
        rewardText.text = I18n.GetText("Hotel_text_taskreward");
        btnText.text = I18n.GetText(status == TaskStatus.completed ? "Main_button_reward" : "Main_button_towork");
    }

    public void InitDisplay(TaskData task)
    {
        // Comes first, since SetClick and OnRefreshText below read the status.
        status = TaskManager.CheckCompleted(task, out var target, out var process, out var done);
        taskTitleText.text = I18n.GetTextOrNull(task.name!);
        detailText.text = I18n.GetFormattedText(task.des!, target ?? string.Empty);
        processText.Text = done ?? string.Empty;
        // The width is clamped but the colour goes by the raw share: 0.25 gives 140 in green, 1.3
        // gives 560 in yellow.
        fillImg.Rect.Width = Math.Clamp(process, 0, 1) * FILL_MAX;
        fillImg.Color = process >= 1 ? fillYellow : fillGreen;
        markImg.Object.Active = false;
        SetClick(true);
        OnRefreshText();
        ShowRewards(task);
    }

    /// <summary>Whether the task's button answers.</summary>
    public void SetClick(bool value)
    {
        thisBtn.Interactable = value;
        // A button that doesn't answer gets picture 2 whatever the status; otherwise 0 when
        // completed and 1 when not.
        btnImg.Sprite = btnSprites[!value ? 2 : status == TaskStatus.completed ? 0 : 1];
    }

    /// <summary>The first card of an opening.</summary>
    public void PopIn()
    {
        Rest();
        // Must follow Rest, which sets the scale to 1.
        Rect.Scale = new Vector2(SCALE);
        tweener = Rect.TweenScale(1, CurvesManager.PANEL_ENTER_DURATION).SetEase(CurvesManager.PANEL_ENTER_EASE);
    }

    /// <summary>Takes it away at once, also from the midst of its way.</summary>
    public void PutAway()
    {
        Rest();
        Object.Active = false;
    }

    /// <param name="from">Where it starts, from its place.</param>
    /// <param name="to">Where it goes; elsewhere than to its place, nobody sees it any more.</param>
    public void Slide(float from, float to)
    {
        Rest();
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = from };
        // The end is judged by the target passed in: a slide to 0 leaves the card active, one to
        // any other X switches it off.
        tweener = Rect.TweenX(to, duration).SetEase(Ease.InOutBack).OnComplete(() => Object.Active = to == 0);
    }

    /// <summary>Stamps the card.</summary>
    public void Shake()
    {
        sequence?.Kill();
        markImg.Scale = new Vector2(mark_Scale_Ori);
        // The stamp appears at 0.3 s and shrinks from 4 to 1 until 0.5; the card dips to 0.8
        // between 0.46 and 0.58, and is back at 1 by 0.7.
        sequence = Sequence.Create(Object)
            .InsertCall(StampAt, () => markImg.Object.Active = true)
            .Insert(StampAt, markImg.TweenScale(1, mark_dur))
            .Insert(ShakeAt, Rect.TweenScale(SHAKE_SCALE, shakeDur))
            .Insert(ShakeAt + shakeDur, Rect.TweenScale(1, shakeDur));
    }

    protected override void Awake() => options = new(optionTemplate, tempTran);

    /// <summary>
    /// Kills both motions before it writes, or they would go on changing scale and X. It also
    /// activates the card, so PutAway has to switch it off afterwards.
    /// </summary>
    private void Rest()
    {
        tweener?.Kill();
        sequence?.Kill();
        Object.Active = true;
        Rect.Scale = Vector2.One;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = 0 };
    }

    private void ShowRewards(TaskData task)
    {
        options.Clear();
        // Emptied along with the pool, so that it doesn't point to options of the task before.
        OptionPair.Clear();
        foreach (var (type, value) in task.reward) (OptionPair[type] = options.Add(rewardCon.Object)).InitDisplay(type, value);
        foreach (var (id, count) in task.rewardService)
        {
            // A service without data gets no option, and those shown here don't enter OptionPair.
            if (HotelManagers.I.HotelResources.GetServiceData(id) is { } service) options.Add(rewardCon.Object).InitDisplay(service, count);
        }
    }
}
