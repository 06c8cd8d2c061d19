namespace BrassKey.Engine.Motion;

/// <summary>Which way round a rotation goes.</summary>
public enum Turn
{
    /// <summary>The short way to the angle.</summary>
    Shortest,

    /// <summary>By the plain difference of the two angles, several rounds if need be.</summary>
    Full,

    /// <summary>The angle is added to the present one.</summary>
    Added,
}
