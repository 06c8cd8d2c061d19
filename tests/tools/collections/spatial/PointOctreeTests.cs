/*
 * Covers what is particular to the octree: its fixed region, many entries at a single place, and
 * enumerators that end when the tree is modified. Positions outside the region make Add throw,
 * whereas lookups, removals and moves merely report false. The enumeration test shares one octree
 * between its cases, which works because none of the calls alters the contents.
 */
using System.Numerics;
using BrassKey.Tools.Collections.Spatial;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Tests.Collections.Spatial;

public class PointOctreeTests
{
    /// <summary>
    /// The full edge length, so a region around zero reaches from -1 to 1 on each axis, faces
    /// included.
    /// </summary>
    private static readonly Vector3 Size = new(2);

    [Fact]
    public void The_region_ends_at_its_faces()
    {
        var octree = new PointOctree<int>(Vector3.Zero, Size, false) { { 1, Vector3.One }, { 2, -Vector3.One } };
        foreach (var outside in new[] { new(1.0001f, 0, 0), new Vector3(float.NaN), new(0, float.PositiveInfinity, 0) })
        {
            Assert.Throws<ArgumentOutOfRangeException>("position", () => octree.Add(3, outside));
            // The refused move leaves item 1 where it was, as the search below shows.
            Assert.False(octree.Contains(3, outside) || octree.Remove(3, outside) || octree.MoveItem(1, Vector3.One, outside));
        }
        // Hits come in the order of the octree, not in the order of adding.
        Assert.Equal([2, 1], octree.ShapeCast(new VolumeAll()));
        Assert.Equal([1], octree.ShapeCast(new Sphere(Vector3.One, 0)));
        Assert.Empty(octree.ShapeCast(new Aabb(new(5), Vector3.One)));
        Assert.Throws<ArgumentOutOfRangeException>("capacity", () => new PointOctree<int>(Vector3.Zero, Size, -1, false));
    }

    [Fact]
    public void Many_entries_at_one_place_are_kept_and_found()
    {
        // Equal positions fall into the same cell however often it is divided, so dividing must
        // come to an end even with a capacity of 0.
        var octree = new PointOctree<int>(Vector3.Zero, Size, 0, false);
        var place = new Vector3(0.3f, -0.2f, 0.7f);
        for (var i = 0; i < 600; i++) octree.Add(i, place);
        // Item 5 is already there, so the count stays at 600.
        octree.Add(5, place);
        Assert.Equal(600, octree.Count);
        Assert.Equal(Enumerable.Range(0, 600), octree.ShapeCast(new Sphere(place, 0.001f)).Order());
        for (var i = 0; i < 600; i++) Assert.True(octree.Remove(i, place));
        Assert.Equal(0, octree.Count);
        Assert.Empty(octree);
    }

    [Fact]
    public void A_change_ends_running_enumerations()
    {
        var octree = new PointOctree<int>(Vector3.Zero, Size, false) { { 1, Vector3.One }, { 2, Vector3.Zero } };
        // A duplicate that is refused and two items that do not exist: the contents stay the same,
        // but each call still counts as a modification.
        var changes = new Action[]
        {
            () => octree.Add(1, Vector3.One),
            () => octree.Remove(9, Vector3.One),
            () => octree.MoveItem(9, Vector3.One, Vector3.Zero),
        };
        Assert.All(changes, change =>
        {
            // Plain enumeration and search have separate enumerators with different messages, so
            // both are started before the change.
            using var all = octree.GetEnumerator();
            using var cast = octree.ShapeCast(new VolumeAll()).GetEnumerator();
            Assert.True(all.MoveNext() && cast.MoveNext());
            octree.Contains(1, Vector3.One);
            change();
            Assert.Equal(
                "The octree was modified after the enumerator was created.",
                Assert.Throws<InvalidOperationException>(() => all.MoveNext()).Message);
            Assert.Equal(
                "The enumerator has been modified since the last step and cannot be used anymore.",
                Assert.Throws<InvalidOperationException>(() => cast.MoveNext()).Message);
            Assert.Throws<NotSupportedException>(cast.Reset);
        });
    }
}
