/*
 * Follows the shape of a tree whose root grows and shrinks with its contents. The tests read root
 * size, depth and cell count after each change, so they depend on the growth factor and on the
 * entry counts at which cells are divided and joined. Later tests cover merging of near twins and
 * input that must be refused without altering the tree.
 */
using System.Numerics;
using BrassKey.Tools.Collections.Spatial;

namespace BrassKey.Tools.Tests.Collections.Spatial;

public class Spatial3DTreeTests
{
    /// <summary>
    /// The root spans -1.5 up to but not including 1.5, so 1.5 itself needs the next size. Each
    /// growth multiplies by five: 3, 15, 75, 375, and 75 reaches just 37.5, too little for 100.
    /// </summary>
    [Theory]
    [InlineData(-1.5f, 3)]
    [InlineData(1.5f, 15)]
    [InlineData(100, 375)]
    public void The_tree_grows_until_a_point_fits(float x, float size)
    {
        var tree = new Spatial3DTree<int>(false) { { 0, new Vector3(x, 0, 0) } };
        Assert.Equal(new Vector3(size), tree.Root.Size);
        // An empty root is enlarged without adding levels above it.
        Assert.Equal(1, tree.Depth);
        tree.Remove(0, new Vector3(x, 0, 0));
        Assert.Equal(new Vector3(3), tree.Root.Size);
    }

    [Fact]
    public void Full_cells_are_divided_and_empty_ones_joined()
    {
        var tree = new Spatial3DTree<int>(false);
        var places = Enumerable.Range(0, 64).Select(i => new Vector3(i / 64f, 0, 0)).ToArray();
        tree.AddRange(Enumerable.Range(0, 63).ToArray(), places[..63]);
        Assert.Equal(1, tree.TotalCellCount);
        // The 64th entry is the one that divides the cell.
        tree.Add(63, places[63]);
        Assert.Equal(2, tree.Depth);
        // Reaching 900 takes the sizes 15, 75, 375 and 1875, which puts four levels on top of the
        // two.
        tree.Add(64, new Vector3(900, 0, 0));
        Assert.Equal(6, tree.Depth);
        Assert.True(tree.MoveItem(64, new Vector3(900, 0, 0), places[0]));
        Assert.Equal((new Vector3(3), 2), (tree.Root.Size, tree.Depth));
        // Of 65 entries 32 remain, and the cells are still divided. They join at 31, well below
        // the 64 that divided them.
        for (var i = 0; i < 33; i++) Assert.True(tree.Remove(i, places[i]));
        Assert.Equal((32, 2), (tree.Count, tree.Depth));
        Assert.True(tree.Remove(33, places[33]));
        Assert.Equal((31, 31, 1), (tree.Count, tree.Root.Items.Count, tree.TotalCellCount));
        tree.Clear();
        Assert.Empty(tree);
    }

    [Fact]
    public void An_item_moved_next_to_itself_joins_its_twin()
    {
        // The two positions are just far enough apart to count as different. The move ends 6e-6
        // from the other entry, which is close enough to merge.
        var tree = new Spatial3DTree<int>(false) { { 1, Vector3.Zero }, { 1, new Vector3(1.2e-5f, 0, 0) } };
        Assert.Equal(2, tree.Count);
        Assert.True(tree.MoveItem(1, Vector3.Zero, new Vector3(6e-6f, 0, 0)));
        Assert.Single(tree);
    }

    [Fact]
    public void Unreachable_positions_and_uneven_lists_are_refused()
    {
        var tree = new Spatial3DTree<int>(false) { { 1, Vector3.Zero } };
        // 3e38 is finite, but a root reaching that far both ways would be 6e38 wide, more than a
        // float can hold.
        Assert.All([float.NaN, float.NegativeInfinity, 3e38f], x =>
        {
            var nowhere = new Vector3(0, x, 0);
            Assert.Throws<ArgumentOutOfRangeException>("position", () => tree.Add(2, nowhere));
            Assert.Throws<ArgumentOutOfRangeException>("to", () => tree.MoveItem(1, Vector3.Zero, nowhere));
            // The first pair is valid but must not be added either. The count of 2 at the end
            // confirms it.
            Assert.Throws<ArgumentOutOfRangeException>("positions", () => tree.AddRange([2, 3], [Vector3.One, nowhere]));
            Assert.False(tree.Contains(1, nowhere) || tree.Remove(1, nowhere));
        });
        tree.Add(2, new Vector3(1e37f));
        Assert.True(tree.Contains(2, new Vector3(1e37f)));
        Assert.Equal(2, tree.Count);

        Assert.Throws<ArgumentNullException>("items", () => tree.AddRange(null!, null!));
        Assert.Throws<ArgumentNullException>("positions", () => tree.AddRange([], null!));
        var error = Assert.Throws<ArgumentException>(() => tree.AddRange([1], []));
        Assert.Equal("The amount of items doesn't match the amount of positions.", error.Message);
        Assert.All(
            [Vector3.Zero, new(1, -1, 1), new(float.NaN)],
            size => Assert.Throws<ArgumentOutOfRangeException>("size", () => new Spatial3DTree<int>(size, Vector3.Zero, false)));
    }
}
