/*
 * Holds the list and the two trees of points to the same behaviour. One test walks through adding,
 * moving and clearing with and without duplicates. The other applies the same random changes to a
 * list and to both trees, and takes the answers of the simple list as the expected ones. The seed
 * fixes the changes and the search shapes, so a failing run can be repeated.
 */
using System.Numerics;
using BrassKey.Tools.Collections.Spatial;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Tests.Collections.Spatial;

/// <summary>What holds for all collections of points.</summary>
public class PointCollectionTests
{
    /// <summary>
    /// Each row is a factory rather than a collection, because the test needs a fresh one for both
    /// settings of allowDuplicates.
    /// </summary>
    public static TheoryData<Func<bool, IPoint3DCollection<string?>>> Collections => new()
    {
        allowDuplicates => new Simple3DCollection<string?>(allowDuplicates),
        allowDuplicates => new PointOctree<string?>(Vector3.Zero, new Vector3(4), allowDuplicates),
        allowDuplicates => new Spatial3DTree<string?>(allowDuplicates),
    };

    [Theory]
    [MemberData(nameof(Collections))]
    public void Duplicates_are_taken_in_or_kept(Func<bool, IPoint3DCollection<string?>> make)
    {
        foreach (var allowDuplicates in new[] { false, true })
        {
            var collection = make(allowDuplicates);
            Assert.Equal(allowDuplicates, collection.AllowsDuplicates);
            collection.Add("a", Vector3.Zero);
            collection.Add("a", Vector3.Zero);
            collection.Add("a", Vector3.One);
            collection.Add(null, Vector3.One);
            // Without duplicates the second "a" at zero is dropped, leaving "a" at zero, "a" at
            // one and null at one.
            Assert.Equal(allowDuplicates ? 4 : 3, collection.Count);
            // An "a" is already at the target. Without duplicates the moved entry merges with it
            // and the count falls from 3 to 2, yet the move still counts as successful.
            Assert.True(collection.MoveItem("a", Vector3.Zero, Vector3.One));
            Assert.Equal(allowDuplicates ? 4 : 2, collection.Count);
            Assert.False(collection.MoveItem("b", Vector3.One, Vector3.Zero));
            Assert.True(collection.Contains(null, Vector3.One));
            Assert.Equal(collection.Count, collection.Count());

            // The enumerator must have taken a step before Clear, so that the test catches a
            // search in progress. Afterwards the collection has to be usable again.
            using var running = collection.ShapeCast(new VolumeAll()).GetEnumerator();
            Assert.True(running.MoveNext());
            collection.Clear();
            Assert.Throws<InvalidOperationException>(() => running.MoveNext());
            Assert.False(collection.Contains("a", Vector3.One));
            collection.Add("a", Vector3.One);
            Assert.Equal(["a"], collection);
        }
    }

    [Theory]
    [InlineData(1, false, 0.4f)]
    [InlineData(2, true, 0.4f)]
    [InlineData(3, false, 7)]
    [InlineData(4, false, 0.1f)]
    public void Trees_find_what_a_list_finds(int seed, bool allowDuplicates, float spread)
    {
        // Positions on a coarse grid, so that entries meet; the sizes are such that rounding spoils every border between cells.
        var random = new Random(seed);
        var list = new Simple3DCollection<int>(allowDuplicates);
        // The octree has a fixed region, reaching 2.3 / 2 = 1.15 times the spread from its centre,
        // so every position fits. The other tree starts with a root much smaller than the spread
        // and has to grow.
        IPoint3DCollection<int>[] trees =
        [
            new PointOctree<int>(new(0.1f), new(spread * 2.3f), allowDuplicates),
            new Spatial3DTree<int>(new(spread * 0.07f), new(0.1f), allowDuplicates),
        ];
        var entries = new List<(int Item, Vector3 Position)>();
        // Four phases of 3000 steps alternate between mostly adding and mostly removing, so that
        // cells are both divided and joined again.
        for (var step = 0; step < 12_000; step++)
        {
            var isGrowing = step / 3000 % 2 == 0;
            var at = entries.Count == 0 ? -1 : random.Next(entries.Count);
            var to = NextPosition();
            if (at < 0 || random.Next(10) < (isGrowing ? 6 : 2))
            {
                // With just three different items, equal entries at one position come up often
                // enough to test duplicates.
                var item = random.Next(3);
                list.Add(item, to);
                Assert.All(trees, tree => tree.Add(item, to));
                // Recorded even if the collections refused it as a duplicate. An entry here may
                // therefore be gone from them already, which is why the result of the list is
                // compared instead of expecting true.
                entries.Add((item, to));
            }
            else if (random.Next(3) == 0)
            {
                var (item, from) = entries[at];
                var isFound = list.MoveItem(item, from, to);
                Assert.All(trees, tree => Assert.Equal(isFound, tree.MoveItem(item, from, to)));
                entries[at] = (item, to);
            }
            else
            {
                var (item, from) = entries[at];
                var isFound = list.Remove(item, from);
                Assert.All(trees, tree => Assert.Equal(isFound, tree.Remove(item, from)));
                entries.RemoveAt(at);
            }
            if (step % 40 == 0) Compare();
        }
        Assert.All(entries, entry => Assert.All(
            trees, tree => Assert.Equal(list.Contains(entry.Item, entry.Position), tree.Contains(entry.Item, entry.Position))));

        // Gives 19 values per axis, from 0.1 - spread to 0.1 + spread.
        Vector3 NextPosition() =>
            new Vector3(random.Next(-9, 10), random.Next(-9, 10), random.Next(-9, 10)) * (spread / 9) + new Vector3(0.1f);

        void Compare()
        {
            var sphere = new Sphere(NextPosition(), spread * random.NextSingle());
            var box = new Aabb(NextPosition(), NextPosition());
            Check(new VolumeAll());
            Check(sphere);
            // A radius of zero finds just what lies at the centre, which can happen because the
            // centre is on the same grid as the entries.
            Check(new Sphere(NextPosition(), 0));
            Check(new VolumeDifference<Aabb, Sphere>(box, sphere));
            Check(new VolumeUnion<VolumeInverse<Sphere>, Aabb>(new(sphere), box));
            Check(new VolumeIntersection<VolumePlane, Sphere>(new(NextPosition(), NextPosition()), sphere));
        }

        void Check<TShape>(TShape shape)
            where TShape : IVolume
        {
            // The collections return hits in different orders, so both sides are sorted. Items are
            // compared without their positions.
            var expected = list.ShapeCast(shape).Order().ToArray();
            Assert.All(trees, tree => Assert.Equal(expected, tree.ShapeCast(shape).Order()));
        }
    }
}
