namespace BrassKey.Tools.Math;

/// <summary>
/// A vector of double components. Vectors of different dimension can be mixed: what the shorter one lacks counts as 0, and sums
/// and differences have the type of the longer one.
/// </summary>
public interface IVectorD : IVector
{
    /// <summary>Whether any component is infinite.</summary>
    bool IsInfinity { get; }

    /// <summary>Whether any component is not a number.</summary>
    bool IsNaN { get; }

    /// <summary>The square root of <see cref="SqLength"/>.</summary>
    double Length { get; }

    /// <summary>The sum of the squared components.</summary>
    double SqLength { get; }

    /// <summary>The component at an index; 0 past the last one.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The index is negative.</exception>
    double this[int index] { get; }

    /// <summary>This vector plus the other, as a new vector.</summary>
    /// <exception cref="ArgumentNullException">There is no other vector.</exception>
    IVectorD Add(IVectorD other);

    /// <summary>The sum of the products of the components that both have.</summary>
    /// <exception cref="ArgumentNullException">There is no other vector.</exception>
    double Dot(IVectorD other);

    /// <summary>This vector minus the other, as a new vector.</summary>
    /// <exception cref="ArgumentNullException">There is no other vector.</exception>
    IVectorD Subtract(IVectorD other);
}
