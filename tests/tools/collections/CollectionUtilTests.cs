/*
 * Checks the list helpers of CollectionUtil on small inputs: searching, making, mapping,
 * extracting and shuffling. Shuffling takes its dice from the running game, so the class belongs
 * to the collection whose tests don't run beside each other.
 */
using BrassKey.Engine.Run;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Tests.Collections;

[Collection(RunningGame.Collection)]
public class CollectionUtilTests
{
    /// <summary>
    /// In [1, 3, 3, 5] the value 3 gives index 2, the later of the equal items, and 4 gives the
    /// same. -1 means that every item is greater or that there are none.
    /// </summary>
    [Theory]
    [InlineData(0, -1)]
    [InlineData(1, 0)]
    [InlineData(3, 2)]
    [InlineData(4, 2)]
    [InlineData(9, 3)]
    public void A_location_is_the_last_item_that_is_not_greater(int value, int expected)
    {
        int[] items = [1, 3, 3, 5];
        Assert.Equal(expected, CollectionUtil.BinarySearchLocation(items, value));
        // The sought value may be of another type; the comparison gets the item first.
        Assert.Equal(expected, CollectionUtil.BinarySearchLocation(items, value.ToString(), (item, text) => item - int.Parse(text)));
        Assert.Equal(-1, CollectionUtil.BinarySearchLocation([], value));
    }

    [Fact]
    public void Lists_are_made_mapped_and_taken_apart()
    {
        // The throwing function proves that nothing is computed for length 0. Otherwise the start
        // value comes first and the function makes each next item from the one before.
        Assert.Empty(CollectionUtil.CreateArray<int>(0, 1, _ => throw new InvalidOperationException()));
        Assert.Equal([1, 2, 4], CollectionUtil.CreateArray(3, 1, v => v * 2));
        Assert.StartsWith("Length must be non-negative.", Assert.Throws<ArgumentOutOfRangeException>("length", () => CollectionUtil.CreateList(-1, 1, v => v)).Message);

        var list = CollectionUtil.CreateList(5, 1, v => v + 1);
        Assert.Equal([2, 4], CollectionUtil.Filter(list, v => v % 2 == 0));
        Assert.Equal(["1", "2", "3", "4", "5"], CollectionUtil.Map(list, v => v.ToString()));
        // ForAll writes back into the list: 1 * 0, 2 * 1, 3 * 2 and so on.
        CollectionUtil.ForAll(list, (v, i) => v * i);
        Assert.Equal([0, 2, 6, 12, 20], list);

        // Typed as the interface, the list's struct enumerator is boxed once, so ToArray goes on
        // from where MoveNext left it.
        using (IEnumerator<int> cursor = list.GetEnumerator())
        {
            cursor.MoveNext();
            Assert.Equal([2, 6, 12, 20], CollectionUtil.ToArray(cursor));
        }

        Assert.Equal(0, CollectionUtil.ExtractFirst(list));
        Assert.Equal(20, CollectionUtil.ExtractLast(list));
        Assert.Equal([2, 6, 12], list);
        list.Clear();
        Assert.False(CollectionUtil.TryExtractLast(list, out var none));
        Assert.Equal(0, none);
        Assert.Throws<InvalidOperationException>(() => CollectionUtil.ExtractFirst(list));
        Assert.Equal("Can't extract the last element of an empty list.", Assert.Throws<InvalidOperationException>(() => CollectionUtil.ExtractLast(list)).Message);
    }

    [Fact]
    public void A_game_shuffles_with_its_own_dice()
    {
        var orders = new List<int[]>();
        for (var game = 0; game < 2; game++)
        {
            // Both runs begin with equal dice and must give the same order; each ends before the
            // next begins.
            using var run = GameRun.Begin(dice: new Dice(7));
            int[] items = [.. Enumerable.Range(0, 50)];
            CollectionUtil.Shuffle(items);
            orders.Add(items);
        }

        Assert.Equal(orders[0], orders[1]);
        Assert.NotEqual(Enumerable.Range(0, 50), orders[0]);
        Assert.Equal(Enumerable.Range(0, 50), orders[0].Order());
    }
}
