/*
 * Checks what ContentBuild makes of case folders: the level list with its chapters, and the keys
 * under which a case's files are found. The constructor writes the smallest content that can be
 * built, each test adds its cases, and Built then refreshes the folder and opens it.
 */
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Tests.Packing;

public sealed class CaseFolderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    public CaseFolderTests()
    {
        Write("assets.json", """{"assets": []}""");
        Write("texts/main/languages.txt", "English = English");
        Write("texts/main/English.txt", "yes = Yes");
        Write("cases/list/assets.json", """{"assets": []}""");
        Write("cases/list/chapters.json", """[{"key": "00"}, {"key": "01"}]""");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Cases_take_their_places_whatever_their_numbers_are()
    {
        // Chapter and place decide, not the folder's number: 003 has place 1 and stands before 002
        // with place 3. The murder 004 becomes a section of its own after its chapter instead of
        // standing between them. 005 names a chapter that chapters.json doesn't have and is left
        // out, as is practice, which has no case.json.
        Write("cases/001/case.json", """{"chapter": "01", "place": 1, "coin": 5}""");
        Write("cases/002/case.json", """{"chapter": "00", "place": 3}""");
        Write("cases/003/case.json", """{"chapter": "00", "place": 1}""");
        Write("cases/004/case.json", """{"chapter": "00", "place": 2, "clue": true}""");
        Write("cases/005/case.json", """{"chapter": "07", "place": 1}""");
        Write("cases/practice/notes.txt", string.Empty);

        var list = File.ReadAllText(Built().Matching("LevelList/LevelConfigAsset.asset")[0].File);
        using var json = JsonDocument.Parse(list);
        // Turns each section into one line for comparing: a murder into its key, a chapter into
        // its key followed by those of its cases, such as "00 003 002".
        var sections = json.RootElement.GetProperty("component").GetProperty("chapters").EnumerateArray().Select(section =>
            section.TryGetProperty("murder", out var murder)
                ? murder.GetProperty("key").GetString()!
                : string.Join(' ', section.GetProperty("datas").EnumerateArray().Select(item => item.GetProperty("key")).Prepend(section.GetProperty("key"))));
        Assert.Equal(["00 003 002", "004", "01 001"], sections);
    }

    [Fact]
    public void Files_and_drawn_items_are_known_by_their_names()
    {
        // The files are empty, so their keys can come only from their names. Most get the case's
        // number in front, as stamp becomes 001_stamp; 001_motion already has it, and sfx_moo does
        // without.
        string[] files = ["CtrlPanel.svg", "CtrlPanel.json", "TipAsset.json", "kolb.puppet.json", "001_motion.json", "stamp.svg", "p_own.json", "sfx_moo.ogg"];
        foreach (var file in files) Write($"cases/001/{file}", string.Empty);
        Write("cases/001/001_items.svg", """<svg xmlns="http://www.w3.org/2000/svg"><g id="p_own"/><g id="c_drawn"/><g id="p7"/><g id="leaf"/></svg>""");

        // 001/CtrlPanel stands here twice, for drawing and scene. p_own is both a file and a drawn
        // group but gets one key, and the group "leaf" gets none.
        Assert.Equal(
            [
                "001/CtrlPanel", "001/CtrlPanel", "001/PckItems/c_drawn", "001/PckItems/p7", "001/PckItems/p_own", "001/TipAsset.asset", "001_items", "001_kolb",
                "001_motion", "001_stamp", "sfx_moo",
            ],
            Built().Entries.Select(entry => entry.Key).Where(key => key.StartsWith("001", StringComparison.Ordinal) || key.StartsWith("sfx", StringComparison.Ordinal))
                .Order(StringComparer.Ordinal));
    }

    /// <summary>
    /// Refresh has to come first, because it writes the lists that ContentFolder then reads.
    /// Content with any problem fails the test here, before its entries are looked at.
    /// </summary>
    private ContentFolder Built()
    {
        ContentBuild.Refresh(folder);
        var content = new ContentFolder(folder);
        Assert.Empty(content.Problems);
        return content;
    }

    private void Write(string name, string text)
    {
        var file = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
