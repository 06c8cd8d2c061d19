/*
 * Checks that FontCutter leaves the characters of a national set in a font and drops others, and
 * that CharacterSet knows which characters belong to each set.
 */
using BrassKey.Engine.Assets;
using BrassKey.Workbench.Fonts;
using SkiaSharp;

namespace BrassKey.Workbench.Tests.Fonts;

public class FontCutterTests
{
    [Fact]
    public void A_cut_font_has_the_national_set_and_nothing_else()
    {
        var whole = Path.Combine(ContentFolder.Find().Root, "fonts", "NotoSerifJP-Black-cut.otf");
        var target = Path.GetTempFileName();
        try
        {
            var size = FontCutter.Cut(whole, 0, "big5", target);
            // The lower bound catches a font that has lost nearly all its glyphs, the upper one a
            // font that wasn't cut at all.
            Assert.InRange(size, 100_000, new FileInfo(whole).Length - 1);
            using var typeface = SKTypeface.FromFile(target);
            using var font = new SKFont(typeface);
            Assert.True(font.ContainsGlyphs("事A。"));
            Assert.False(font.ContainsGlyph('訳'));
        }
        finally
        {
            // Typeface and font are disposed on leaving the try block, so the file is no longer in
            // use here.
            File.Delete(target);
        }
    }

    /// <summary>
    /// 国 and 國 tell the Chinese sets apart: gb2312 has only the first, big5 only the second.
    /// </summary>
    [Theory]
    [InlineData("gb2312", "国啊座“￥", "國뷁")]
    [InlineData("big5", "國一籲「", "国뷁")]
    [InlineData("jisx0208", "国亜熙ぽー", "뷁")]
    [InlineData("ksx1001", "뷁가힣國", "国")]
    public void National_sets_hold_what_the_country_writes(string name, string inside, string outside)
    {
        var set = CharacterSet.Read(name);
        Assert.All(inside, character => Assert.Contains(character, set));
        Assert.All(outside, character => Assert.DoesNotContain(character, set));
    }
}
