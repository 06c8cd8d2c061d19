using BrassKey.Engine.Puppets;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>A carousel that gathers way and runs out slowly, to its own music. Whoever stands near sees the same horses go by.</summary>
public sealed class Carousel : Component
{
    /// <summary>Seconds for once round, as in its motion.</summary>
    private const float Round = 9;

    /// <summary>Seconds until it is at full speed, or stands again.</summary>
    private const float RunUp = 2.4f;

    /// <summary>How far a horse goes in a second, seen from near, and how high it jumps.</summary>
    private const float Pace = 420;
    private const float Jump = 14;

    /// <summary>When each horse is right in front.</summary>
    private static readonly float[] InFront = [7.93f, 1.08f, 3.5f, 5.55f];

    private Puppet ride = null!;
    private bool isPlaying;

    /// <summary>Shown as long as it has current.</summary>
    [Authored] private SceneObject power { get; set; } = null!;

    /// <summary>What its third horse holds between its teeth.</summary>
    [Authored] private SceneObject loot { get; set; } = null!;

    /// <summary>The four horses from near.</summary>
    [Authored] private SceneObject[] horses { get; set; } = [];

    protected override void Start()
    {
        ride = Object.Need<Skeleton>().Puppet;
        ride.Speed = 0;
    }

    protected override void Update()
    {
        var step = GameLoop.StepSeconds / RunUp;
        ride.Speed = Math.Clamp(ride.Speed + (power.Active ? step : -step), 0, 1);
        ride.Frozen = ride.Speed == 0;
        var skin = loot.Active ? "normal" : "taken";
        if (ride.Skin != skin) ride.Skin = skin;
        for (var i = 0; i < horses.Length; i++)
        {
            var late = MathF.IEEERemainder(ride.Time - InFront[i], Round);
            horses[i].Rect.AnchoredPosition = new Vector2(late * Pace, Jump * MathF.Sin(late * MathF.Tau * 3 / Round));
        }

        if (isPlaying == power.Active) return;
        isPlaying = power.Active;
        AudioManager.PlayBGM(isPlaying ? AudioCommon.Carousel : AudioCommon.Case_master_Case);
    }
}
