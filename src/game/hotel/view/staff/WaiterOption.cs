/*
 * Draws one waiter's entry as idle, at rest or, for whatever else the status says, at work. Init
 * takes the waiter and two callbacks and ends in RefreshDisplay, which reads saved data and status
 * anew and branches into OfferWork or WorkStatus. OnUpdate, driven by the panel, then ticks the
 * film button or the countdown, going by the status RefreshDisplay last stored. A tap only calls
 * back with the id; the entry itself changes at the next RefreshDisplay. Init has to come before
 * whatever reads waiterData.
 */
namespace BrassKey.Game.Hotel.View.Staff;

/// <summary>One of the staff in their list: to be hired, at work, or at rest.</summary>
public sealed class WaiterOption : MonoBase
{
    private const float MIN = 0;
    private const float MAX = 675;
    private const float HeadSize = 168;

    // Beside the name of whoever was hired stands a mark.
    private static readonly Vector2 POS_NAME_FREE = new(-51.5f, 40);
    private static readonly Vector2 POS_NAME_WORK = new(25.5f, 40);

    private WaiterData waiterData = null!;
    private WaiterSaveDataInfo saveDataInfo = null!;
    private WaiterStatus waiterStatus;
    private Action<int, bool>? btnClickCall;
    private Action? repairScrollCall;
    /// <summary>
    /// The seconds timeText last showed, so that OnUpdate writes the label only when the number
    /// changes; -1 forces the next write, as the countdown stops at 0.
    /// </summary>
    private int shownSeconds;

    [Authored] public LayoutGroup layoutGroup { get; set; } = null!;
    [Authored] public ADButton ADButton { get; set; } = null!;
    [Authored] public ButtonPro diamondBtn { get; set; } = null!;

    /// <summary>How many hirings are missing until they stay for good.</summary>
    [Authored] public SceneObject sliderCon { get; set; } = null!;
    [Authored] public SceneObject btnCon { get; set; } = null!;

    /// <summary>At work, at rest, hired, and here for good.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];

    // What they add to the income of an absence: in guest rooms, spas and gyms.
    [Authored] public SceneObject[] buffRects { get; set; } = [];
    [Authored] public Label[] buffTexts { get; set; } = [];
    [Authored] public Image headImg { get; set; } = null!;
    [Authored] public Image headLogoImg { get; set; } = null!;
    [Authored] public Image markBgImg { get; set; } = null!;
    [Authored] public Image markLogoImg { get; set; } = null!;

