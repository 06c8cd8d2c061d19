using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>A day in a theatre: a cardboard sun goes over a painted sky as the lamps of the day are lit, and a moon ends it. When the lamps go out, it falls back to where it began.</summary>
public sealed class PaintedDay : Component
{
    private const float SunsetLamp = 5;
    private const float Forward = 1.6f;
    private const float Back = 9;

    /// <summary>How much of the sky's colour falls on the stage.</summary>
    private const float OnStage = 0.14f;

    private float hour;
    private Vector2 sunrise;
    private Vector2 moonrise;

    /// <summary>Its state counts the lamps that are lit.</summary>
    [Authored] private VoTrigger dayOver { get; set; } = null!;

    /// <summary>The sky without a lamp, with one, and so on.</summary>
    [Authored] private Rgba[] colours { get; set; } = [];

    /// <summary>How far the sun goes, and how high.</summary>
    [Authored] private Vector2 way { get; set; }
    [Authored] private SceneObject sun { get; set; } = null!;
    [Authored] private SceneObject moon { get; set; } = null!;
    [Authored] private Graphic skyLight { get; set; } = null!;
    [Authored] private Graphic stageLight { get; set; } = null!;

    protected override void Start()
    {
        (sunrise, moonrise) = (sun.Rect.LocalPosition, moon.Rect.LocalPosition);
        hour = dayOver.stateValue;
        Show();
    }

    protected override void Update()
    {
        if (hour == dayOver.stateValue) return;
        hour = hour < dayOver.stateValue
            ? Math.Min(dayOver.stateValue, hour + (Forward * GameLoop.StepSeconds))
            : Math.Max(dayOver.stateValue, hour - (Back * GameLoop.StepSeconds));
        Show();
    }

    private void Show()
    {
        var part = hour / (colours.Length - 1);
        sun.Rect.LocalPosition = sunrise + (way * new Vector2(part, MathF.Sin(part * MathF.PI)));
        moon.Rect.LocalPosition = moonrise + new Vector2(0, way.Y * Math.Max(0, hour - SunsetLamp));
        var before = (int)Math.Min(hour, colours.Length - 2);
        var colour = Rgba.Lerp(colours[before], colours[before + 1], hour - before);
        skyLight.Color = colour;
        stageLight.Color = colour.WithAlpha(colour.A * OnStage);
    }
}
