using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>
/// A balloon that can only be raised and lowered. How high it hangs decides which wind takes it; whoever leaves the picture on
/// one side comes back on the other. From near, the town goes by.
/// </summary>
public sealed class BalloonFlight : Component
{
    /// <summary>As far from the middle of the picture nothing is seen of the balloon, or of a cloud.</summary>
    private const float Away = 580;
    private const float CloudAway = 640;

    /// <summary>The height at which clouds go by.</summary>
    private const int Clouds = 2;

    /// <summary>Low down it rests only where all of it is seen.</summary>
    private const float Seen = 400;

    /// <summary>How much of the way that is left it makes in a second, and the most that it makes.</summary>
    private const float Haste = 1.6f;
    private const float Fastest = 150;

    /// <summary>How much nearer than in the scene the town is in the close-up, and how high up its eyes are.</summary>
    private const float Nearness = 1.7f;
    private const float EyesInBasket = 30;
    private const float EyesNear = 130;

    /// <summary>What is far off hardly moves.</summary>
    private const float Farness = 0.28f;

    private SceneObject[] drifting = [];
    private Vector2 farTownPlace;

    /// <summary>How high, for each state of the balloon: among the roofs, at the flag, in the clouds, beside the horse.</summary>
    [Authored] private float[] heights { get; set; } = [];

    /// <summary>How fast the wind goes there, to the right.</summary>
    [Authored] private float[] winds { get; set; } = [];

    /// <summary>From where on it hangs over the washing, from where on over the tower, and where it comes down there.</summary>
    [Authored] private float fromWashing { get; set; }
    [Authored] private float fromTower { get; set; }
    [Authored] private float atTower { get; set; }

    [Authored] private VoTrigger flight { get; set; } = null!;

    /// <summary>Its state tells what is below: roofs, the washing, the tower.</summary>
    [Authored] private VoTrigger below { get; set; } = null!;

    /// <summary>Shown when it leaves the picture.</summary>
    [Authored] private VoTrigger roundTheTown { get; set; } = null!;
    [Authored] private SceneObject clouds { get; set; } = null!;
    [Authored] private SceneObject nearTown { get; set; } = null!;
    [Authored] private SceneObject farTown { get; set; } = null!;

    /// <summary>They go with the balloon once it is among them.</summary>
    [Authored] private SceneObject nearClouds { get; set; } = null!;

    private bool IsAtTower => flight.stateValue == heights.Length - 1;

    protected override void Start()
    {
        drifting = [.. clouds.Children];
        farTownPlace = farTown.Rect.LocalPosition;
        Show();
    }

    protected override void Update()
    {
        var place = flight.Rect.LocalPosition;
        place.Y += StepTo(heights[flight.stateValue] - place.Y);
        if (IsAtTower) place.X += StepTo(atTower - place.X);
        else place.X += WindAt(place) * GameLoop.StepSeconds;
        if (MathF.Abs(place.X) > Away)
        {
            place.X = -MathF.CopySign(Away, place.X);
            roundTheTown.ShowItem();
        }

        flight.Rect.LocalPosition = place;
        below.stateValue = place.X < fromWashing || place.X > Seen ? 0 : place.X < fromTower ? 1 : 2;
        DriftClouds();
        Show();
    }

    private static float StepTo(float way) => Math.Clamp(way * Haste, -Fastest, Fastest) * GameLoop.StepSeconds;

    /// <summary>Nobody comes down out of sight: there is always a breath that brings them back.</summary>
    private float WindAt(Vector2 place)
    {
        var wind = winds[flight.stateValue];
        return wind == 0 && MathF.Abs(place.X) > Seen ? winds[1] : wind;
    }

    private void DriftClouds()
    {
        foreach (var cloud in drifting)
        {
            var place = cloud.Rect.LocalPosition + new Vector2(winds[Clouds] * GameLoop.StepSeconds, 0);
            cloud.Rect.LocalPosition = MathF.Abs(place.X) > CloudAway ? place with { X = -MathF.CopySign(CloudAway, place.X) } : place;
        }
    }

    private void Show()
    {
        var place = flight.Rect.LocalPosition;
        nearTown.Rect.LocalPosition = new Vector2(-place.X, -place.Y - EyesInBasket) * Nearness + new Vector2(0, EyesNear);
        nearClouds.Rect.LocalPosition = new Vector2(0, heights[Clouds] - place.Y) * Nearness;
        farTown.Rect.LocalPosition = farTownPlace - new Vector2(0, (place.Y - heights[0]) * Farness);
    }
}