    /// <summary>Behind the mark, at work and at rest.</summary>
    [Authored] public Rgba[] markCols { get; set; } = [];
    [Authored] public Label processText { get; set; } = null!;
    [Authored] public RectTransform processRect { get; set; } = null!;
    [Authored] public Label timeText { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend diamondBtnText { get; set; } = null!;
    [Authored] public Label diamondValueText { get; set; } = null!;

    public int ID => waiterData.id;

    /// <param name="waiter">Who it is.</param>
    /// <param name="action">Hears who is hired, and whether a film pays for it.</param>
    /// <param name="scrollCall">Hears that the entry is higher or lower now.</param>
    public void Init(WaiterData waiter, Action<int, bool> action, Action scrollCall)
    {
        (waiterData, btnClickCall, repairScrollCall) = (waiter, action, scrollCall);
        if (HotelManagers.I.HotelResources.GetWaiterHeadSprite(waiter.head!) is { } head) headImg.Fit(head, HeadSize);
        nameText.text = I18n.GetText(waiter.nameKey!);
        // The index ties three arrays together: offlineMultiple and buffTexts need at least as
        // many values as buffRects.
        for (var i = 0; i < buffRects.Length; i++)
        {
            buffRects[i].Active = waiter.offlineMultiple[i] > 0;
            // A share becomes a percentage, and a half goes to the even number: 0.125 gives 12.5
            // and shows as +12%.
            buffTexts[i].Text = $"+{MathF.Round(waiter.offlineMultiple[i] * 100)}%";
        }

        Object.Active = true;
        RefreshDisplay();
    }

    /// <summary>
    /// Status and saved data are read only here, so a change stays unseen until somebody calls
    /// this. The panel does so when it hears of the waiter's id.
    /// </summary>
    public void RefreshDisplay()
    {
        saveDataInfo = HotelManagers.I.HotelDataManager.GetWaiterSaveDataInfo(waiterData.id);
        (waiterStatus, shownSeconds) = (HotelManagers.I.WaiterManager.GetWaiterStatus(waiterData.id), -1);
        var (hired, wanted) = (saveDataInfo.adTimes, waiterData.adMax);
        var (isFree, staysForGood) = (waiterStatus == WaiterStatus.idle, hired >= wanted);
        sliderCon.Active = !staysForGood;
        detailText.text = I18n.GetFormattedText("Hotel_staff_text_staffdes", wanted - hired);
        processText.Text = string.Format(CultureInfo.InvariantCulture, HotelCommon.WAITER_COUNT_FORMAT, hired, wanted);
        // The cast keeps the fraction, which whole numbers would cut to 0. With 2 of 5 hirings the
        // bar is 0.4 * 675 = 270 wide; 7 of 5 would give 945 and is held at 675.
        processRect.Width = Math.Clamp(float.Lerp(MIN, MAX, hired / (float)wanted), MIN, MAX);
        headLogoImg.Sprite = sprites[staysForGood ? 3 : 2];
        btnCon.Active = isFree;
        headLogoImg.Object.Active = markBgImg.Object.Active = !isFree;
        nameText.Rect.LocalPosition = isFree ? POS_NAME_FREE : POS_NAME_WORK;
        if (isFree) OfferWork();
        else WorkStatus(waiterStatus == WaiterStatus.rest);
        // Comes after the switches above, which change what the layout has to hold; only then does
        // the list hear of the new height.
        layoutGroup.Rebuild();
        repairScrollCall?.Invoke();
    }

    public override void OnUpdate()
    {
        if (waiterStatus == WaiterStatus.idle)
        {
            ADButton.OnUpdate();
            return;
        }

        // Work and rest count from the same mark, so rest has to add the work before it. With 600
        // of work and 300 of rest, 700 seconds after the mark leave 900 - 700 = 200.
        var whole = waiterStatus == WaiterStatus.rest ? waiterData.workTime + waiterData.restTime : waiterData.workTime;
        // Stays at 0 once the time is up, until a refresh brings the new status.
        var seconds = Math.Max(0, whole - (int)(Clock.Now - saveDataInfo.GetDTMark()).TotalSeconds);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        timeText.Text = Utils.ToStringFormat(TimeSpan.FromSeconds(seconds), Common.DT_FORMAT_MINUTE);
    }

    public override void OnHide() => ADButton.OnHide();

    protected override void Awake()
    {
        ADButton.OnStart();
        // The id is read at the tap, not now, so the listener follows whichever waiter Init set
        // last.
        diamondBtn.AddListener(() => btnClickCall?.Invoke(waiterData.id, false));
        foreach (var (buff, text) in buffRects.Zip(buffTexts))
            buff.Need<ButtonPro>().AddListener(() => UIPanelManager._Instance.ShowTips($"{I18n.GetText("Hotel_text_offearning")}\n{text.Text}"));
    }

    /// <summary>Whoever can be hired comes first, and says for how long.</summary>
    private void OfferWork()
    {
        timeText.Text = Utils.ToStringFormat(TimeSpan.FromSeconds(waiterData.workTime), Common.DT_FORMAT_MINUTE);
        ADButton.Init("Hotel_staff_text_recruit", "Case_text_adloading", () => btnClickCall?.Invoke(waiterData.id, true), true);
        diamondBtnText.text = I18n.GetText("Hotel_staff_text_recruit");
        diamondValueText.Text = $"<sprite=0>{Common.DIAMOND_PER_FURNITURE}";
        // Each free entry goes to the very front, so of two free ones the one refreshed last
        // stands first. Nothing here moves an entry back once its waiter is at work.
        Object.SiblingIndex = 0;
    }

    private void WorkStatus(bool rest)
    {
        // OnUpdate ticks the film button only while the waiter is idle, so it is put away here.
        ADButton.OnHide();
        markLogoImg.Sprite = sprites[rest ? 1 : 0];
        markBgImg.Color = markCols[rest ? 1 : 0];
    }
}
