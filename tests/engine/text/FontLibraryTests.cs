/*
 * Checks which face FontLibrary picks for a character in a given language, and which characters no
 * font covers, using the fonts of the real content folder.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Text;

namespace BrassKey.Engine.Tests.Text;

public class FontLibraryTests
{
    private readonly FontLibrary fonts = new(Path.Combine(ContentFolder.Find().Root, "fonts"));

    [Theory]
    [InlineData("English", "simplified")]
    [InlineData("ChineseSimplified", "simplified")]
    [InlineData("ChineseTraditional", "traditional")]
    [InlineData("Japanese", "japanese")]
    [InlineData("Korean", "korean")]
    public void A_shared_character_is_drawn_as_the_language_writes_it(string language, string face)
    {
        fonts.Language = language;
        Assert.Equal(face, fonts.FaceFor('直')?.Name);
        // Digits come from the same face whatever the language.
        Assert.Equal("slab", fonts.FaceFor('5')?.Name);
    }

    /// <summary>
    /// The crab occurs twice but is listed once, and the order is that of first appearance.
    /// Zero-width characters and line breaks don't count as missing.
    /// </summary>
    [Fact]
    public void Characters_without_a_font_are_named_once() =>
        Assert.Equal("🦀ᚠ", fonts.Missing("Žluťoučký 🦀\u200b\u200f\r\n ᚠ🦀 العربية ไทย 汉語 한국어 日本語 हिन्दी עברית ελληνικά Ђ ₽ №…"));
}
