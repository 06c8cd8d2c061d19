namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>
/// The hotel: a house between street and roof that the player scrolls. It steps the rules and all that shows them in every
/// frame, also while another tab is open.
/// </summary>
public sealed class HotelPanel : UIPanelBase
{
    private bool ready;
    private int starLv = -1;

    public HotelFloors Floors => Object.Need<HotelFloors>();

    public HotelModes Modes => Object.Need<HotelModes>();

    public ScrollRectHotel Scroll => Object.Need<ScrollRectHotel>();

    /// <summary>Both are there as soon as the hotel is loaded.</summary>
    public Roof? Roof { get; set; }

    public BaseHall? BaseHall { get; set; }

    /// <summary>What is longer than the screen keeps clear of its bars.</summary>
    public override void UpdatePanel()
    {
        base.UpdatePanel();
        Object.Alpha = 1;
        UIPanelManager._Instance.hotelScale = Rect.Width / Stage.Width;
        if (Roof is null) Object.Need<HotelOpening>().Load();
        else UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.DeliverToHotel);
    }

    public override void UpdateText()
    {
        BaseHall?.OnRefreshText();
        Floors.OnRefreshText();
    }

    public override void OnUpdate()
    {
        if (!ready) return;
        HotelManagers.I.OnUpdate();
        Floors.OnUpdate();
        BaseHall!.OnUpdate();
        Roof!.OnUpdate();
    }

    public override void OnHide()
    {
        base.OnHide();
        Roof?.OnHide();
        SDKManager.ClearIncentiveListener();
    }

    /// <summary>The house stands. Its life begins when the frame is over, so that everybody has found his place.</summary>
    [Hears(HotelPanelMessage.Ready)]
    public void Begin()
    {
        if (Roof is not null) StartRoutine(WaitFrame());
    }

    [Hears(HotelPanelMessage.Hide)]
    private void Disappear()
    {
        Object.Alpha = 0;
        Modes.ChangeMode(HotelMode.normal);
    }

    /// <summary>The wallet changed. That happens often, and few coins bring a star level.</summary>
    [Hears(HotelPanelMessage.RefreshRoof)]
    private void RefreshRoof()
    {
        if (Roof is null || starLv == PropertyManager.UserStarLv()) return;
        starLv = PropertyManager.UserStarLv();
        Roof.ShowLevel(starLv);
        Floors.OnRefreshText();
    }

    private IEnumerator<Wait> WaitFrame()
    {
        yield return Wait.EndOfFrame;
        ready = true;
        Object.Need<HotelLessons>().Begin();
    }
}
