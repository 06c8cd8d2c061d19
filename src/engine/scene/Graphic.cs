using System.Numerics;
using BrassKey.Engine.Drawing;

namespace BrassKey.Engine.Scene;

/// <summary>What an object shows. Colour with alpha 0 draws nothing but still takes touches.</summary>
public abstract class Graphic : Component
{
    [Authored] public Rgba Color { get; set; } = Rgba.White;

    /// <summary>Whether the graphic catches fingers.</summary>
    [Authored] public bool Touch { get; set; }

    /// <summary>Whether fingers also reach it through what its untouchable pictures show beyond its rectangle.</summary>
    public bool CatchesWhereSeen { get; set; }

    /// <summary>-1 mirrors an axis of what is drawn, in place. The object's children keep their side.</summary>
    public Vector2 Facing { get; set; } = Vector2.One;

    /// <summary>The size the content asks for; zero where it has no wish.</summary>
    public virtual Vector2 PreferredSize => Vector2.Zero;

    /// <summary>Draws into the object's own space, y down, the pivot as origin.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>Whether a finger inside the rectangle is caught, or falls through to what lies below.</summary>
    protected internal virtual bool Catches(Vector2 worldPoint) => true;

    /// <summary>Whether it shows something solid at a point.</summary>
    protected internal virtual bool Shows(Vector2 worldPoint) => false;

    /// <summary>The object's rectangle as drawing wants it.</summary>
    protected SkiaSharp.SKRect Area
    {
        get
        {
            var size = Rect.Size;
            var left = -Rect.Pivot.X * size.X;
            var top = (Rect.Pivot.Y - 1) * size.Y;
            return new SkiaSharp.SKRect(left, top, left + size.X, top + size.Y);
        }
    }

    /// <summary>Tells the layouts above that the wished size may have changed.</summary>
    protected void PreferredSizeChanged() => Object.ContentChanged();
}
