/*
 * Checks which points and boxes the volumes hold or touch. The Boxes table feeds one theory that
 * puts both box questions to a shape through IVolume, so plain shapes and combined ones run the
 * same path. Planes get a test of their own for their constructors, their conversion to and from
 * Plane, and rounding at the surface. Up and UnitBox are read-only values shared by the table and
 * the tests.
 */
using System.Numerics;
using BrassKey.Tools.Math.Geometry;

namespace BrassKey.Tools.Tests.Math.Geometry;

public class VolumeTests
{
    private static readonly Vector3 Up = Vector3.UnitY;
    /// <summary>
    /// The arguments are centre and full size, so this box runs from 0 to 1 on each axis. The Aabb
    /// rows with a size of -2 show that the sign of a size is ignored.
    /// </summary>
    private static readonly Aabb UnitBox = new(new Vector3(0.5f), Vector3.One);

    /// <summary>A shape, a box from corner to corner, and whether the shape contains and meets the box.</summary>
    public static TheoryData<IVolume, Vector3, Vector3, bool, bool> Boxes => new()
    {
        { new VolumeAll(), -Vector3.One, Vector3.One, true, true },
        { new VolumeEmpty(), -Vector3.One, Vector3.One, false, false },
        { new VolumePlane(Up, 0), new(-1, -2, -1), new(1, -1, 1), true, true },
        { new VolumePlane(Up, 0), -Vector3.One, Vector3.One, false, true },
        { new VolumePlane(Up, 0), new(-1, 1, -1), new(1, 2, 1), false, false },
        { new Aabb(Vector3.Zero, new(-2, 2, 2)), new(-1, -1, -1), new(1, 1, 1), true, true },
        { new Aabb(Vector3.Zero, new(-2, 2, 2)), new(1, -1, -1), new(2, 1, 1), false, true },
        { new Aabb(Vector3.Zero, new(-2, 2, 2)), new(1.1f, -1, -1), new(2, 1, 1), false, false },
        { new Sphere(Vector3.Zero, -2), Vector3.One, new(3, 3, 3), false, true },
        { new Sphere(Vector3.Zero, 2), Vector3.Zero, Vector3.One, true, true },
        { new Sphere(Vector3.Zero, 2), new(1.5f, 1.5f, 0), new(3, 3, 3), false, false },
        { new VolumeInverse<Sphere>(new(Vector3.Zero, 2)), Vector3.One, new(3, 3, 3), false, true },
        { new VolumeInverse<Sphere>(new(Vector3.Zero, 2)), Vector3.Zero, Vector3.One, false, false },
        { new VolumeUnion<Aabb, Aabb>(UnitBox, new(new(1.5f, 0.5f, 0.5f), Vector3.One)), new(0.5f, 0, 0), new(1.5f), false, true },
        { new VolumeIntersection<Aabb, VolumePlane>(UnitBox, new(Up, Up / 2)), Vector3.Zero, new(1, 0.5f, 1), true, true },
        { new VolumeIntersection<Aabb, VolumePlane>(UnitBox, new(Up, Up / 2)), new(0, 0.6f, 0), Vector3.One, false, false },
        { new VolumeDifference<Aabb, Sphere>(UnitBox, new(Vector3.Zero, 0.5f)), new(0.6f, 0, 0), Vector3.One, true, true },
        { new VolumeDifference<Aabb, Sphere>(UnitBox, new(Vector3.Zero, 0.5f)), Vector3.Zero, Vector3.One, false, true },
        { new VolumeDifference<Aabb, Sphere>(UnitBox, new(Vector3.Zero, 0.5f)), Vector3.Zero, new(0.2f), false, false },
    };

    /// <summary>
    /// Containing is the stricter answer. The box from (1, 1, 1) to (3, 3, 3) meets a sphere of
    /// radius 2, its nearest corner being 1.73 away, but isn't contained because its far corner
    /// lies outside.
    /// </summary>
    [Theory]
    [MemberData(nameof(Boxes))]
    public void Shapes_know_the_boxes_they_hold(IVolume shape, Vector3 start, Vector3 end, bool contains, bool intersects)
    {
        Assert.Equal(contains, shape.ContainsAabb(start, end));
        Assert.Equal(intersects, shape.IntersectsAabb(start, end));
    }

    [Fact]
    public void A_plane_holds_what_lies_behind_it()
    {
        // The normal has length 3 and the second argument is a point on the plane, so the border
        // must stay at y = 2 whatever the length. A point on the border counts as held.
        var below = new VolumePlane(Up * 3, Up * 2);
        Assert.True(below.ContainsPoint(Up * 2));
        Assert.True(below.ContainsPoint(Up));
        Assert.False(below.ContainsPoint(Up * 3));
        // With three points the normal follows their order: Z cross X gives +Y, so what lies below
        // is behind the plane. Swapping the last two points would turn it round.
        var through = new VolumePlane(Vector3.Zero, Vector3.UnitZ, Vector3.UnitX);
        Assert.True(through.ContainsPoint(-Up));
        Assert.False(through.ContainsPoint(Up));

        // Plane stores y - 2 = 0 as the distance -2. The way there and back must keep that sign,
        // or y = 3 would land on the wrong side.
        var plane = new Plane(Up, -2);
        Assert.Equal(plane, (Plane)(VolumePlane)plane);
        Assert.False(((VolumePlane)plane).ContainsPoint(Up * 3));

        // A search skips boxes that the shape doesn't meet, so not even rounding may part a point on the plane from its box.
        var random = new Random(3);
        for (var round = 0; round < 1000; round++)
        {
            // Adding a vector without negative parts keeps start below end on each axis. The
            // corner copies its coordinates from the two, so it belongs to the box exactly and a
            // plane through it must touch the box.
            Vector3 start = Next(), end = start + Next(), corner = new(end.X, start.Y, start.Z);
            Assert.True(new VolumePlane(Next() - Next(), corner).IntersectsAabb(start, end));
        }

        Vector3 Next() => new(random.NextSingle(), random.NextSingle(), random.NextSingle());
    }
}
