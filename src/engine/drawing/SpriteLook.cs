using System.Numerics;

namespace BrassKey.Engine.Drawing;

/// <summary>What changes a picture's look beyond its tint. The default is the picture as it was drawn.</summary>
public readonly record struct SpriteLook
{
    public FillKind Fill { get; init; }

    /// <summary>The part that is shown, 0 to 1; counts for every kind but <see cref="FillKind.Whole"/>.</summary>
    public float FillAmount { get; init; }

    public FillStart FillStart { get; init; }

    /// <summary>0 for the picture's own colours, 1 for shades of grey.</summary>
    public float Grey { get; init; }

    /// <summary>0 for the picture's own colours, 1 for a silhouette in <see cref="SolidColour"/>.</summary>
    public float Solid { get; init; }

    public Rgba SolidColour { get; init; }

    /// <summary>Drawn when it is not clear: the silhouette, moved to the four sides and the four corners.</summary>
    public Rgba OutlineColour { get; init; }

    /// <summary>How far the silhouettes stand out, in local units.</summary>
    public Vector2 OutlineDistance { get; init; }

    /// <summary>Two colours that are multiplied into the picture, from one side to the other.</summary>
    public SpriteGradient? Gradient { get; init; }

    /// <summary>Where a band of light stands on its way from the left (0) to the right (1); at both ends it is outside.</summary>
    public float Shine { get; init; }
}
