/*
 * Checks AvlTree without access to its nodes: the Probe keys note what they are compared with
 * during a lookup, which reveals the root and the depth. Fixed insertion orders test the
 * balancing, a tree of seven keys tests present and missing keys, and a long random run compares
 * the tree with a SortedDictionary.
 */
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Tests.Collections;

public class AvlTreeTests
{
    [Theory]
    [InlineData(new[] { 1, 2, 3 }, 2)]
    [InlineData(new[] { 3, 1, 2 }, 2)]
    [InlineData(new[] { 1, 3, 2 }, 2)]
    [InlineData(new[] { 3, 2, 1 }, 2)]
    [InlineData(new[] { 1, 2, 3, 4, 5, 6, 7 }, 4)]
    public void Insertions_keep_the_tree_balanced(int[] keys, int root)
    {
        var tree = new AvlTree<Probe, string>();
        foreach (var key in keys) Assert.True(tree.Add(new(key), $"{key}"));
        Assert.All(keys, key =>
        {
            var path = Probe.PathOf(tree, key);
            Assert.Equal(root, path[0]);
            // Three keys allow log2(4) = 2 comparisons and seven allow log2(8) = 3. Only a
            // completely filled tree keeps this bound, so new rows need 3, 7, 15 or so keys.
            Assert.True(path.Count <= double.Log2(keys.Length + 1));
        });
    }

    [Fact]
    public void Present_and_missing_keys_are_told_apart()
    {
        var tree = new AvlTree<Probe, string?>();
        const string Missing = "The key isn't part of this collection.";
        Assert.StartsWith(Missing, Assert.Throws<ArgumentException>("key", () => tree[new(1)]).Message);
        for (var key = 1; key <= 7; key++) tree.Add(new(key), "old");

        Assert.False(tree.Add(new(3), "new"));
        Assert.Equal("old", tree[new(3)]);
        tree.SetValue(new(3), "new");
        Assert.Equal("new", tree[new(3)]);
        Assert.False(tree.Remove(new(8)));
        Assert.False(tree.TryGet(new(8), out var value));
        Assert.Null(value);
        Assert.Equal(7, tree.Count);

        Assert.True(tree.Remove(new(4)));
        // When the root 4 goes, the next greater key takes its place, not the next smaller one.
        Assert.Equal(5, Probe.PathOf(tree, 1)[0]);
        Assert.Equal([1, 2, 3, 5, 6, 7], Enumerable.Range(0, 9).Where(key => tree.ContainsKey(new(key))));
    }

    [Fact]
    public void Random_work_gives_what_a_sorted_dictionary_gives()
    {
        // The fixed seed makes a failure repeatable.
        var random = new Random(5);
        var tree = new AvlTree<Probe, int>();
        var expected = new SortedDictionary<int, int>();
        for (var i = 0; i < 30_000; i++)
        {
            // The range of keys swells and shrinks, so the tree is filled and emptied several times.
            var key = random.Next(600);
            // In even stretches of 5000 steps one draw in three removes a key; in odd ones four in
            // six do, so the tree shrinks.
            switch (random.Next(i / 5000 % 2 == 0 ? 3 : 6))
            {
                case 0:
                    Assert.Equal(expected.TryAdd(key, i), tree.Add(new(key), i));
                    break;
                case 1:
                    expected[key] = i;
                    tree.SetValue(new(key), i);
                    break;
                default:
                    Assert.Equal(expected.Remove(key), tree.Remove(new(key)));
                    break;
            }

            Assert.Equal(expected.Count, tree.Count);
            if (i % 500 != 0) continue;
            for (var k = 0; k < 600; k++)
            {
                Assert.Equal(expected.TryGetValue(k, out var value), tree.TryGet(new(k), out var found));
                Assert.Equal(value, found);
                // An AVL tree's height stays below about 1.44 * log2(n + 2). Even with 600 keys
                // that allows 13 comparisons, for missing keys too.
                Assert.True(Probe.PathOf(tree, k).Count <= 1.45 * double.Log2(tree.Count + 2));
            }
        }
    }

    /// <summary>A key that notes what it is compared with: the first is the tree's root, their number the depth.</summary>
    private readonly record struct Probe(int Value) : IComparable<Probe>
    {
        /// <summary>
        /// Null except during PathOf, so that ordinary work on the tree notes nothing.
        /// </summary>
        [ThreadStatic]
        private static List<int>? path;

        public static List<int> PathOf<T>(AvlTree<Probe, T> tree, int key)
        {
            path = [];
            tree.ContainsKey(new(key));
            var taken = path;
            path = null;
            return taken;
        }

        public int CompareTo(Probe other)
        {
            // Relies on the tree calling CompareTo on the sought key with the node's key as
            // argument; the other way round, the path would only repeat the sought key.
            path?.Add(other.Value);
            return Value.CompareTo(other.Value);
        }
    }
}
