/*
 * Tests two containers: a heap that hands out cells by lowest FValue, and a quad tree that finds
 * items by area or point.
 */
using System.Numerics;
using BrassKey.Game.Case.Engine.Paths;

namespace BrassKey.Game.Tests.Case.Engine.Paths;

public class ContainerTests
{
    [Fact]
    public void The_heap_gives_the_lowest_first_also_when_an_item_became_lower()
    {
        var dice = new Random(3);
        var heap = new FTBinaryHeap<Grid>(0);
        var cells = Enumerable.Range(0, 120).Select(id => new Grid(id, id, 0, default) { FValue = dice.Next(50, 100) }).ToList();
        cells.ForEach(heap.Enqueue);
        foreach (var cell in cells.Where(cell => cell.ID % 3 == 0))
        {
            // The value only sinks, by 0 to 49 from at least 50, and it has to change before
            // TryUpAdjust, which moves the cell up to its new place.
            cell.FValue -= dice.Next(50);
            heap.TryUpAdjust(cell);
        }
        // Values are compared rather than cells, so cells with equal values may come in either
        // order.
        Assert.Equal(cells.Select(cell => cell.FValue).Order(), cells.Select(_ => heap.Dequeue().FValue));
        Assert.Throws<InvalidOperationException>(heap.Dequeue);
    }

    [Theory]
    [InlineData(0, "low high across")]
    [InlineData(3, "low across high")] // the quarters come after what lies across them
    public void The_tree_finds_by_area_and_point(int depthLimit, string all)
    {
        var tree = new QuadTree<string>(1, depthLimit, new Quad(0, 0, 100, 100));
        tree.Insert("low", new Quad(0, 0, 20, 20));
        tree.Insert("high", new Quad(60, 60, 80, 80));
        tree.Insert("across", new Quad(20, 20, 60, 60));

        // A search empties the list it is given, or "stale" would show up in the result.
        var found = new List<string> { "stale" };
        Assert.True(tree.SearchArea(new Quad(0, 0, 100, 100), found));
        Assert.Equal(all, string.Join(" ", found));
        Assert.True(tree.SearchPoint(new Vector2(60, 60), found));
        Assert.Equal(["across", "high"], found.Order());
        // This area touches "high" along x = 80, which is no overlap, while the point 60,60 above
        // lies on a corner of two items and finds both.
        Assert.False(tree.SearchArea(new Quad(80, 0, 100, 100), found));
        Assert.Null(tree.SearchPoint(new Vector2(81, 81)));
    }
}
