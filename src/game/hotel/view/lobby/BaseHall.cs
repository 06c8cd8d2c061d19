namespace BrassKey.Game.Hotel.View.Lobby;

/// <summary>The lobby, and the street before it.</summary>
public sealed class BaseHall : MonoBase
{
    /// <summary>From the street to the stairs, or back.</summary>
    private const float WalkTime = 2;

    // Its upper and its lower end.
    [Authored]
    public RectTransform tAnchor { get; set; } = null!;

    [Authored]
    public RectTransform bAnchor { get; set; } = null!;

    public override void OnUpdate() => Object.Alpha = UIPanelManager._Instance.Visible(tAnchor, bAnchor) ? 1 : 0;

    public override void Invoke(int id, params object?[] objs) => Hearing.Tell(this, id, objs);

    /// <summary>Nobody is seen on the way yet, but all of them arrive.</summary>
    [Hears(BaseHallMessage.VisitorOrder)]
    private void VisitorOrder(BaseHallVisitorCommand order)
    {
        if (order.type != BaseHallVisitorType.pause) Tween.Wait(Object, order.delay + WalkTime, () => order.callBack?.Invoke());
    }
}
