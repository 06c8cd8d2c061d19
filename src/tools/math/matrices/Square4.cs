using System.Runtime.CompilerServices;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>The sixteen elements of a 4 x 4 matrix, row after row.</summary>
[InlineArray(16)]
internal struct Square4<T>
{
    private T first;
}
