using System.Numerics;
using BrassKey.Engine.Drawing;

namespace BrassKey.Engine.Templates;

/// <summary>Where an object's middle lies in the drawing that the template is named like.</summary>
internal sealed record DrawingSpace(Drawing.Drawing Drawing, Vector2 Centre)
{
    public static DrawingSpace? Of(Drawing.Drawing? drawing) => drawing is null ? null : new DrawingSpace(drawing, new Vector2(drawing.Size.Width, drawing.Size.Height) / 2);

    /// <summary>How far a picture's middle lies from the object's, y up; null for pictures of other drawings.</summary>
    public Vector2? Offset(Sprite sprite)
    {
        if (sprite.Part.Drawing != Drawing) return null;
        return new Vector2(sprite.Place.MidX - Centre.X, Centre.Y - sprite.Place.MidY);
    }

    public DrawingSpace Inside(Vector2 centre) => this with { Centre = Centre + new Vector2(centre.X, -centre.Y) };
}
