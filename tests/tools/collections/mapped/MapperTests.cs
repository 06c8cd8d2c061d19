/*
 * Checks the mapper views, which show a source list through a function and keep no copy of the
 * elements. Removing through a view works by itself, while adding and replacing need a reverse
 * function that turns a shown value back into a source value. The tests change either the view or
 * the shared list of 1, 2 and 3 and then compare the other side.
 */
using System.Collections;
using BrassKey.Tools.Collections.Mapped;

namespace BrassKey.Tools.Tests.Collections.Mapped;

public class MapperTests
{
    private const string NotSupported =
        "Adding or replacing items in the mapped collection is not supported unless a reverse mapping is provided.";

    private readonly List<int> source = [1, 2, 3];

    [Fact]
    public void A_view_shows_the_source_as_it_is_now()
    {
        var view = new EnumerableMapper<int, int>(source, x => 10 * x);
        Assert.Equal([10, 20, 30], view);
        source.Add(4);
        Assert.Equal([10, 20, 30, 40], view);
        view.Mapping = x => x + 1;
        Assert.Equal([2, 3, 4, 5], view);
        Assert.Throws<NotSupportedException>(((IEnumerable)view).GetEnumerator().Reset);
        // The setter's exception names no parameter, unlike those of the constructors below.
        Assert.Null(Assert.Throws<ArgumentNullException>(() => view.Mapping = null!).ParamName);
        // Both arguments are null, so this also shows that the source is checked first.
        Assert.Throws<ArgumentNullException>("source", () => new EnumerableMapper<int, int>(null!, null!));
        Assert.Throws<ArgumentNullException>("mapping", () => new ListMapper<int, int>(source, null!));
    }

    [Fact]
    public void Without_a_reverse_mapping_elements_can_only_leave()
    {
        var list = new ListMapper<int, int>(source, x => 10 * x);
        var collection = new CollectionMapper<int, int>(source, x => 10 * x);
        foreach (var change in new Action[] { () => list.Add(50), () => list.Insert(0, 50), () => list[0] = 50, () => collection.Add(50) })
            Assert.Equal(NotSupported, Assert.Throws<NotSupportedException>(change).Message);
        // Read-only here means that nothing can be added or replaced; elements can still be
        // removed, as the next steps show.
        Assert.True(list.IsReadOnly && collection.IsReadOnly);
        // Elements are compared as shown: 30 is found, while 3 exists only in the source.
        Assert.True(list.Contains(30) && collection.Contains(30));
        Assert.False(list.Contains(3) || collection.Contains(3));

        // No reverse function is needed, since 20 is found by mapping the elements: 2 leaves the
        // source.
        Assert.True(collection.Remove(20));
        Assert.False(collection.Remove(99) || list.Remove(99));
        Assert.Equal([1, 3], source);
        list.RemoveAt(0);
        Assert.Equal([3], source);
        list.Clear();
        Assert.Empty(source);
    }

    [Fact]
    public void With_a_reverse_mapping_changes_reach_the_source()
    {
        var view = new ListMapper<int, int>(source, x => 10 * x, x => x / 10);
        view.Add(50);
        view.Insert(0, 70);
        view[1] = 80;
        // Adding appends 5, inserting puts 7 in front, and the setter then replaces the 1, now at
        // index 1, with 8.
        Assert.Equal([7, 8, 2, 3, 5], source);
        Assert.True(view.Contains(50) && !view.IsReadOnly);
        Assert.Equal(2, view.IndexOf(20));
        Assert.True(view.Remove(20));
        Assert.Equal([70, 80, 30, 50], view);
        Assert.Throws<ArgumentNullException>(() => view.ReverseMapping = null!);
    }

    [Fact]
    public void Copying_needs_enough_room()
    {
        var view = new CollectionMapper<int, int>(source, x => 10 * x);
        var target = new int[3];
        // The index is invalid too, so null is reported first.
        Assert.StartsWith("Array is null.", Assert.Throws<ArgumentNullException>("array", () => view.CopyTo(null!, -1)).Message);
        Assert.StartsWith("ArrayIndex is less than 0.", Assert.Throws<ArgumentOutOfRangeException>("arrayIndex", () => view.CopyTo(target, -1)).Message);
        // Three elements from index 1 on would need a fourth place.
        Assert.Throws<ArgumentException>(() => view.CopyTo(target, 1));
        view.CopyTo(target, 0);
        Assert.Equal([10, 20, 30], target);
    }
}
