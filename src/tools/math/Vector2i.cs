namespace BrassKey.Tools.Math;

/// <summary>Two whole numbers.</summary>
public readonly record struct Vector2i(int X, int Y);
