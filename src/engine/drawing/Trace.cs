using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>What a text or a puppet has left on a canvas.</summary>
/// <param name="Look">Another number for whatever looks different.</param>
/// <param name="Reach">What it may cover.</param>
public readonly record struct Trace(int Look, SKRect Reach);
