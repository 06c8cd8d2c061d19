namespace BrassKey.Game.Hotel.View.Bubbles;

/// <summary>Steam or suds that rise behind a closed curtain.</summary>
public sealed class ToiletEffect : MonoBase
{
    private const string IDLE = "animation";

    /// <summary>Over a basin, not a toilet.</summary>
    [Authored] public bool isWash { get; set; }
    [Authored] public Skeleton skeleton { get; set; } = null!;

    public void Init()
    {
        Rect.LocalPosition = Vector2.Zero;
        Rect.Scale = Vector2.One;
        Object.Active = true;
        skeleton.Reinitialise();
        skeleton.Puppet.Play(IDLE, loop: true);
    }

    public void Hide()
    {
        if (isWash) HotelManagers.I.HotelDisplayManager.PushWashEffect(this);
        else HotelManagers.I.HotelDisplayManager.PushToiletEffect(this);
    }
}
