using System.Numerics;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Widgets;

/// <summary>Shows a picture. Without one it draws nothing, but can still take touches.</summary>
[TemplateKey("image", nameof(Sprite))]
public class Image : Graphic
{
    private Sprite? sprite;

    [Authored] public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            sprite = value;
            if (IsAttached) PreferredSizeChanged();
        }
    }

    /// <summary>How the picture is filled, greyed, outlined and so on.</summary>
    [Authored] public SpriteLook Look { get; set; }

    /// <summary>Fits the picture into the rectangle with its own proportions.</summary>
    [Authored] public bool KeepAspect { get; set; }

    /// <summary>Takes fingers only within the oval that fills its rectangle.</summary>
    [Authored] public bool Round { get; set; }

    /// <summary>The shown part of a filled picture, 0 to 1.</summary>
    public float Fill
    {
        get => Look.FillAmount;
        set => Look = Look with { FillAmount = value };
    }

    public override Vector2 PreferredSize => sprite?.Size ?? Vector2.Zero;

    public void SetNativeSize()
    {
        if (sprite is not null) Rect.Size = sprite.Size;
    }

    /// <summary>Shows a picture in its own proportions, with its longer side as long as given.</summary>
    public void Fit(Sprite picture, float side)
    {
        Sprite = picture;
        Rect.Size = picture.Size * (side / Math.Max(picture.Size.X, picture.Size.Y));
    }

    protected internal override bool Catches(Vector2 worldPoint)
    {
        if (!Round) return true;
        var middle = (Rect.LocalMin + Rect.LocalMax) / 2;
        return ((Rect.ToLocal(worldPoint) - middle) / (Rect.Size / 2)).LengthSquared() <= 1;
    }

    protected internal override bool Shows(Vector2 worldPoint)
    {
        if (sprite is null || Color.A <= 0 || !Rect.Contains(worldPoint)) return false;
        var part = (Rect.ToLocal(worldPoint) - Rect.LocalMin) / Rect.Size;
        if (Facing.X < 0) part.X = 1 - part.X;
        if (Facing.Y < 0) part.Y = 1 - part.Y;
        var place = new Vector2(sprite.Place.Left + (part.X * sprite.Size.X), sprite.Place.Bottom - (part.Y * sprite.Size.Y));
        return Glimpse.Shows(place, 1, canvas => canvas.DrawPicture(sprite.Part.Picture));
    }

    protected internal override void Draw(Painter painter)
    {
        if (sprite is null) return;
        var area = Area;
        if (KeepAspect)
        {
            var scale = Math.Min(area.Width / sprite.Size.X, area.Height / sprite.Size.Y);
            var (width, height) = (sprite.Size.X * scale, sprite.Size.Y * scale);
            area = SkiaSharp.SKRect.Create(area.MidX - (width / 2), area.MidY - (height / 2), width, height);
        }

        painter.Draw(sprite, area, Color, Look);
    }
}
