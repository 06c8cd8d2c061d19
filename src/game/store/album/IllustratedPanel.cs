namespace BrassKey.Game.Store.Album;

/// <summary>The album: all guests of the hotel, and all furniture that can be had.</summary>
public sealed partial class IllustratedPanel : UIPanelBase
{
    private const float RECT_TOP = 310;
    private const float BOT_MAX = 100;

    private IllustrationType curType;
    private IllustratedOption? lastFocusOption;
    private Tween? scrollTween;

    [Authored] public RectTransform operateRect { get; set; } = null!;
    [Authored] public ScrollRectPro ScrollRect { get; set; } = null!;
    [Authored] public LayoutGroup allLayout { get; set; } = null!;

    /// <summary>The book, with the signs above it.</summary>
    [Authored] public RectTransform book { get; set; } = null!;

    /// <summary>For guests and for furniture.</summary>
    [Authored] public TabSigns tabs { get; set; } = null!;
    [Authored] public IllustratedDetail detail { get; set; } = null!;

    public override void OnStart() => tabs.Listen(index => ChangeType(index + IllustrationType.Visitor));

    public override void InitLayout()
    {
        base.InitLayout();
        var top = UIPanelManager._Instance.GetSafeAreaTop();
        operateRect.OffsetMax = operateRect.OffsetMax with { Y = -RECT_TOP - top };
        book.AnchoredPosition = book.AnchoredPosition with { Y = -UICommon.BOTTOM_POS_Y_2 - top };
        allLayout.Padding = allLayout.Padding with { Bottom = UICommon.MAIN_BOTTOM_HEIGHT + BOT_MAX };
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        var tables = HotelManagers.I.HotelResources;
        tables.LoadAlbumTables(_ =>
        {
            ShowPages();
            // The names are there at once, the pictures a moment later.
            tables.LoadPictures(album: true, ShowPages);
        });
    }

    public override void UpdateText()
    {
        tabs.UpdateText("Hotel_handbook_title_guest", "Hotel_handbook_title_furniture");
        detail.OnRefreshText();
        foreach (var card in cards) card.OnRefreshText();
        foreach (var title in titles) title.OnRefreshText();
    }

    public override void OnHide() => curType = IllustrationType.None;

    [Hears(IllustratedPanelMessage.Hide)]
    private void Hide(bool hide) => Object.Active = !hide;

    private void ShowPages()
    {
        // The player may have gone on to another tab meanwhile.
        if (Object.Gone() || isHide) return;
        var shown = curType == IllustrationType.None ? IllustrationType.Visitor : curType;
        curType = IllustrationType.None;
        ChangeType(shown);
    }

    private void ChangeType(IllustrationType type)
    {
        if (type == curType) return;
        curType = type;
        tabs.Front(type - IllustrationType.Visitor);
        Clear();
        if (type == IllustrationType.Visitor) AddGuests();
        else AddFurniture();
        allLayout.Rebuild();
        ScrollRect.StopMoving();
        scrollTween?.Kill();
        ScrollRect.VerticalPosition = 1;
    }

    /// <summary>Opens a card's story below its row. A second tap closes it.</summary>
    private void ShowDetail(IllustratedOption option)
    {
        lastFocusOption?.Focus(false);
        var closes = option == lastFocusOption;
        lastFocusOption = closes ? null : option;
        detail.Object.SetParent(closes ? tempTran : allLayout.Object, keepPlace: false);
        var row = option.Object.Parent!;
        if (!closes)
        {
            option.Focus(true);
            // Taken out first, it doesn't count among those above it.
            detail.Object.ToFront();
            detail.Object.SiblingIndex = row.SiblingIndex + 1;
        }

        allLayout.Rebuild();
        if (closes) return;
        detail.InitDisplay(option.data, option.Rect.WorldPosition);
        Reveal(row.Rect);
    }

    /// <summary>Scrolls as little as it takes to see a row of cards and the whole story below it.</summary>
    private void Reveal(RectTransform row)
    {
        var view = ScrollRect.Rect;
        var above = view.ToLocal(row.ToWorld(row.LocalMax)).Y + allLayout.Spacing.Y - view.LocalMax.Y;
        var below = view.LocalMin.Y + allLayout.Padding.Bottom - view.ToLocal(detail.Rect.ToWorld(detail.Rect.LocalMin)).Y;
        ScrollRect.StopMoving();
        scrollTween?.Kill();
        if (above <= 0 && below <= 0) return;
        var pages = allLayout.Rect;
        scrollTween = pages.TweenY(pages.AnchoredPosition.Y + (above > 0 ? -above : below), CurvesManager.PANEL_ENTER_DURATION)
            .SetEase(CurvesManager.PANEL_ENTER_EASE);
    }
}
