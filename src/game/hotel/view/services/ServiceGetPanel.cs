/*
 * Presents a service for a moment, then lets its picture shrink and fly to its card on the
 * services panel before hiding itself. UpdatePanel undoes what an earlier flight changed and
 * starts the timer. The timer and Escape both lead to Close, where the hide flag lets only the
 * first of them through.
 */
namespace BrassKey.Game.Hotel.View.Services;

/// <summary>Shows a service that the player has just learned, and puts it on its shelf.</summary>
public sealed class ServiceGetPanel : UIPanelBase
{
    private const float MAX_SIZE = 300;
    private const float ShownSeconds = 0.8f;
    private const float FlightSeconds = 0.36f;
    private const float HoloSpeed = -180;

    private ServiceData serviceData = null!;
    private Tween? bgTweener;
    private Tween? closing;
    private bool hide;

    [Authored] public SceneObject panelBG { get; set; } = null!;
    [Authored] public RectTransform holoRect { get; set; } = null!;

    /// <summary>What flies to the shelf.</summary>
    [Authored] public RectTransform tarContent { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;

    [Shown]
    public void Show(ServiceData service)
    {
        // Stored before base.Show, so that whatever the base starts already finds the new service.
        serviceData = service;
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        (hide, panelBG.Active, holoRect.Object.Active) = (false, true, true);
        if (HotelManagers.I.HotelResources.GetServiceSprite(serviceData.texture!) is { } picture) detailImg.Fit(picture, MAX_SIZE);
        // A flight that still runs would go on writing position and scale, so it is stopped before
        // both are reset.
        tarContent.Object.KillTweens();
        (tarContent.AnchoredPosition, tarContent.Scale) = (Vector2.Zero, Vector2.One);
        bgTweener = Halo.Spin(holoRect, bgTweener, HoloSpeed);
        closing?.Kill();
        closing = Tween.Wait(Object, ShownSeconds, Close);
    }

    public override void EnterAnimation() => PopIn();

    public override bool Escape()
    {
        // Once closing has begun the press is reported as not handled.
        if (hide) return false;
        Close();
        return true;
    }

    private void Close()
    {
        if (hide) return;
        closing?.Kill();
        bgTweener?.Kill();
        (hide, panelBG.Active, holoRect.Object.Active) = (true, false, false);
        var panels = UIPanelManager._Instance;
        // Without a card on the shelf that shows, the answer is no RectTransform, and the panel
        // hides without a flight.
        if (panels.NotificationFunc(UICommon.HOTEL_SERVICE_PANEL, HotelServicesPanelMessage.PlaceOf, serviceData.ID) is not RectTransform place)
        {
            panels.HidePanel(_PanelName);
            return;
        }

        // The heights give the scale: a place 75 high and a picture 300 high make 0.25. Both
        // tweens last equally long, so it is enough that one of them hides the panel.
        tarContent.TweenScale(place.Height / detailImg.Rect.Height, FlightSeconds).SetEase(Ease.Linear);
        tarContent.TweenWorld(place.WorldPosition, FlightSeconds).SetEase(Ease.Linear).OnComplete(() => panels.HidePanel(_PanelName));
    }
}
