/*
 * Keeps a value with its first rectangle, which searches test.
 */
namespace BrassKey.Game.Case.Engine.Paths;

public sealed partial class QuadTree<T>
{
    private sealed record Leaf(T Value, Quad Quad);
}
