namespace BrassKey.Game.Frame.Effects;

/// <summary>The light that turns behind what the player is shown or given.</summary>
public static class Halo
{
    private const float DegreesPerSecond = 180;

    /// <param name="light">The light; it begins anew.</param>
    /// <param name="running">How it turned before, if it did.</param>
    /// <param name="speed">Degrees a second.</param>
    public static Tween Spin(RectTransform light, Tween? running, float speed = DegreesPerSecond)
    {
        running?.Kill();
        light.Rotation = 0;
        return light.TweenRotation(speed, 1, Turn.Added).SetEase(Ease.Linear).SetLoops(-1, LoopType.Incremental);
    }
}
