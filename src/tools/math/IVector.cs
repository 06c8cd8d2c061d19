namespace BrassKey.Tools.Math;

/// <summary>What every vector tells about itself, whatever its precision.</summary>
public interface IVector
{
    /// <summary>The number of components.</summary>
    int Dimension { get; }

    /// <summary>Whether the squared length is 1 within the tolerance of the precision.</summary>
    bool IsNormalized { get; }

    /// <summary>Whether the squared length is 0 within the tolerance of the precision.</summary>
    bool IsZero { get; }
}
