using BrassKey.Engine.Puppets;

namespace BrassKey.Game.Hotel.View.Baths;

/// <summary>A machine with somebody on it. It takes the place of the empty one for as long as he stays.</summary>
public sealed class Equipment : MonoBase
{
    [Authored] public Skeleton guest { get; set; } = null!;

    /// <summary>What the guest does while all is well.</summary>
    [Authored] public string served { get; set; } = string.Empty;

    /// <summary>What he does while he waits for help.</summary>
    [Authored] public string waits { get; set; } = string.Empty;

    /// <summary>What only shows while he waits.</summary>
    [Authored] public SceneObject[]? waiting { get; set; }

    /// <summary>What only shows while he doesn't.</summary>
    [Authored] public SceneObject[]? working { get; set; }

    /// <summary>What moves on the machine.</summary>
    [Authored] public Skeleton? machine { get; set; }

    /// <summary>One motion that goes on, or two of which the second does.</summary>
    [Authored] public string[] motions { get; set; } = [];

    /// <summary>How fast it moves with a tired guest; 0 stands still.</summary>
    [Authored] public float tiredSpeed { get; set; }
    [Authored] public float fullSpeed { get; set; } = 1;

    /// <summary>The figure of a guest who only sits on it.</summary>
    [Authored] public string? idler { get; set; }

    /// <summary>What he sees in place of the moving machine.</summary>
    [Authored] public SceneObject? still { get; set; }

    /// <summary>The template of which it is made.</summary>
    public string Path { get; set; } = string.Empty;

    public void Show(PuppetData? figure, bool works)
    {
        Rect.LocalPosition = Vector2.Zero;
        Object.Active = true;
        guest.Data = figure;
        guest.Puppet.Play(works ? served : waits, loop: true);
        foreach (var part in waiting ?? []) part.Active = !works;
        foreach (var part in working ?? []) part.Active = works;
        if (machine is null) return;
        var rests = still is not null && figure?.Key == idler;
        machine.Object.Active = !rests;
        if (still is not null) still.Active = rests;
        machine.Speed = works ? fullSpeed : tiredSpeed;
        if (machine.Speed == 0)
        {
            machine.Puppet.Rest();
            return;
        }

        machine.Puppet.Play(motions[0], loop: motions.Length == 1);
        if (motions.Length > 1) machine.Puppet.Queue(motions[1], loop: true);
    }

    /// <summary>All parts of a machine are drawn round one point on the ground.</summary>
    protected override void Awake()
    {
        foreach (var part in Object.AllBelow<Image>(includeInactive: true))
        {
            part.Rect.Pivot = part.Sprite!.Pivot;
            part.SetNativeSize();
        }
    }
}
