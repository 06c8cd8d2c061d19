using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>
/// A stage floor that goes round, and with it a wheel, a cog and whoever stands on it. Each lamp of its day slows it down.
/// After the last one it runs on to where it began, and rests.
/// </summary>
public sealed class RevolvingStage : Component
{
    private const int Lamps = 6;

    /// <summary>All speeds in degrees a second.</summary>
    private const float FullSpeed = 130;
    private const float SlowerByLamp = 9;
    private const float LastSpeed = 18;
    private const float CogTeeth = -2.4f;

    /// <summary>Where somebody stands on the floor, seen from its middle.</summary>
    private static readonly Vector2 Ring = new(128, 38);
    private const float RestingPlace = -20;

    private float turned;

    /// <summary>Its state counts the lamps that are lit.</summary>
    [Authored] private VoTrigger dayOver { get; set; } = null!;

    /// <summary>Shown when the floor stands still.</summary>
    [Authored] private VoTrigger stageRests { get; set; } = null!;
    [Authored] private SceneObject disc { get; set; } = null!;
    [Authored] private SceneObject wheel { get; set; } = null!;
    [Authored] private SceneObject cog { get; set; } = null!;
    [Authored] private SceneObject rider { get; set; } = null!;
    [Authored] private Skeleton riderFigure { get; set; } = null!;

    protected override void Start() => Show();

    protected override void Update()
    {
        if (stageRests.Object.Active) return;
        var isOver = dayOver.stateValue == Lamps;
        var speed = FullSpeed - (SlowerByLamp * dayOver.stateValue);
        if (isOver) speed = Math.Clamp((360 - turned) * 1.5f, LastSpeed, speed);
        turned += speed * GameLoop.StepSeconds;
        if (turned >= 360) turned = isOver ? 0 : turned - 360;
        Show();
        if (isOver && turned == 0) stageRests.ShowItem();
    }

    private void Show()
    {
        disc.Rect.Rotation = wheel.Rect.Rotation = -turned;
        cog.Rect.Rotation = turned * CogTeeth;
        var (depth, side) = MathF.SinCos((RestingPlace + turned) * MathF.PI / 180);
        rider.Rect.LocalPosition = Ring * new Vector2(side, -depth);
        riderFigure.Flip = depth < 0;
    }
}
