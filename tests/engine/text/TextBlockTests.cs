/*
 * Checks the layout and drawing of TextBlock mostly by comparing pictures: a text whose result is
 * in question must give the same pixels as a simpler one that is broken, ordered or styled by
 * hand. Block builds the texts and TextPicture turns them into bytes. The remaining tests look at
 * measured sizes, at the calls made for icons and at allocated memory. The fonts come from the
 * real content folder, so the numeric ranges depend on them.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Text;
using SkiaSharp;

namespace BrassKey.Engine.Tests.Text;

public class TextBlockTests
{
    private readonly FontLibrary fonts = new(Path.Combine(ContentFolder.Find().Root, "fonts"));

    [Theory]
    [InlineData("English", "Who left the wet umbrella in the lobby?")]
    [InlineData("Arabic", "من ترك المظلة المبللة في الردهة؟")]
    [InlineData("Hindi", "गीली छतरी लॉबी में किसने छोड़ी?")]
    [InlineData("Thai", "ใคร\u200bทิ้ง\u200bร่ม\u200bเปียก\u200bไว้\u200bที่\u200bล็อบบี้?")]
    [InlineData("Thai", "ตะกร้า\u200bต้อนรับ: เพชร 50 คำใบ้ 3 เหรียญ 2K และ\u200bพลังงาน 20")]
    public void Typing_only_ever_adds_to_what_stands(string language, string words)
    {
        fonts.Language = language;
        using var text = Block(words, 240, new TextStyle { RightToLeft = language == "Arabic" });
        var before = TextPicture.Of(text, 0);
        Assert.All(before, pixel => Assert.Equal(0, pixel));
        // Counts UTF-16 units, so some steps end inside a character that is made of several.
        for (var shown = 1; shown <= text.Text.Length; shown++)
        {
            var now = TextPicture.Of(text, shown);
            // A glyph that moved or changed its shape would leave some pixel lighter than before.
            // The whole text must therefore be laid out from the start, not just the part that
            // shows.
            for (var i = 0; i < now.Length; i++) Assert.True(now[i] >= before[i], $"{shown} units: something moved");
            before = now;
        }

        Assert.Equal(TextPicture.Of(text), before);
        Assert.Equal(before, TextPicture.Of((canvas, corner) => text.DrawClusters(canvas, corner, text.ClusterCount)));
        // Leaving out the last cluster must change the picture, so ClusterCount has no empty
        // cluster at its end.
        Assert.NotEqual(before, TextPicture.Of((canvas, corner) => text.DrawClusters(canvas, corner, text.ClusterCount - 1)));
    }

    [Theory]
    [InlineData("English", "the wet umbrella", "the wet\numbrella", "the wet umb")]
    [InlineData("Thai", "โรงแรม\u200bเปียก", "โรงแรม\nเปียก", "โรงแรมเปี")]
    [InlineData("ChineseSimplified", "谁拿了雨伞。", "谁拿了\n雨伞。", "谁拿了雨伞")]
    [InlineData("French", "pour M. Kolb", "pour\nM. Kolb", "pour M. Ko")]
    [InlineData("French", "dit « oui »", "dit\n« oui »", "dit « oui")]
    [InlineData("French", "Des pièces : 5", "Des\npièces : 5", "Des pièces :")]
    [InlineData("Czech", "byl v cukru", "byl\nv cukru", "byl v cuk")]
    [InlineData("Slovak", "večer u Margy", "večer\nu Margy", "večer u Mar")]
    [InlineData("Romanian", "cumva s-au", "cumva\ns-au", "cumva s-a")]
    [InlineData("German", "sagt »ja« und", "sagt »ja«\nund", "sagt »ja« un")]
    [InlineData("Korean", "젖은 우산을", "젖은\n우산을", "젖은 우산")]
    public void Lines_end_where_the_language_allows_it(string language, string words, string broken, string room)
    {
        fonts.Language = language;
        using var measure = Block(room);
        using var wrapped = Block(words, measure.PreferredWidth);
        // With the default width of 0, this text breaks only at its own \n.
        using var expected = Block(broken);
        Assert.Equal(TextPicture.Of(expected), TextPicture.Of(wrapped));
        // An empty line at the end would not show in the pictures, but it would in the height.
        Assert.Equal(expected.PreferredHeight, wrapped.PreferredHeight);
    }

    /// <summary>
    /// The last two columns give the parts as seen from left to right, not in reading order. A
    /// number after Hebrew stands to its left whichever way the text runs, and a minus sign stays
    /// in front of its digits.
    /// </summary>
    [Theory]
    [InlineData("שלום 5", false, "5 ", "שלום")]
    [InlineData("שלום 5", true, "5 ", "שלום")]
    [InlineData("5 שלום", false, "5 ", "שלום")]
    [InlineData("-5 שלום", true, "שלום", "-5")]
    [InlineData("<sprite=0>-5", true, "-5", "<sprite=0>")]
    [InlineData("Mr שלום", true, "שלום", " Mr")]
    [InlineData("שלום <b>Mr</b> Fox", true, "<b>Mr</b> Fox", " שלום")]
    public void Both_directions_mix_in_a_line(string words, bool rightToLeft, string left, string right)
    {
        using var text = Block(words, style: new TextStyle { RightToLeft = rightToLeft });
        using var first = Block(left);
        using var second = Block(right);
        var expected = TextPicture.Of((canvas, corner) =>
        {
            first.Draw(canvas, corner);
            // Moves the second part so that its right edge meets that of the whole text.
            second.Draw(canvas, corner with { X = corner.X + text.PreferredWidth - second.PreferredWidth });
        });
        Assert.Equal(expected, TextPicture.Of(text));
    }

    /// <summary>
    /// An unclosed tag holds to the end and closing tags may cross. A closing tag with nothing to
    /// close stays visible, as does an unknown tag.
    /// </summary>
    [Theory]
    [InlineData("<b>key</b>", "key", true)]
    [InlineData("<b>key", "key", true)]
    [InlineData("<size=34><b>key</size></b>", "key", true)]
    [InlineData("<b></b>key", "key", false)]
    [InlineData("a <brass> key", "a <brass> key", false)]
    [InlineData("1 < 2 </b>", "1 < 2 </b>", false)]
    public void Tags_change_the_look_and_unknown_ones_are_text(string written, string shown, bool bold)
    {
        using var text = Block(written);
        // With RichText off, the expected words are drawn literally, even when they look like
        // tags.
        using var expected = Block(shown, style: new TextStyle { RichText = false, Bold = bold });
        Assert.Equal(TextPicture.Of(expected), TextPicture.Of(text));
    }

    [Fact]
    public void Tags_set_size_and_colour()
    {
        using var text = Block("<size=68><color=#FF0000>key</color></size>");
        using var plain = Block("key");
        // 68 is twice the default size of 34, so the width doubles, apart from rounding.
        Assert.Equal(2 * plain.PreferredWidth, text.PreferredWidth, 0.1f);
        using var picture = new SKBitmap(200, 100);
        using var canvas = new SKCanvas(picture);
        text.Draw(canvas, default);
        Assert.Contains(picture.Pixels, pixel => pixel == SKColors.Red);
        Assert.DoesNotContain(picture.Pixels, pixel => pixel == SKColors.Black);
    }

    [Fact]
    public void Best_fit_takes_the_largest_size_that_splits_no_word()
    {
        var style = new TextStyle { BestFit = true, MinSize = 10, MaxSize = 34 };
        using var text = Block("Straßenlaternen", 150, style);
        text.Height = 500;
        var width = text.PreferredWidth;
        // PreferredWidth is measured at the largest size, not the fitted one. If the word were 300
        // wide at 34, a box of 150 would give 34 * 150 / 300 = 17. Sizes are whole numbers, hence
        // the Floor.
        Assert.Equal(MathF.Floor(34 * 150 / width), text.FittedSize);

        // Now the word fits exactly at 34, so the added full stop must push the size down a
        // little.
        text.Width = width;
        Assert.Equal(34, Fitted(text));
        text.Text = "Straßenlaternen.";
        Assert.InRange(Fitted(text), 30, 33);
        text.Text = "Straßenlaternen";
        // From here the height is the limit: 20 leaves room for a size of about 15.
        text.Height = 20;
        Assert.InRange(Fitted(text), 15, 16);
        text.Height = 1;
        // Nothing fits a height of 1, and MinSize holds all the same.
        Assert.Equal(10, Fitted(text));

        // Asks for PreferredWidth first, so that FittedSize is read only after the changed text or
        // box has been measured.
        static float Fitted(TextBlock text) => text.PreferredWidth > 0 ? text.FittedSize : 0;
    }

    [Fact]
    public void Lines_below_the_box_are_left_out_but_never_the_first()
    {
        using var text = Block("one\ntwo\nthree");
        using var two = Block("one\ntwo");
        using var one = Block("one");
        // Exactly the height of two lines, so the third must vanish whole. A height of 1 has room
        // for none, yet the first still shows.
        text.Height = two.PreferredHeight;
        Assert.Equal(TextPicture.Of(two), TextPicture.Of(text));
        text.Height = 1;
        Assert.Equal(TextPicture.Of(one), TextPicture.Of(text));
    }

    [Fact]
    public void An_icon_takes_a_square_in_its_line()
    {
        using var text = Block("10 <sprite=3> coins");
        using var before = Block("10 ");
        var drawn = new List<(int Icon, SKRect Place)>();
        text.Icons = (_, icon, place, _) => drawn.Add((icon, place));
        // Units are counted in the text with its tags. These 12 stop just before the closing
        // bracket, so the icon isn't due yet.
        TextPicture.Of(text, "10 <sprite=3".Length);
        Assert.Empty(drawn);
        TextPicture.Of(text);
        var (icon, place) = Assert.Single(drawn);
        Assert.Equal(3, icon);
        Assert.Equal((34f, 34f), (place.Width, place.Height));
        // The 20 is the corner at which TextPicture draws; up to 12 pixels of space may come
        // before the icon.
        Assert.InRange(place.Left, 20 + before.PreferredWidth, 20 + before.PreferredWidth + 12);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        using var text = Block("Who left the wet umbrella?", 200, new TextStyle { Outline = new TextOutline(Rgba.White, 3) });
        using var picture = new SKBitmap(400, 300);
        using var canvas = new SKCanvas(picture);
        // The first drawing may allocate while it lays the text out. Only the hundred after it are
        // measured, with the last argument changing each time.
        text.Draw(canvas, default, 9, 0.5f);
        // Counts this thread alone, so tests running beside it don't disturb the result.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 100; frame++) text.Draw(canvas, default, 9, frame / 100f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// The caller disposes the block, and fonts is shared by the blocks of one test.
    /// </summary>
    private TextBlock Block(string text, float width = 0, TextStyle? style = null) =>
        new(fonts) { Text = text, Width = width, Style = style ?? new TextStyle() };
}
