using System.Numerics;
using BrassKey.Tools.Math.Meshes;

namespace BrassKey.Tools.Tests.Math.Geometry;

/// <summary>A closed unit cube.</summary>
internal static class Cube
{
    /// <summary>The sides, counter-clockwise seen from outside. A corner's index has a bit for x, y and z.</summary>
    public static readonly int[][] Sides = [[0, 2, 3, 1], [4, 5, 7, 6], [0, 1, 5, 4], [2, 6, 7, 3], [0, 4, 6, 2], [1, 3, 7, 5]];

    public static Vector3 Corner(int index) => new(index & 1, (index >> 1) & 1, index >> 2);

    public static Matrix4x4 Turn(Random random) =>
        Matrix4x4.CreateFromYawPitchRoll(random.NextSingle() * 6, random.NextSingle() * 6, random.NextSingle() * 6);

    public static MeshData Make(Matrix4x4 placement) => new(
        [.. Enumerable.Range(0, 8).Select(index => Vector3.Transform(Corner(index), placement))],
        [.. Sides.SelectMany(side => new[] { side[0], side[1], side[2], side[0], side[2], side[3] })]);
}
