/*
 * Checks how TextPacker turns the authors' text files into the main table and into a chapter's
 * single file. The constructor writes language files with deliberate mistakes and then makes the
 * packer from their languages.txt. The tests pack them and read the result back, through the
 * game's I18n or through ReadPacked, to see which texts were kept, taken from English or
 * converted.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Run;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Tests.Packing;

public sealed class TextPackerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly TextPacker packer;

    public TextPackerTests()
    {
        Write("languages", "English = English", "German = Deutsch", "Thai = ไทย", "Klingon = tlhIngan");
        Write("English", "# Leaving", "leave = Leave\\nnow", "", "coins = {0} = <b>coins</b>", "stay = Stay", "stay = Remain", "nonsense");
        Write("German", "leave = Gehen", "coins = Viele <b>Münzen</b>", "gone = Weg");
        Write("Latin", "leave = Exi");
        packer = new TextPacker(Path.Combine(folder, "main", "languages.txt"));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Packs_the_main_table_as_content()
    {
        packer.PackMain(Path.Combine(folder, "main"), Path.Combine(folder, "content"));
        Assert.Equal(
            [
                "languages.txt: the game knows no language \"Klingon\".",
                "main/English.txt, line 6: \"stay\" is there already; the first text counts.",
                "main/English.txt, line 7: this is no \"id = text\".",
                "main/Latin.txt belongs to no language of languages.txt.",
                "main/German.txt: \"gone\" has no English text and is left out.",
                "main/German.txt: \"coins\" has the marks \"</b> <b>\", but the English text has \"</b> <b> {0}\".",
            ],
            packer.Problems);

        var content = new ContentFolder(Path.Combine(folder, "content"));
        Assert.Empty(content.Problems);
        using var run = GameRun.Begin();
        // I18n finds its tables through these resources, so they have to be set before Init. A
        // path that doesn't match exactly one entry gives null.
        run.Set(new TextResources(path => content.Matching(path) is [var entry] ? File.ReadAllBytes(entry.File) : null));
        I18n.Init(SystemLanguageExtend.German);
        // German has no "stay", so the English text stands in; of the two English ones the first
        // has won.
        Assert.Equal(("Gehen", "Stay"), (I18n.GetText("leave"), I18n.GetText("stay")));
        I18n.Instance.SetLocaleHolder(SystemLanguageExtend.Thai, false);
        // Thai is a known language without a file of its own, so both texts come out in English.
        Assert.Equal(("Leave\nnow", "{0} = <b>coins</b>"), (I18n.GetText("leave"), I18n.GetText("coins")));
    }

    /// <summary>
    /// Single characters aren't enough for this: 干 becomes 幹 in one word and 乾 in another, and 后
    /// becomes 後 in 后面 but stays in 皇后.
    /// </summary>
    [Theory]
    [InlineData("只干了三十分钟，头发很干净。", "只幹了三十分鐘，頭髮很乾淨。")]
    [InlineData("台上有一台风扇，后面是皇后。这出戏里，两个姑娘的面包只签了名。", "臺上有一臺風扇，後面是皇后。這齣戲裡，兩個女孩的麵包只簽了名。")]
    public void Traditional_Chinese_is_written_from_Simplified_where_it_has_no_text_of_its_own(string simplified, string traditional)
    {
        Write("languages", "English = English", "ChineseSimplified = 简体中文", "ChineseTraditional = 繁體中文");
        Write("ChineseSimplified", "leave = " + simplified, "coins = {0} = <b>面包</b>");
        Write("ChineseTraditional", "coins = {0} = <b>金幣</b>");
        var file = Path.Combine(folder, "chapter.bytes");
        // A new packer is needed, since the one from the constructor was made from the earlier
        // list of languages. "coins" keeps its own Traditional text, "leave" is converted, and
        // "stay" has no Chinese at all and falls back to English.
        new TextPacker(Path.Combine(folder, "main", "languages.txt")).PackExtension(Path.Combine(folder, "main"), file);
        var texts = ReadPacked(file, "ChineseTraditional");
        Assert.Equal((traditional, "{0} = <b>金幣</b>", "Stay"), (texts["leave"], texts["coins"], texts["stay"]));
    }

    [Fact]
    public void Packs_a_chapter_into_one_file()
    {
        var file = Path.Combine(folder, "chapter.bytes");
        packer.PackExtension(Path.Combine(folder, "main"), file);
        var texts = ReadPacked(file, "German");
        // The three are leave, coins and the English stay; "gone" is dropped for having no English
        // text.
        Assert.Equal(("Gehen", 3), (texts["leave"], texts.Count));
        Assert.Throws<KeyNotFoundException>(() => ReadPacked(file, "Latin"));
    }

    /// <summary>
    /// Reads the header first, then takes the one language's file out of the pack and fills the
    /// dictionary from it. A language that wasn't packed ends in a KeyNotFoundException.
    /// </summary>
    private static Dictionary<string, string?> ReadPacked(string file, string language)
    {
        var pack = new FilePackageTextAsset.Reader(File.ReadAllBytes(file));
        pack.ReadHeader();
        var texts = new Dictionary<string, string?>();
        LanguageTextAsset.Reader(pack.GetFile(language), texts);
        return texts;
    }

    private void Write(string name, params string[] lines)
    {
        Directory.CreateDirectory(Path.Combine(folder, "main"));
        File.WriteAllLines(Path.Combine(folder, "main", name + ".txt"), lines);
    }
}
