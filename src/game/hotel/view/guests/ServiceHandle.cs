/*
 * Flies a picture of the service to the guest in half a second, then gives itself back to
 * HotelDisplayManager and runs the caller's action.
 */
namespace BrassKey.Game.Hotel.View.Guests;

/// <summary>A service on its way to the guest who wished for it.</summary>
public sealed class ServiceHandle : MonoBase
{
    private const float MAX_SIZE = 120;
    private const float Seconds = 0.5f;

    [Authored] public Image detailImg { get; set; } = null!;

    public void Init(ServiceData data, RectTransform followRect, Action action)
    {
        // Without a sprite the image keeps whatever it showed before.
        if (HotelManagers.I.HotelResources.GetServiceSprite(data.texture!) is { } picture) detailImg.Fit(picture, MAX_SIZE);
        Rect.Scale = Vector2.One;
        Object.Active = true;
        Utils.MoveTo(ResourcesType.hotel, Rect, followRect, Seconds, () =>
        {
            HotelManagers.I.HotelDisplayManager.PushServiceHandle(this);
            action();
        });
    }
}
