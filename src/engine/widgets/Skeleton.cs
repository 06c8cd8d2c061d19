using System.Numerics;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Widgets;

/// <summary>Shows a puppet that stands with its feet at the object's pivot, whatever the rectangle's size.</summary>
[TemplateKey("skeleton", nameof(Data))]
public sealed class Skeleton : Graphic
{
    /// <summary>What it does and looks like at present.</summary>
    public Puppet Puppet { get; } = new();

    /// <summary>Can be changed at any time; the new figure begins with <see cref="Animation"/>.</summary>
    [Authored] public PuppetData? Data
    {
        get => Puppet.Data;
        set
        {
            if (Puppet.Data == value) return;
            Puppet.Data = value;
            if (IsAttached) Begin();
        }
    }

    /// <summary>The motion that it begins with; without one it stands as drawn.</summary>
    [Authored] public string? Animation { get; set; }

    /// <summary>Whether the first motion goes on.</summary>
    [Authored] public bool Loop { get; set; } = true;

    [Authored] public string Skin
    {
        get => Puppet.Skin;
        set => Puppet.Skin = value;
    }

    [Authored] public bool Flip
    {
        get => Puppet.Flip;
        set => Puppet.Flip = value;
    }

    [Authored] public float Speed
    {
        get => Puppet.Speed;
        set => Puppet.Speed = value;
    }

    public override Vector2 PreferredSize => Puppet.Size;

    /// <summary>Forgets listeners, motions and held bones, and begins anew.</summary>
    public void Reinitialise()
    {
        Puppet.Reinitialise();
        Begin();
    }

    /// <summary>Where a bone's joint is in the world, for things that hang on a figure; null when there is no such bone.</summary>
    public Vector2? BonePlace(string bone) => Puppet.Bone(bone) is { } found ? Rect.ToWorld(found.Position) : null;

    protected internal override void Awake() => Begin();

    protected internal override void Animate(float seconds) => Puppet.Advance(seconds);

    protected internal override bool Shows(Vector2 worldPoint)
    {
        var scale = GameRun.Current.Need<SpriteSheets>().Scale;
        return Glimpse.Shows(Rect.ToLocal(worldPoint) * new Vector2(1, -1), scale, canvas => Puppet.Draw(canvas, Color, scale));
    }

    protected internal override void Draw(Painter painter) =>
        painter.Tell(Puppet.Draw(painter.Raw(), Color.WithAlpha(Color.A * painter.Alpha), GameRun.Current.Need<SpriteSheets>().Scale));

    private void Begin()
    {
        if (Data is not null && !string.IsNullOrEmpty(Animation)) Puppet.Play(Animation, Loop);
        PreferredSizeChanged();
    }
}
