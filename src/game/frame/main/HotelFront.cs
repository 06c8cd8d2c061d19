namespace BrassKey.Game.Frame.Main;

/// <summary>The hotel from outside. Showers pass, in which the lamps breathe, and now and then somebody puts a light on or out.</summary>
public sealed class HotelFront : Component
{
    /// <summary>How far the rain is blown aside on its way down.</summary>
    private const float Slant = -16f / 72;

    /// <summary>Multiples of it spread evenly without ever repeating.</summary>
    private const float GoldenPart = 0.618034f;

    /// <summary>In canvas units a second.</summary>
    private const float RainSpeed = 900;

    /// <summary>Rain is everywhere, so each of its pictures costs the whole screen. Drawn rain needs no more than twelve a second.</summary>
    private const int FramesAPicture = 5;

    /// <summary>Seconds of a shower. Who leaves the game open shall not pay for rain that nobody sees.</summary>
    private const float ShowerTime = 25;

    /// <summary>How long it takes to let up.</summary>
    private const float FadeTime = 3;

    private float rainAlpha;
    private float shower;
    private int lightCount;

    [Authored] public RawImage rain { get; set; } = null!;
    [Authored] public Image[] glows { get; set; } = [];

    /// <summary>Lit windows that lie over dark ones.</summary>
    [Authored] public Image[] windows { get; set; } = [];
    [Authored] public Image[] ripples { get; set; } = [];

    /// <summary>Lets it rain for a while.</summary>
    public void Rain() => shower = 0;

    protected override void Awake() => rainAlpha = rain.Color.A;

    protected override void Start() => WaitForLight();

    protected override void Update()
    {
        if (shower >= ShowerTime || Object.Stage.Frame % FramesAPicture != 0) return;
        shower += FramesAPicture * GameLoop.StepSeconds;
        var strength = Math.Clamp((ShowerTime - shower) / FadeTime, 0, 1);
        for (var i = 0; i < glows.Length; i++)
            glows[i].Color = glows[i].Color.WithAlpha(1 - (strength * 0.275f * (1 - MathF.Cos(MathF.PI * shower / (1.9f + (i * 0.7f))))));
        for (var i = 0; i < ripples.Length; i++) Ripple(ripples[i], i * 0.37f, strength);
        rain.Color = rain.Color.WithAlpha(rainAlpha * strength);
        if (rain.Sprite is not { } drops) return;
        var fallen = shower * RainSpeed;
        rain.UvOffset = new Vector2(Part(-fallen * Slant / drops.Size.X), Part(fallen / drops.Size.Y));
    }

    private static float Part(double value) => (float)(value - Math.Floor(value));

    /// <summary>A drop falls, and its ring spreads and fades.</summary>
    private void Ripple(Image ripple, float delay, float strength)
    {
        const float Spread = 1.1f, Pause = 0.4f;
        var round = Spread + Pause + (delay / 3);
        var spread = Math.Min(1, Part((shower - delay) / round) * round / Spread);
        ripple.Color = ripple.Color.WithAlpha(0.6f * (1 - spread) * strength);
        ripple.Rect.Scale = new Vector2(0.3f + spread);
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
