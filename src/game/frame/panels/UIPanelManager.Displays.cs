namespace BrassKey.Game.Frame.Panels;

/// <content>The wallet's displays, and helpers for those who place things on the canvas.</content>
public sealed partial class UIPanelManager
{
    private RectTransform? hotelHandleCon;
    private Tween? coinTweener;
    private Tween? starTweener;

    /// <summary>The notice on the screen tells nothing that can't be seen otherwise.</summary>
    private bool isNews;

    /// <summary>The main screen's coin counter, at which coins fly.</summary>
    public RectTransform? CoinContainer { get; private set; }

    public RectTransform? APContainer { get; private set; }

    public RectTransform? StarContainer { get; private set; }

    /// <summary>How large the hotel shows its rooms; the hotel sets it.</summary>
    public float hotelScale { get; set; }

    public void SetCoinContainer(RectTransform rect) => CoinContainer = rect;

    public void SetAPContainer(RectTransform rect) => APContainer = rect;

    public void SetStarContainer(RectTransform rect) => StarContainer = rect;

    public void CoinContainerShake() => coinTweener = Shake(CoinContainer, coinTweener);

    public void StarContainerShake() => starTweener = Shake(StarContainer, starTweener);

    /// <summary>Tells everybody who shows the wallet that it changed.</summary>
    public void PropertyRefresh()
    {
        Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshProperty);
        Notification(UICommon.MAIN_PANEL, MainPanelMessage.RefreshStar);
        Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.RefreshRoof);
        Notification(UICommon.DECODE_PANEL, DecodePanelMessage.RefreshProperty);
        Notification(UICommon.INTERROGATE_PANEL, InterrogatePanelMessage.RefreshProperty);
        Notification(UICommon.WIN_PANEL, WinPanelMessage.RefreshProperty);
        Notification(UICommon.DECODE_STORE_PANEL, DecodeStorePanelMessage.RefreshProperty);
        Notification(UICommon.SKIN_STORE_PANEL, SkinStorePanelMessage.RefreshProperty);
    }

    public void ShowTips(string? content, TipsMode tipType = TipsMode.normal)
    {
        isNews = false;
        ShowPanel(UICommon.TIPS_PANEL, content, tipType);
    }

    /// <summary>Tells of something that can be seen as well, unless there is a popup or a lesson. What opens after it takes its place.</summary>
    public void ShowNews(string? content)
    {
        if (HasPopup || CheckPanelShow(UICommon.TUTORIAL_PANEL)) return;
        ShowTips(content);
        isNews = true;
    }

    public void ShowTipsReward(TipsRewardData data) => ShowPanel(UICommon.TIPS_REWARD_PANEL, data);

    /// <param name="type">The section to show.</param>
    /// <param name="intern">Whether a case is being played, which has a store of its own.</param>
    /// <param name="banner">Handed on to the case's store.</param>
    public void ShowStorePanel(StoreType type, bool intern, bool banner)
    {
        if (intern && type == StoreType.Diamond)
        {
            ShowPanel(UICommon.DIAMOND_GUIDE_PANEL);
        }
        else if (intern && type == StoreType.Ap)
        {
            ShowPanel(UICommon.AP_GUIDE_PANEL);
        }
        else if (intern)
        {
            ShowPanel(UICommon.DECODE_STORE_PANEL, type, banner);
        }
        else
        {
            Notification(UICommon.SKIN_STORE_PANEL, SkinStorePanelMessage.Leave);
            Notification(UICommon.MAIN_PANEL, MainPanelMessage.StoreOpened);
            ShowPanel(UICommon.STORE_PANEL, type);
        }
    }

    /// <summary>
    /// Whether anything between a floor's two ends can be seen, or is half a screen away at most: its pictures are made while it
    /// comes near.
    /// </summary>
    public bool Visible(RectTransform tAn, RectTransform bAn)
    {
        var reach = RealCanvasSize.Y;
        return CanvasHeight(tAn) >= -reach && CanvasHeight(bAn) <= reach;
    }

    /// <summary>Holds what belongs to hotel rooms but lies over them, below all popups.</summary>
    public RectTransform HotelHandleContent()
    {
        if (!hotelHandleCon.Gone()) return hotelHandleCon;
        var made = new SceneObject("HotelHandleParent", layers[(int)PanelLayer.top].Object);
        made.ToBack();
        return hotelHandleCon = made.Rect;
    }

    public float FixRectWithCanvas(float value) => CanvasScale.Y * value;

    public float FixRectWithHotel(float value) => FixRectWithCanvas(value) * hotelScale;

    private static Tween? Shake(RectTransform? display, Tween? running)
    {
        if (display.Gone()) return running;
        running?.Kill();
        display.Scale = Vector2.One;
        return display.TweenScale(0.9f, 0.1f).SetLoops(2, LoopType.Yoyo);
    }

    /// <summary>A thing's height above the middle of the canvas.</summary>
    private float CanvasHeight(RectTransform thing) => CanvasRoot.ToLocal(thing.WorldPosition).Y - ((CanvasRoot.LocalMin.Y + CanvasRoot.LocalMax.Y) / 2);
}
