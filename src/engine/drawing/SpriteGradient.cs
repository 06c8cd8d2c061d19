namespace BrassKey.Engine.Drawing;

/// <summary>At 0 degrees it runs from left to right, at 90 from top to bottom.</summary>
public readonly record struct SpriteGradient(Rgba From, Rgba To, float Degrees);
