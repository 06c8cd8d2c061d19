namespace BrassKey.Engine.Text;

/// <summary>The look of a part of a text, as its tags ask for it.</summary>
/// <param name="Size">The letter size, or null for the size of the whole text.</param>
/// <param name="Colour">The colour, or null for the colour of the whole text.</param>
/// <param name="Icon">The number of the inline picture that stands here, or -1 for letters.</param>
internal readonly record struct TextSpan(float? Size, Rgba? Colour, bool Bold, bool Italic, int Icon = -1);
