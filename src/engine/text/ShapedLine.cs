namespace BrassKey.Engine.Text;

/// <summary>One line of a shaped text.</summary>
/// <param name="Width">From the first to the last visible letter.</param>
/// <param name="Size">The largest letter size in it.</param>
/// <param name="SplitsWord">Whether the line had to end inside a word.</param>
internal readonly record struct ShapedLine(float Width, float Size, bool SplitsWord);
