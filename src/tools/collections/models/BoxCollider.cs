using System.Numerics;

namespace BrassKey.Tools.Collections.Models;

/// <summary>A solid box.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>The middle of the box as seen from the object.</summary>
    public Vector3 Center { get; set; }

    /// <summary>The lengths of its edges.</summary>
    public Vector3 Size { get; set; } = Vector3.One;
}
