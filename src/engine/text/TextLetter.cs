namespace BrassKey.Engine.Text;

/// <summary>One character that takes part in the layout.</summary>
/// <param name="CodePoint">The character; an inline picture is U+FFFC.</param>
/// <param name="End">How many UTF-16 units of the written text must be shown before it appears.</param>
/// <param name="Span">Its look.</param>
internal readonly record struct TextLetter(int CodePoint, int End, TextSpan Span);
