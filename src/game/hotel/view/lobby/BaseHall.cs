namespace BrassKey.Game.Hotel.View.Lobby;

/// <summary>The lobby, and the street before it.</summary>
public sealed class BaseHall : MonoBase
{
    // Its upper and its lower end.
    [Authored]
    public RectTransform tAnchor { get; set; } = null!;

    [Authored]
    public RectTransform bAnchor { get; set; } = null!;

    public override void OnUpdate() => Object.Alpha = UIPanelManager._Instance.Visible(tAnchor, bAnchor) ? 1 : 0;
}
