/*
 * Drives the lobby from frame to frame and ties its parts together. OnStart loads the skins and
 * prepares the staff's button; OnUpdate sorts both lists of walkers and then moves the door by
 * them. Messages arrive through Invoke, which leaves them to Hearing.
 */
namespace BrassKey.Game.Hotel.View.Lobby;

/// <summary>The lobby, and the street before it.</summary>
public sealed partial class BaseHall : MonoBase
{
    private const float BreathTime = 1.3f;
    private const float Breath = 1.03f;

    // Its upper and its lower end.
    [Authored] public RectTransform tAnchor { get; set; } = null!;
    [Authored] public RectTransform bAnchor { get; set; } = null!;

    /// <summary>The detective at the desk, in what she wears.</summary>
    [Authored] public Image cashierImg { get; set; } = null!;

    public override void OnStart()
    {
        SkinStoreResources.LoadResources(() =>
        {
            // Loading may end after the lobby is gone.
            if (!Object.IsDestroyed) RefreshCashierImg();
        });
        cashierImg.Rect.TweenScale(Breath, BreathTime).SetEase(Ease.InOutSine).SetLoops(-1, LoopType.Yoyo);
        StartStaff();
    }

    public override void OnUpdate()
    {
        // Just the alpha changes, so people are still sorted and the door still moves while the
        // lobby is out of sight.
        Object.Alpha = UIPanelManager._Instance.Visible(tAnchor, bAnchor) ? 1 : 0;
        Sort(enterVisitorList);
        Sort(forwordWaiterList);
        MoveDoor();
    }

    public override void OnRefreshText() => ShowStaffCount();

    public override void Invoke(int id, params object?[] objs) => Hearing.Tell(this, id, objs);

    [Hears(BaseHallMessage.RefreshCashier)]
    private void RefreshCashierImg()
    {
        // If there is no sprite for the skin, the picture stays as it was.
        if (HotelManagers.I.HotelResources.GetCashierSprite(SkinStoreResources.GetCurSkinData().cashierName) is { } picture) cashierImg.Sprite = picture;
    }
}
