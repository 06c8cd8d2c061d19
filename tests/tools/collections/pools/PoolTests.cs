/*
 * Pins down which instance a pool hands out next, and what happens to items once a size or
 * capacity limit is reached. The tests put items into a pool, take them out and compare by
 * reference. The nested item type records reuse and disposal, so a test can read from the item
 * what the pool did to it.
 */
using BrassKey.Tools.Collections.Pools;

namespace BrassKey.Tools.Tests.Collections.Pools;

public class PoolTests
{
    [Fact]
    public void The_last_item_back_is_the_first_one_out()
    {
        var pool = new Pool<Item>();
        var items = Enumerable.Range(0, 3).Select(_ => pool.Get()).ToArray();
        Assert.All(items, item => Assert.Equal(0, item.Reused));
        foreach (var item in items) pool.Put(item);
        foreach (var item in items.Reverse())
        {
            Assert.Same(item, pool.Get());
            Assert.Equal(1, item.Reused);
        }

        // The three items are all out again, so the pool is empty and has to make a new one.
        Assert.DoesNotContain(pool.Get(), items);
        Assert.Throws<ArgumentNullException>("item", () => pool.Put(null!));
        Assert.Throws<ArgumentNullException>("constructor", () => new SpecializedPool<Item>(null!));
    }

    [Fact]
    public void What_finds_no_room_is_disposed()
    {
        var pool = new SpecializedPool<Item>(() => new Item());
        // One more than the default limit of 128, so the last item put back finds no room. It is
        // disposed without having been reused.
        var items = Enumerable.Range(0, 129).Select(_ => new Item()).ToArray();
        foreach (var item in items) pool.Put(item);
        Assert.Same(items[128], Assert.Single(items, item => item.IsDisposed));
        Assert.Equal(0, items[128].Reused);

        // Lowering the limit disposes the surplus at once and keeps the items that were put in
        // first.
        pool.MaxSize = 3;
        Assert.Equal(items[..3], items.Where(item => !item.IsDisposed));
        pool.MaxSize = -5;
        Assert.Equal(1, pool.MaxSize);
        Assert.Same(items[0], pool.Get());
    }

    [Fact]
    public void A_list_pool_gives_the_smallest_list_that_fits()
    {
        var pool = new ListPool<int>();
        // Each list holds an element, so finding them empty later proves that Put clears them.
        var lists = new[] { 4, 16, 12, 12 }.Select(capacity => new List<int>(capacity) { 1 }).ToArray();
        foreach (var list in lists) pool.Put(list);
        Assert.All(lists, Assert.Empty);
        Assert.DoesNotContain(pool.Get(100), lists, ReferenceEqualityComparer.Instance);
        // Of 4, 16, 12 and 12, the smallest capacity of at least 10 is 12, and of equal lists the
        // one put in first goes out first. The calls without a capacity then take 4 and 16.
        Assert.Same(lists[2], pool.Get(10));
        Assert.Same(lists[3], pool.Get(10));
        Assert.Same(lists[0], pool.Get());
        Assert.Same(lists[1], pool.Get());
        Assert.Equal(0, pool.Get().Capacity);
        Assert.Throws<ArgumentNullException>("item", () => pool.Put(null!));
    }

    [Fact]
    public void A_list_pool_keeps_within_its_limits()
    {
        var pool = new ListPool<int>();
        var lists = new[] { 10_000, 20, 300 }.Select(capacity => new List<int>(capacity) { 1 }).ToArray();
        foreach (var list in lists) pool.Put(list);
        Assert.Equal(4096, lists[0].Capacity);
        // Lists already held are trimmed too: 4096 and 300 become 100, while 20 stays.
        pool.MaxListCapacity = 100;
        Assert.Equal([100, 20, 100], lists.Select(list => list.Capacity));

        // The list of capacity 20 is the one dropped, so the smallest list left is the first of
        // the two with 100.
        pool.MaxSize = 2;
        Assert.Same(lists[0], pool.Get());
        pool.MaxSize = 0;
        pool.Put(lists[1]);
        lists[0].Add(1);
        // The pool is full with one list, yet Put still clears the list it does not keep.
        pool.Put(lists[0]);
        Assert.Empty(lists[0]);
        Assert.Same(lists[2], pool.Get());
        Assert.Equal(1, pool.MaxSize);
    }

    private sealed class Item : IReusable, IDisposable
    {
        public int Reused { get; private set; }

        public bool IsDisposed { get; private set; }

        public void Reuse() => Reused++;

        public void Dispose() => IsDisposed = true;
    }
}
