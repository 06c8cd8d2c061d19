using System.Numerics;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using SkiaSharp;

namespace BrassKey.Engine.Widgets;

/// <summary>Shows a moving window on a picture that repeats without end.</summary>
[TemplateKey("raw", nameof(Sprite))]
public sealed class RawImage : Graphic
{
    [Authored] public Sprite? Sprite { get; set; }

    /// <summary>The lower left corner of the window, in picture sizes, y up.</summary>
    [Authored] public Vector2 UvOffset { get; set; }

    /// <summary>The size of the window, in picture sizes.</summary>
    [Authored] public Vector2 UvSize { get; set; } = Vector2.One;

    public override Vector2 PreferredSize => Sprite?.Size ?? Vector2.Zero;

    protected internal override void Draw(Painter painter)
    {
        if (Sprite is null) return;
        var uv = SKRect.Create(UvOffset.X, 1 - UvOffset.Y - UvSize.Y, UvSize.X, UvSize.Y);
        painter.Texture(Sprite, Area, uv, Color);
    }
}
