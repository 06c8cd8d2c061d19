namespace BrassKey.Game.Frame.Main;

/// <summary>The hotel from outside. Rain falls, the lamps breathe, and now and then somebody puts a light on or out.</summary>
public sealed class HotelFront : Component
{
    /// <summary>How far the rain is blown aside on its way down.</summary>
    private const float Slant = -16f / 72;

    /// <summary>Multiples of it spread evenly without ever repeating.</summary>
    private const float GoldenPart = 0.618034f;

    private int lightCount;

    /// <summary>Layers of rain, the farthest first.</summary>
    [Authored]
    public RawImage[] rain { get; set; } = [];

    /// <summary>How far each layer falls in a second, in canvas units.</summary>
    [Authored]
    public float[] rainSpeeds { get; set; } = [];

    [Authored]
    public Image[] glows { get; set; } = [];

    /// <summary>Lit windows that lie over dark ones.</summary>
    [Authored]
    public Image[] windows { get; set; } = [];

    [Authored]
    public Image[] ripples { get; set; } = [];

    protected override void Start()
    {
        for (var i = 0; i < glows.Length; i++)
            glows[i].TweenAlpha(0.45f, 1.9f + (i * 0.7f)).SetEase(Ease.InOutSine).SetLoops(-1, LoopType.Yoyo);
        for (var i = 0; i < ripples.Length; i++) Ripple(ripples[i], i * 0.37f);
        WaitForLight();
    }

    protected override void Update()
    {
        var seconds = Object.Stage.Frame * GameLoop.StepSeconds;
        for (var i = 0; i < rain.Length; i++)
        {
            if (rain[i].Sprite is not { } drops) continue;
            var fallen = seconds * rainSpeeds[i];
            rain[i].UvOffset = new Vector2(Part(-fallen * Slant / drops.Size.X), Part(fallen / drops.Size.Y));
        }
    }

    private static float Part(double value) => (float)(value - Math.Floor(value));

    private static void Ripple(Image ripple, float delay)
    {
        const float Spread = 1.1f;
        ripple.Color = ripple.Color.WithAlpha(0);
        ripple.Rect.Scale = new Vector2(0.3f);
        Sequence.Create(ripple.Object)
            .Append(ripple.Rect.TweenScale(1.3f, Spread))
            .Join(Tween.Value(ripple.Object, 0.6f, 0, Spread, alpha => ripple.Color = ripple.Color.WithAlpha(alpha)))
            .AppendWait(0.4f + (delay / 3))
            .SetDelay(delay)
            .SetLoops(-1);
    }

    private void WaitForLight() => Tween.Wait(Object, 2 + (4 * Part(lightCount * GoldenPart)), SwitchLight);

    private void SwitchLight()
    {
        lightCount++;
        var window = windows[(int)(Part(lightCount * GoldenPart) * windows.Length)];
        window.TweenAlpha(window.Color.A > 0.5f ? 0 : 1, 0.12f);
        WaitForLight();
    }
}
