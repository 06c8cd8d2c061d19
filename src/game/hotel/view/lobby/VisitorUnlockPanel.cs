/*
 * Shows a visitor's card with his stamp, texts and favourite services, and sends it off when the
 * player closes it. Show stores the data that UpdatePanel and UpdateText read. CloseBtnClick hides
 * all but the card, lets the guests go on and starts the flight; the panel itself is hidden when
 * the card has finished shrinking. Whether closeBtn is active tells if a flight has begun.
 */
namespace BrassKey.Game.Hotel.View.Lobby;

/// <summary>Introduces a guest who comes for the first time. The card flies into the album, and he walks on.</summary>
public sealed class VisitorUnlockPanel : UIPanelBase
{
    private const float FlightTime = 0.5f;
    private const float FRAME_SCALE_MIN = 0.1f;
    private const float StampSize = 420;

    private VisitorDisplayData vdd = null!;
    private VisitorData visitorData = null!;
    private Tween? bgTweener;

    [Authored] public SceneObject panelBG { get; set; } = null!;
    [Authored] public RectTransform holoRect { get; set; } = null!;

    /// <summary>The card.</summary>
    [Authored] public RectTransform frameRect { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;

    /// <summary>What he wishes for most.</summary>
    [Authored] public Image[] favorites { get; set; } = [];
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public TextBlend detailTitleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend favoriteTitleText { get; set; } = null!;

    private static HotelResources Resources => HotelManagers.I.HotelResources;

    public override void OnStart() => closeBtn.AddListener(CloseBtnClick);

    [Shown]
    public void Show(int id)
    {
        (vdd, visitorData) = (Resources.GetVisitorDisplayData(id)!, Resources.GetVisitorData(id)!);
        // Comes after both records are set, since the panel's updates read them.
        base.Show();
    }

    public override void EnterAnimation() => PopIn();

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // The last flight left the card small and out of place. Its tweens must end before the
        // reset, or they could move the card again.
        frameRect.Object.KillTweens();
        (frameRect.Scale, frameRect.LocalPosition) = (Vector2.One, Vector2.Zero);
        // Brings back what CloseBtnClick has hidden, and with the button also the permission to
        // close.
        panelBG.Active = holoRect.Object.Active = closeBtn.Object.Active = true;
        bgTweener = Halo.Spin(holoRect, bgTweener);
        if (Resources.GetStampSpriteVisitor(vdd.stamp!) is { } stamp) detailImg.Fit(stamp, StampSize);
        // Hobbies without service data drop out and the rest move up: of three with one unknown,
        // two pictures are filled and the others hidden. Wishes beyond the number of pictures
        // aren't shown.
        var wishes = visitorData.hobbies.Select(Resources.GetServiceData).OfType<ServiceData>().ToArray();
        favoriteTitleText.Object.Active = wishes.Length > 0;
        for (var i = 0; i < favorites.Length; i++)
        {
            favorites[i].Object.Active = i < wishes.Length;
            if (i < wishes.Length) favorites[i].Sprite = Resources.GetServiceSprite(wishes[i].texture ?? string.Empty);
        }
    }

    public override void UpdateText()
    {
        nameText.text = I18n.GetTextOrNull(vdd.nameKey!);
        detailText.text = I18n.GetTextOrNull(vdd.detailKey!);
        detailTitleText.text = I18n.GetText("Hotel_handbook_text_introduce");
        favoriteTitleText.text = I18n.GetText("Hotel_handbook_text_hobby");
    }

    public override bool Escape()
    {
        // Goes through the same check as the button, so a second press during the flight does
        // nothing.
        CloseBtnClick();
        return true;
    }

    private void CloseBtnClick()
    {
        // It flies already.
        if (!closeBtn.Object.Active) return;
        bgTweener?.Kill();
        panelBG.Active = holoRect.Object.Active = closeBtn.Object.Active = false;
        var panels = UIPanelManager._Instance;
        // Sent as the flight begins, so the guests don't wait for the card to arrive.
        panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.VisitorsGoOn);
        // The answer to this message is the mark to fly to. Without one the card shrinks where it
        // is.
        if (panels.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.RefreshAlbumMark) is RectTransform album)
            frameRect.TweenWorld(album.WorldPosition, FlightTime).SetEase(Ease.Linear);
        // The end hangs on the shrinking and not on the flight, because the shrinking takes place
        // even without a target.
        frameRect.TweenScale(FRAME_SCALE_MIN, FlightTime).SetEase(Ease.Linear).OnComplete(() =>
        {
            panels.Notification(UICommon.ILLUSTTRATED_PANEL, IllustratedPanelMessage.GuestMet, vdd.ID);
            panels.HidePanel(_PanelName);
        });
    }
}
