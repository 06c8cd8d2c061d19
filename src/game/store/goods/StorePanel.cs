/*
 * Shows the store's sections in one scrolling list and brings a wanted section into view. Show
 * stores the section, UpdatePanel rebuilds the content and starts from the top, and ChangeSub and
 * ScrollTo then move to the place. A tap on a sign enters the same path at ChangeSub. The text,
 * frame and scroll methods work on what card, optionPair, titleList and groupList hold after
 * Build.
 */
namespace BrassKey.Game.Store.Goods;

/// <summary>The store: sections below one another, and two signs that lead to the first two.</summary>
public sealed partial class StorePanel : UIPanelBase
{
    private const float RECT_TOP = 310;
    private const float Below = 100;

    /// <summary>
    /// A position here is also the index of a sign, so the order must match the signs and the two
    /// texts that UpdateText hands them.
    /// </summary>
    private static readonly IReadOnlyList<StoreType> subTypeList = [StoreType.Gift, StoreType.Tips];

    private StoreType targetType;
    private Tween? scrollTween;

    [Authored] public RectTransform operateRect { get; set; } = null!;
    [Authored] public ScrollRectPro ScrollRect { get; set; } = null!;

    /// <summary>The list's sections.</summary>
    [Authored] public LayoutGroup allLayout { get; set; } = null!;

    [Authored] public RectTransform signs { get; set; } = null!;
    [Authored] public TabSigns tabs { get; set; } = null!;

    /// <summary>Mark the upper and lower edge of what can be seen of the list.</summary>
    [Authored] public RectTransform[] tbAnchors { get; set; } = [];

    private static UIPanelManager Panels => UIPanelManager._Instance;

    public override void OnStart() => tabs.Listen(index => ChangeSub(index, hard: false));

    public override void InitLayout()
    {
        base.InitLayout();
        var top = Panels.GetSafeAreaTop();
        operateRect.OffsetMax = operateRect.OffsetMax with { Y = -RECT_TOP - top };
        signs.AnchoredPosition = signs.AnchoredPosition with { Y = -UICommon.BOTTOM_POS_Y_2 - top };
        // Leaves room under the last section, so that it can be scrolled clear of the bottom
        // strip.
        allLayout.Padding = allLayout.Padding with { Bottom = UICommon.MAIN_BOTTOM_HEIGHT + Below };
    }

    /// <param name="section">Diamonds are at the top.</param>
    [Shown]
    public void Show(StoreType section = StoreType.Gift)
    {
        // Set before base.Show, because UpdatePanel reads it to choose where to scroll.
        targetType = section == StoreType.Diamond ? StoreType.Gift : section;
        base.Show();
    }

    public override void UpdatePanel()
    {
        Clear();
        Build();
        ScrollRect.StopMoving();
        // A scroll still running from before would go on moving the list after the jump to the
        // top.
        scrollTween?.Kill();
        ScrollRect.VerticalPosition = 1;
        base.UpdatePanel();
        ChangeSub(subTypeList.ToList().IndexOf(targetType), hard: targetType == StoreType.Gift);
        // Sections without a sign, such as Coins, gave index -1 above: no sign came to the front
        // and nothing scrolled, so the scroll is started here.
        if (!subTypeList.Contains(targetType)) ScrollTo(targetType, hard: false);
    }

    public override void UpdateText()
    {
        tabs.UpdateText("Shop_giftpack", "Shop_text_item");
        card?.OnRefreshText();
        foreach (var row in optionPair.Values) row.OnRefreshText();
        foreach (var title in titleList.Values) title.OnRefreshText();
        SDKManager.InvokeIncentiveListener();
    }

    public override void OnUpdate()
    {
        var (top, bottom) = (tbAnchors[0], tbAnchors[1]);
        card?.OnUpdate();
        card?.Visible(top, bottom);
        foreach (var row in optionPair.Values)
        {
            row.OnUpdate();
            row.Visible(top, bottom);
        }

        foreach (var title in titleList.Values) title.Visible(top, bottom);
    }

    public override void OnHide()
    {
        Clear();
        // What was bought for the hotel can be unpacked there.
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.DeliverToHotel);
    }

    [Hears(StorePanelMessage.Hide)]
    private void Hide(bool hide) => Object.Active = !hide;

    /// <param name="index">The sign that comes to the front; -1 for none.</param>
    /// <param name="hard">Whether to be there at once.</param>
    private void ChangeSub(int index, bool hard)
    {
        tabs.Front(index);
        if (index >= 0) ScrollTo(subTypeList[index], hard);
    }

    /// <summary>
    /// Gift is at 0, a section in groupList is at its upper edge measured downwards from the
    /// content's origin, and a type without an entry there goes to the end of the list.
    /// </summary>
    private void ScrollTo(StoreType type, bool hard)
    {
        var content = allLayout.Rect;
        // The furthest the list can scroll: content of 3000 in a view of 1200 gives 1800, and a
        // section starting at 2100 stops there. Content shorter than the view gives 0, which also
        // keeps the clamp's limits in order.
        var end = Math.Max(0, content.Height - ScrollRect.Rect.Height);
        // Titles stand on the boards of their sections.
        var place = type == StoreType.Gift ? 0
            : groupList.TryGetValue(type, out var section) ? Math.Clamp(-content.ToLocal(section.Rect.ToWorld(new Vector2(0, section.Rect.LocalMax.Y))).Y, 0, end)
            : end;
        ScrollRect.StopMoving();
        scrollTween?.Kill();
        if (hard) content.AnchoredPosition = content.AnchoredPosition with { Y = place };
        else scrollTween = content.TweenY(place, CurvesManager.PANEL_ENTER_DURATION).SetEase(CurvesManager.PANEL_ENTER_EASE);
    }
}
