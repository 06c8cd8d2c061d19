/*
 * Tests the floor that ways are searched on: which cell a point falls in, what a road block
 * closes, and where to go from a blocked cell. Two tests use the finder laid out in the
 * constructor, which xUnit runs anew for each case, while FindNearest gets floors from DrawnFloor.
 * The area tests call static methods of PathFinder and need no floor.
 */
using System.Numerics;
using BrassKey.Game.Case.Engine.Paths;
using BrassKey.Game.Frame.Shared;

namespace BrassKey.Game.Tests.Case.Engine.Paths;

public class PathFinderTests
{
    private readonly JPSRoot finder = new();

    /// <summary>
    /// This area makes 33 by 31 cells of size 30 with cell 16,15 centred on the origin, so cell 0,0
    /// reaches from -495,-465 to -465,-435.
    /// </summary>
    public PathFinderTests() => finder.CreatGrid(new Quad(-491, -463, 491, 463));

    [Theory]
    [InlineData(-480, -450, "0,0")]
    [InlineData(480, 450, "32,30")]
    [InlineData(-465, -435, "0,0")] // the corner of four cells
    [InlineData(0, 466, "")]
    public void Cells_cover_the_scene(float x, float y, string cell) =>
        Assert.Equal(cell, DrawnFloor.Name(finder.quadTree.SearchPoint(new Vector2(x, y))));

    [Fact]
    public void A_road_block_closes_only_what_it_reaches_into_until_the_floor_is_cleared()
    {
        // Cell 16,15 spans -15 to 15. The block touches its left neighbour along an edge, which
        // closes nothing, and reaches one unit into the right one, which closes it.
        finder.BlockFloor(new Quad(-15, -15, 16, 15));
        Assert.Equal(["16,15", "17,15"], Inside().Where(cell => !cell.walkable).Select(DrawnFloor.Name));

        finder.ClearFloor();
        Assert.All(Inside(), cell => Assert.True(cell.walkable));
        // The outermost ring stays closed even after clearing, which is why Inside leaves it out.
        Assert.False(finder._Grids[0, 5].walkable);
    }

    [Theory]
    [InlineData("...../.###./.#X#./.###./.....", 2.3)]
    [InlineData("...../.#S#./.#E#./...../.....", 2.0)]
    [InlineData("......../S######E/........", 1.0)] // not through the wall to where she wants to go
    [InlineData("#S#/###/#E#", null)]
    public void Leaves_a_blocked_cell_for_a_free_one_close_by_every_time(string floor, double? distance)
    {
        var drawn = DrawnFloor.Read(floor);
        var (from, target) = (drawn.startNode!, drawn.endNode!);
        // The drawing leaves S, E and X walkable, so they are closed here. With X ringed by eight
        // blocked cells, the closest free ones lie 2 or 2.24 cells away, within the limit of 2.3.
        from.Obstacle = target.Obstacle = ObstacleType.Obstacle;

        var first = drawn.FindNearest(from, target);
        Assert.Equal(distance != null, first is { walkable: true });
        if (first != null) Assert.InRange(Vector2.Distance(first.position, from.position) / Grid.Size, 1, distance!.Value);

        // A search from elsewhere in between must not sway the answer: the same cell comes back.
        drawn.FindNearest(target, target);
        Assert.Same(first, drawn.FindNearest(from, target));
    }

    /// <summary>
    /// Facing Left, the area starts at the object's edge, x = 200 / 2 = 100, and ends 20 past the
    /// stand point, at 150 + 20 = 170.
    /// </summary>
    [Theory]
    [InlineData(SceneTargetDir.None, 0, 0, -50, -50, 50, 50)]
    [InlineData(SceneTargetDir.Left, 150, 0, 100, -40, 170, 40)]
    [InlineData(SceneTargetDir.Right, -150, 0, -170, -40, -100, 40)]
    [InlineData(SceneTargetDir.Up, 0, -90, -60, -110, 60, -40)]
    [InlineData(SceneTargetDir.Down, 0, 90, -60, 40, 60, 110)]
    public void An_arrival_area_reaches_from_the_object_past_the_stand_point(
        SceneTargetDir facing, float standX, float standY, float minX, float minY, float maxX, float maxY) =>
        Assert.Equal(
            new Quad(minX, minY, maxX, maxY),
            PathFinder.ArrivalArea(Vector2.Zero, new Vector2(200, 80), new Vector2(standX, standY), facing));

    /// <summary>
    /// The size is turned first and its bounding box scaled afterwards, by absolute values. At 90
    /// degrees 40 by 20 becomes 20 by 40, and the scale 2, -1 makes that 40 by 40, so both halves
    /// are 20. The offset is turned but not scaled: 10, 0 becomes 0, 10.
    /// </summary>
    [Theory]
    [InlineData(0, 110, 60, 40, 10)]
    [InlineData(90, 100, 70, 20, 20)]
    [InlineData(45, 107.07, 67.07, 42.43, 21.21)] // a slanted block still closes the floor
    public void A_road_block_turns_with_its_object(float rotation, double x, double y, double halfWidth, double halfHeight)
    {
        var area = PathFinder.RoadBlockArea(
            new Vector2(100, 60), rotation, scale: new Vector2(2, -1), offset: new Vector2(10, 0), size: new Vector2(40, 20));
        Assert.Equal(x, (area.MinX + area.MaxX) / 2, 0.01);
        Assert.Equal(y, (area.MinY + area.MaxY) / 2, 0.01);
        Assert.Equal(halfWidth, (area.MaxX - area.MinX) / 2, 0.01);
        Assert.Equal(halfHeight, (area.MaxY - area.MinY) / 2, 0.01);
    }

    private IEnumerable<Grid> Inside() => finder._Grids.Cast<Grid>()
        .Where(cell => cell.GetX > 0 && cell.GetY > 0 && cell.GetX < finder.width - 1 && cell.GetY < finder.height - 1);
}
