namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>The areas that an object of the scene takes up on the floor.</summary>
public abstract partial class PathFinder
{
    /// <summary>How far an arrival area reaches past the stand point.</summary>
    private const float SCENETRIGGER_OFFSET_OUT = 20;

    /// <summary>How far it reaches at most to each side of the approach.</summary>
    private const float SCENETRIGGER_OFFSET_MAX = 60;

    /// <summary>Half the arrival area of an object that is approached from anywhere.</summary>
    private static readonly Vector2 SCENETRIGGER_OFFSET = new(50, 50);

    /// <summary>Where a walk ends at the object: from the object's edge to just past the stand point.</summary>
    /// <param name="position">The object's place in the scene.</param>
    /// <param name="size">The object's size in the scene, its scale included.</param>
    /// <param name="standOffset">From the object to the stand point.</param>
    /// <param name="facing">Where the detective looks from the stand point.</param>
    public static Quad ArrivalArea(Vector2 position, Vector2 size, Vector2 standOffset, SceneTargetDir facing)
    {
        var (x, y) = (position.X + standOffset.X, position.Y + standOffset.Y);
        var half = Vector2.Abs(size) / 2;
        var gap = Vector2.Abs(standOffset) - half;
        var side = Vector2.Min(half, new Vector2(SCENETRIGGER_OFFSET_MAX));
        return facing switch
        {
            SceneTargetDir.Left => new(x - gap.X, y - side.Y, x + SCENETRIGGER_OFFSET_OUT, y + side.Y),
            SceneTargetDir.Right => new(x - SCENETRIGGER_OFFSET_OUT, y - side.Y, x + gap.X, y + side.Y),
            SceneTargetDir.Up => new(x - side.X, y - SCENETRIGGER_OFFSET_OUT, x + side.X, y + gap.Y),
            SceneTargetDir.Down => new(x - side.X, y - gap.Y, x + side.X, y + SCENETRIGGER_OFFSET_OUT),
            _ => Quad.Around(new Vector2(x, y), SCENETRIGGER_OFFSET),
        };
    }

    /// <summary>The floor that a road block closes. It turns with its object, and its size grows with it.</summary>
    /// <param name="rotation">The object's own rotation in degrees.</param>
    public static Quad RoadBlockArea(Vector2 position, float rotation, Vector2 scale, Vector2 offset, Vector2 size)
    {
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(rotation));
        // Both diagonals count: at 45 degrees one of them alone would have no width.
        var extent = Vector2.Max(
            Vector2.Abs(Vector2.Transform(size, turn)),
            Vector2.Abs(Vector2.Transform(size with { Y = -size.Y }, turn)));
        return Quad.Around(position + Vector2.Transform(offset, turn), extent * Vector2.Abs(scale) / 2);
    }
}
