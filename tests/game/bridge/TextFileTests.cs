/*
 * Fixes the layout of the two text formats: a table of keys and texts, and a package that holds
 * several files under their names. Tables are written by LanguageTextAsset.Write and read back
 * into a dictionary through the Read helper. A package needs ReadHeader before GetFile, whose
 * stream can go straight into the table reader. The last test damages both formats and limits
 * which exceptions and how much memory may result.
 */
using BrassKey.Game.Bridge.Texts;

namespace BrassKey.Game.Tests.Bridge;

public class TextFileTests
{
    /// <summary>
    /// The eight bytes that open a table. The rows below append their items to it.
    /// </summary>
    private const string Table = "584C5441" + "01000000";

    [Fact]
    public void Reads_what_it_wrote()
    {
        // The long text is 32767 times two bytes, 65534 in UTF-8. That is the largest that fits,
        // because the two-byte length is stored plus one to leave 0 for null.
        Dictionary<string, string?> texts = new() { ["a"] = "ไทย", ["none"] = null, ["empty"] = "", [""] = new string('é', 32767) };
        using var file = new MemoryStream();
        LanguageTextAsset.Write(file, texts);
        Assert.Equal(texts, Read(file.ToArray()));
        // 65535 bytes plus one no longer fit in two bytes, so the writer refuses the text.
        texts["long"] = new string('x', 65535);
        Assert.Throws<ArgumentException>(() => LanguageTextAsset.Write(file, texts));
    }

    /// <summary>
    /// An item starts with a zero byte, a one-byte key length and a two-byte text length plus one,
    /// followed by key and text: 00 01 0300 6B 6F6B is k=ok. Length 0 means null and 1 means empty.
    /// An item starting with 01 is passed over, a repeated key keeps its last text, and a 2 in the
    /// second header field yields no texts.
    /// </summary>
    [Theory]
    [InlineData("584C5441" + "02000000" + "00000100", "")]
    [InlineData(Table + "00000100" + "00030000616263", "=|abc=null")]
    [InlineData(Table + "01050900" + "000103006B6F6B", "k=ok")]
    [InlineData(Table + "000102006B61" + "000102006B62", "k=b")]
    public void Reads_every_kind_of_item(string hex, string expected)
    {
        var texts = Read(Convert.FromHexString(hex)).Select(text => $"{text.Key}={text.Value ?? "null"}");
        Assert.Equal(expected, string.Join('|', texts));
    }

    [Fact]
    public void Packs_files_one_behind_the_other()
    {
        using var file = new MemoryStream();
        FilePackageTextAsset.Write(file, [new("i18n", [.. Enumerable.Repeat((byte)1, 40)]), new("English", [.. Enumerable.Repeat((byte)2, 100)])]);
        var bytes = file.ToArray();
        // The number at offset 8 is the size of the directory behind it, so the first file starts
        // at 12 + 21 = 33, the second at 33 + 40 = 73, and the package ends at 173.
        Assert.Equal([21, 0, 0, 0], bytes[8..12]);
        Assert.Equal((1, 2, 173), (bytes[33], bytes[73], bytes.Length));
        var pack = new FilePackageTextAsset.Reader(bytes);
        pack.ReadHeader();
        Assert.Equal(40, pack.GetFile("i18n").Length);
        Assert.Equal(2, pack.GetFile("English").ReadByte());
        Assert.Throws<KeyNotFoundException>(() => pack.GetFile("German"));

        // The directory survives the cut, so the header still reads. Only asking for the file that
        // runs past byte 100 fails.
        var cut = new FilePackageTextAsset.Reader(bytes[..100]);
        cut.ReadHeader();
        Assert.Throws<ArgumentException>(() => cut.GetFile("English"));
        Assert.Equal("LanguageTextAsset not supported.", Assert.Throws<BadLanguageTextAsset>(() => Read(bytes)).Message);
    }

    [Fact]
    public void Survives_any_bytes()
    {
        using var table = new MemoryStream();
        LanguageTextAsset.Write(table, new Dictionary<string, string?> { ["Main_text_exit"] = "Leave", ["b"] = null, ["c"] = "" });
        using var file = new MemoryStream();
        FilePackageTextAsset.Write(file, [new("i18n", table.ToArray()), new("English", table.ToArray())]);
        var chance = new Random(11);
        for (var round = 0; round < 3000; round++)
        {
            var bytes = (round % 2 == 0 ? table : file).ToArray();
            // At least eight bytes stay, and the damage starts at index 4, so the first four bytes
            // are intact in every round and the readers get past them.
            bytes = bytes[..chance.Next(8, bytes.Length + 1)];
            for (var damage = round % 5; damage > 0; damage--) bytes[chance.Next(4, bytes.Length)] = (byte)chance.Next(256);
            var before = GC.GetAllocatedBytesForCurrentThread();
            var failure = Record.Exception(() =>
            {
                if (round % 2 == 0)
                {
                    Read(bytes);
                    return;
                }

                var pack = new FilePackageTextAsset.Reader(bytes);
                pack.ReadHeader();
                foreach (var name in new[] { "i18n", "English" }) LanguageTextAsset.Reader(pack.GetFile(name), []);
            });
            // EndOfStreamException is covered by IOException. Any other kind of failure, such as
            // an index out of range, fails the test and is shown in full.
            Assert.True(failure is null or IOException or ArgumentException or KeyNotFoundException or BadLanguageTextAsset, failure?.ToString());
            Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 1 << 20);
        }
    }

    private static Dictionary<string, string?> Read(byte[] bytes)
    {
        var texts = new Dictionary<string, string?>();
        LanguageTextAsset.Reader(new MemoryStream(bytes), texts);
        return texts;
    }
}
