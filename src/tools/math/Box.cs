using System.Numerics;

namespace BrassKey.Tools.Math;

/// <summary>A box along the axes, kept as its centre and half its size.</summary>
public readonly record struct Box(Vector3 Center, Vector3 Extents)
{
    /// <summary>The corner with the smallest components.</summary>
    public Vector3 Min => Center - Extents;

    /// <summary>The corner with the largest components.</summary>
    public Vector3 Max => Center + Extents;

    /// <summary>The lengths of the edges.</summary>
    public Vector3 Size => Extents * 2;

    /// <summary>The box between two opposite corners.</summary>
    public static Box FromCorners(Vector3 min, Vector3 max)
    {
        var extents = (max - min) * 0.5f;
        return new Box(min + extents, extents);
    }
}
