namespace BrassKey.Engine.Text;

/// <summary>A rim of this width around every letter, drawn behind them.</summary>
public readonly record struct TextOutline(Rgba Colour, float Width);
