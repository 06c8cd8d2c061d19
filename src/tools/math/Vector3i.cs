namespace BrassKey.Tools.Math;

/// <summary>Three whole numbers.</summary>
public readonly record struct Vector3i(int X, int Y, int Z);
