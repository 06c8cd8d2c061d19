/*
 * Checks the plain collections of balls and boxes: how entries are matched, and which ones a
 * search by radius or by box returns. Entries are looked up by item together with their exact
 * place and extent, so a move has to name the old values first. The search examples are chosen so
 * that shapes just touch, which counts as a hit.
 */
using System.Numerics;
using BrassKey.Tools.Collections.Spatial;
using BrassKey.Tools.Math;

namespace BrassKey.Tools.Tests.Collections.Spatial;

/// <summary>The collections of balls and boxes, and how exactly the plain ones compare.</summary>
public class ExtendedCollectionTests
{
    /// <summary>
    /// Far enough from zero to be a different position when compared exactly, but close enough to
    /// be the same for balls and boxes.
    /// </summary>
    private static readonly Vector3 Nearby = new(1e-6f, 0, 0);

    [Fact]
    public void Only_points_are_compared_exactly()
    {
        Assert.Equal(2, new Simple3DCollection<int>(8, false) { { 1, Vector3.Zero }, { 1, Nearby } }.Count);
        // The second ball differs slightly in both position and radius and still counts as a
        // duplicate, so it is not added.
        Assert.Single(new Simple3DSphereCollection<int> { { 1, Vector3.Zero, 1 }, { 1, Nearby, 1.0000001f } });
        Assert.Single(new Simple3DBoundsCollection<int> { { 1, new(default, Vector3.One) }, { 1, new(Nearby, Vector3.One) } });
        Assert.Throws<ArgumentOutOfRangeException>(() => new Simple3DCollection<int>(-1, true));
    }

    [Fact]
    public void What_reaches_everywhere_can_be_taken_out_again()
    {
        // Infinity minus infinity is NaN, so a comparison by difference alone would never find
        // such an entry again.
        const float endless = float.PositiveInfinity;
        Assert.True(new Simple3DSphereCollection<int> { { 1, default, endless } }.Remove(1, default, endless));
        var column = new Box(default, new(1, endless, 1));
        Assert.True(new Simple3DBoundsCollection<int> { { 1, column } }.Remove(1, column));
    }

    [Fact]
    public void Balls_are_found_where_they_reach()
    {
        var balls = new Simple3DSphereCollection<string> { { "near", Vector3.Zero, 1 }, { "far", new(9, 0, 0), 2 } };
        // The distance 3 equals the radii 1 + 2, so the balls touch. The far ball is 6 away but
        // reaches only 2 + 2.
        Assert.Equal(["near"], balls.FindInRadius(new(3, 0, 0), 2));
        Assert.Equal(["near", "far"], balls.FindInRadius(new(4, 0, 0), 3));
        // The far ball begins at 9 - 2 = 7, just on the face of the box, while the near one ends
        // at 1, short of 1.1.
        Assert.Equal(["far"], balls.FindInBounds(Box.FromCorners(new(1.1f, -1, -1), new(7, 1, 1))));
        Assert.Equal(["near"], balls.FindInBounds(Box.FromCorners(new(1, 0, 0), new(2, 1, 1))));
        Assert.True(balls.MoveAndResizeItem("far", new(9, 0, 0), 2, new(20, 0, 0), 1));
        Assert.False(balls.Remove("far", new(9, 0, 0), 2));
        Assert.True(balls.Remove("near", Vector3.Zero, 1));
        Assert.True(balls.Contains("far", new(20, 0, 0), 1));
        balls.Clear();
        Assert.Empty(balls.FindInRadius(Vector3.Zero, 99));
    }

    [Fact]
    public void Boxes_are_found_where_they_reach()
    {
        var first = Box.FromCorners(Vector3.Zero, Vector3.One);
        var second = Box.FromCorners(new(5, 0, 0), new(6, 1, 1));
        var boxes = new Simple3DBoundsCollection<string> { { "first", first }, { "second", second } };
        Assert.Equal(["first"], boxes.FindInRadius(Vector3.One, 0));
        // The centre is 2 away from the face at x = 1 and from the face at x = 5, so both boxes
        // are just reached.
        Assert.Equal(["first", "second"], boxes.FindInRadius(new(3, 0.5f, 0.5f), 2));
        Assert.Equal(["second"], boxes.FindInBounds(Box.FromCorners(new(2, 0, 0), new(5, 1, 1))));
        // Two different items may share a box. The repeated move fails because the item is no
        // longer at its old box.
        Assert.True(boxes.MoveItem("second", second, first));
        Assert.False(boxes.MoveItem("second", second, first));
        Assert.True(boxes.Remove("first", first));
        Assert.Equal(["second"], boxes.FindInBounds(first));
    }
}
