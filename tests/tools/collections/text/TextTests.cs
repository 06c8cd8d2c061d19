/*
 * Tests two text tools: writing CSV, and replacing a mask in a stream of characters. The stream
 * passes a character on as soon as it can no longer belong to a match and holds the rest back
 * until more input, Flush or Reset. The tests collect its output in a StringBuilder and read it
 * both before and after flushing to see what was held.
 */
using System.Text;
using BrassKey.Tools.Collections.Text;

namespace BrassKey.Tools.Tests.Collections.Text;

public class TextTests
{
    /// <summary>
    /// Quotes are doubled in any case, but the value is wrapped in quotes just for a comma or a
    /// line break. A lone quote therefore gives no wrapping.
    /// </summary>
    [Theory]
    [InlineData("a,b", "\"a,b\"")]
    [InlineData("a\"b", "a\"\"b")]
    [InlineData("\",", "\"\"\",\"")]
    [InlineData("a\nb", "\"a\nb\"")]
    [InlineData("", "")]
    public void Values_are_escaped(string value, string expected) => Assert.Equal(expected, CsvHelper.GetCsvValue(value));

    [Fact]
    public void Each_record_is_a_line()
    {
        // Each value is followed by a comma, the last one included. Without columns there are no
        // lines at all, not even empty ones.
        Assert.Equal("n,sq,\n2,4,\n3,9,\n", CsvHelper.ToCsv([2, 3], ("n", n => $"{n}"), ("sq", n => $"{n * n}")));
        Assert.Equal("", CsvHelper.ToCsv([2, 3]));
        Assert.Throws<ArgumentNullException>("items", () => CsvHelper.ToCsv<int>(null!, null!));
        Assert.Throws<ArgumentNullException>("columnDefinitions", () => CsvHelper.ToCsv([2], null!));
    }

    /// <summary>
    /// In the first row the second "a" proves that the first cannot begin "ab", so the first passes
    /// at once. In the second row "aa" is replaced immediately, and the third "a" waits for Flush.
    /// </summary>
    [Theory]
    [InlineData("ab", "X", "aab", "aX", "")]
    [InlineData("aa", "b", "aaa", "b", "a")]
    [InlineData("abd", "X", "ab", "", "ab")]
    [InlineData("abd", "X", "abc", "abc", "")]
    [InlineData("ab", null, "cabcab", "cc", "")]
    public void A_text_is_replaced_as_soon_as_it_is_certain(string mask, string? replacement, string input, string passed, string held)
    {
        var output = new StringBuilder();
        var stream = new StreamReplacement(c => output.Append(c), mask, replacement);
        stream.Write(input);
        Assert.Equal(passed, output.ToString());
        stream.Flush();
        Assert.Equal(passed + held, output.ToString());
    }

    [Fact]
    public void A_new_mask_looks_at_what_is_held_back()
    {
        var output = new StringBuilder();
        var stream = new StreamReplacement(c => output.Append(c), "abcabd", "X");
        stream.Write("abcab".ToCharArray());
        // The held "abcab" is read again with the new mask: "ab" passes, "ca" becomes X and "b"
        // passes.
        stream.Mask = "ca";
        Assert.Equal("abXb", output.ToString());
        // The "c" is held as a possible start of "ca". Reset discards it, so the "a" that follows
        // completes nothing.
        stream.Write("c");
        stream.Reset();
        stream.Write("a");
        Assert.Equal("abXba", output.ToString());

        const string Empty = "The mask must contain at least one character.";
        Assert.Equal(Empty, Assert.Throws<ArgumentException>(() => stream.Mask = "").Message);
        // A null mask is refused like an empty one, with a plain ArgumentException.
        Assert.Equal(Empty, Assert.Throws<ArgumentException>(() => new StreamReplacement(_ => { }, null!, "")).Message);
        Assert.Equal("ca", stream.Mask);
    }

    [Fact]
    public void Random_streams_give_what_replacing_the_whole_text_gives()
    {
        var random = new Random(3);
        for (var i = 0; i < 2000; i++)
        {
            // Short masks over two letters make matches, overlaps and near misses frequent.
            var mask = Letters(random, random.Next(1, 7));
            var text = Letters(random, 60);
            var output = new StringBuilder();
            var stream = new StreamReplacement(c => output.Append(c), mask, "X");
            stream.Write(text);
            stream.Flush();
            Assert.Equal(text.Replace(mask, "X"), output.ToString());
        }
    }

    private static string Letters(Random random, int count) => new([.. Enumerable.Range(0, count).Select(_ => (char)('a' + random.Next(2)))]);
}
