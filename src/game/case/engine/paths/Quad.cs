namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>An upright rectangle in scene units.</summary>
public readonly record struct Quad(float MinX, float MinY, float MaxX, float MaxY)
{
    public static Quad Around(Vector2 centre, Vector2 halfExtents) =>
        new(centre.X - halfExtents.X, centre.Y - halfExtents.Y, centre.X + halfExtents.X, centre.Y + halfExtents.Y);

    /// <summary>Whether the two share some area; touching edges are not enough.</summary>
    public bool Intersects(Quad other) =>
        MinX < other.MaxX && MinY < other.MaxY && MaxX > other.MinX && MaxY > other.MinY;

    public bool Contains(Quad other) =>
        MinX <= other.MinX && MinY <= other.MinY && MaxX >= other.MaxX && MaxY >= other.MaxY;

    public bool Contains(float x, float y) => MinX <= x && x <= MaxX && MinY <= y && y <= MaxY;
}
