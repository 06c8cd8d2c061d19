/*
 * Fills a pooled list with one entry per waiter and keeps it in step with WaiterManager while the
 * panel is shown. UpdatePanel fills the list and starts listening; OnHide stops the listening and
 * puts the entries' film buttons away. A tap reaches WaiterGetBtnClock, which hires through
 * HotelTrade, and the entry is redrawn when WaiterStatusChanged hears the id. Initialized has to
 * run first, as it makes the list.
 */
namespace BrassKey.Game.Hotel.View.Staff;

/// <summary>Lists the staff. Whoever has time can be hired, for a film or for diamonds.</summary>
public sealed class WaiterPanel : UIPanelBase
{
    private static readonly VideoOffer Offer = new("ad_hotel_servicer", "招募服务员");

    private PooledList<WaiterOption> options = null!;
    /// <summary>
    /// Kept as finished text, so UpdateText can write the title again without new numbers. It is
    /// empty until WaiterCountChanged first runs.
    /// </summary>
    private string count = string.Empty;

    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ScrollView ScrollRect { get; set; } = null!;
    [Authored] public LayoutGroup layoutGroup { get; set; } = null!;
    [Authored] public SceneObject optionTemplate { get; set; } = null!;

    /// <summary>Holds what isn't needed.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    private static UIPanelManager Panels => UIPanelManager._Instance;

    private static WaiterManager Staff => HotelManagers.I.WaiterManager;

    public override void Initialized() => options = new(optionTemplate, tempTran);

    public override void OnStart() => closeBtn.AddListener(CloseBtnClick);

    public override void EnterAnimation() => PopIn();

    public override void UpdateText() => titleText.text = I18n.GetFormattedText("Hotel_staff_title_staffnumber", count);

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        Fill();
        // Both listeners have their counterpart in OnHide. Keep them paired, or a hidden panel
        // goes on hearing changes.
        Staff.AddWaiterStatusChange(WaiterStatusChanged);
        Staff.AddWaiterCountChange(WaiterCountChanged);
        Offer.Show();
        SDKManager.InvokeIncentiveListener();
        ScrollRect.StopMoving();
        ScrollRect.VerticalPosition = 1;
    }

    public override void OnUpdate()
    {
        foreach (var option in options) option.OnUpdate();
    }

    public override void OnHide()
    {
        foreach (var option in options) option.OnHide();
        Staff.RemoveWaiterStatusChange(WaiterStatusChanged);
        Staff.RemoveWaiterCountChange(WaiterCountChanged);
    }

    public override bool Escape()
    {
        CloseBtnClick();
        return true;
    }

    private void CloseBtnClick() => Panels.HidePanel(_PanelName);

    private void Fill()
    {
        // Empties the list first, or showing the panel again would list everybody twice.
        options.Clear();
        foreach (var waiter in HotelManagers.I.HotelResources.WaiterDataPair!.Values)
            options.Add(layoutGroup.Object).Init(waiter, WaiterGetBtnClock, RepairScrollRect);
    }

    /// <summary>
    /// Runs once per entry during Fill, as Init ends in a refresh, and again at each later refresh.
    /// </summary>
    private void RepairScrollRect() => layoutGroup.Invalidate();

    /// <summary>
    /// An id without an entry is passed over.
    /// </summary>
    private void WaiterStatusChanged(int id) => options.FirstOrDefault(option => option.ID == id)?.RefreshDisplay();

    private void WaiterCountChanged(int e, int all)
    {
        count = string.Format(CultureInfo.InvariantCulture, HotelCommon.WAITER_COUNT_FORMAT_PANEL, e, all);
        UpdateText();
    }

    /// <summary>The player hires somebody. His entry follows as soon as he is at work.</summary>
    private void WaiterGetBtnClock(int id, bool ad)
    {
        // With a film, hiring waits in the callback given to Offer.Watch and its result isn't
        // used; with diamonds it is tried at once.
        if (ad)
        {
            Offer.Watch(() => HotelTrade.Hire(id, true));
            return;
        }

        // A second tap may come before his entry shows that he is at work.
        if (!HotelTrade.Hire(id, false) && Staff.IsFree(id)) Refusal.TooFewDiamonds();
    }
}
