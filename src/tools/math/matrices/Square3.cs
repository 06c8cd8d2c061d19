using System.Runtime.CompilerServices;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>The nine elements of a 3 x 3 matrix, row after row.</summary>
[InlineArray(9)]
internal struct Square3<T>
{
    private T first;
}
