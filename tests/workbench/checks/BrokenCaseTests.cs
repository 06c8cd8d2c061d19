/*
 * Checks that broken cases are reported and that the game survives them. For each test the
 * constructor writes one copy of the practice case per entry of Mistakes, plus a newly drafted
 * case, into a temporary folder and lays that folder over the real content of a headless host. One
 * test compares the check's problems with Mistakes; the other opens the cases one after another in
 * the running game. Both rely on the host having been built and stepped after the cases were
 * written.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Start;
using BrassKey.Workbench.Checks;
using BrassKey.Workbench.Drafts;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Tests.Checks;

/// <summary>Cases as authors get them wrong: the practice case with one mistake each.</summary>
public sealed class BrokenCaseTests : IDisposable
{
    /// <summary>The case's key, what its author wrote instead of what, and what the check has to say.</summary>
    private static readonly (string Key, string Right, string Wrong, string[] Complaint)[] Mistakes =
    [
        ("reference", "\"opens\": \"deskView\"", "\"opens\": \"deskVeiw\"", ["desk", "deskVeiw"]),
        ("result", "\"resultType\": \"PlayerComeIn\"", "\"resultType\": \"PlayerComesIn\"", ["readingStart", "PlayerComesIn"]),
        ("component", "\"rooms\": [", "\"component\": \"DecodeControl\", \"rooms\": [", ["CtrlPanel", "DecodeControl"]),
        ("picture", "\"#reading_rug\"", "\"#reading_rugs\"", ["rug", "reading_rugs"]),
        ("unseen", "\"#reading_rug\"", "null", ["reading_rug"]),
        ("wrong_item", "\"item p_key\": {\"show\"", "\"item p_key\": {\"refuse\": true, \"show\"", ["waits no longer"]),
        ("hidden", "{\"wait 2\":", "{\"wait 1\": {\"win\": true}, \"wait 2\":", ["WaitTime", "only the first counts"]),
        ("nowhere", "\"item p_key\": {\"refuse\": true", "\"brought p_key\": {\"refuse\": true", ["table", "\"opens\""]),
        ("unfound", "\"item p_key\": {\"refuse\"", "\"item p_kye\": {\"refuse\"", ["p_kye", "\"take\""]),
        ("afar", "\"brought p_key\": {", "\"arrive\": {", ["trunk", "\"brought p_key\""]),
        ("left", "\"said parrot\": {", "\"said parrot\": {\"win\": true, ", ["parrot", "\"waits\""]),
        ("unwon", "{\"win\": true}", "{\"hush\": true}", ["nobody can win"]),
        ("motion", "\"children\": [\"#music_box\"]", "\"children\": [{\"name\": \"boy\", \"skeleton\": {\"Data\": \"timo\", \"Animation\": \"idel\"}}, \"#music_box\"]", ["boy", "idel", "idle"]),
        ("twins", "\"id\": 5, ", "\"id\": 4, ", ["desk", "books"]),
        ("outside", "\"walk\": [0, -174, \"Up\"], \"opens\": \"trunkView\"", "\"walk\": [0, -774, \"Up\"], \"opens\": \"trunkView\"", ["trunkOpen", "outside"]),
        ("nobody", "\"rooms\": [", "\"component\": \"HelperCtrl\", \"rooms\": [", ["DecodeCtrl"]),
        ("comma", "\"children\": [", "\"children\": [[", []),
    ];

    /// <summary>
    /// Holds the broken cases and, under "data", the host's own data, so it has to outlive the
    /// host.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly HeadlessHost host;

    public BrokenCaseTests()
    {
        var content = ContentFolder.Find();
        ContentBuild.Refresh(content.Root);
        var practice = Path.Combine(content.Root, "cases", "practice");
        var scene = File.ReadAllText(Path.Combine(practice, "CtrlPanel.json"));
        // Only the first occurrence of the right text is exchanged. If the practice case no longer
        // contains it, IndexOf gives -1 and Remove throws, so both tests fail here: whoever edits
        // the practice scene has to keep these snippets or change Mistakes too.
        foreach (var (key, right, wrong, _) in Mistakes)
        {
            var place = scene.IndexOf(right, StringComparison.Ordinal);
            WriteCase(key, scene.Remove(place, right.Length).Insert(place, wrong), Path.Combine(practice, "CtrlPanel.svg"));
        }

        // A case that was only begun has no mistakes yet.
        var drawing = Path.Combine(content.Root, "cases", "058");
        // The draft learns through the lambda whether the content has a given key. Its scene and
        // hints are written out like the others, but it isn't in Mistakes, so a complaint about it
        // would upset the count in the first test.
        var begun = new CaseDraft("058", drawing, key => content.Matching(key).Count > 0);
        WriteCase("begun", begun.Scene, Path.Combine(drawing, "CtrlPanel.svg"), begun.Hints);

        host = new HeadlessHost(BrassKeyGame.Setup(Path.Combine(folder, "data")) with
        {
            Content = content.Overlay(folder), LogSink = _ => { },
        });
        host.Step();
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Each key must turn up in exactly one problem, and that problem must contain each part of its
    /// complaint. "comma" lists no parts, as its doubled bracket only has to be reported somehow.
    /// The search is for "key/CtrlPanel.json" anywhere in the line, so no key may be the ending of
    /// another: "item" would also be found in "wrong_item".
    /// </summary>
    [Fact]
    public void The_check_names_file_and_object_and_finds_nothing_else()
    {
        var problems = ContentCheck.Run().Distinct().ToList();
        foreach (var (key, _, _, complaint) in Mistakes)
        {
            var found = Assert.Single(problems, problem => problem.Contains($"{key}/CtrlPanel.json", StringComparison.Ordinal));
            Assert.All(complaint, part => Assert.Contains(part, found, StringComparison.Ordinal));
        }

        // With one problem for each mistake, an equal total shows that neither the begun case nor
        // the rest of the content was complained about.
        Assert.Equal(Mistakes.Length, problems.Count);
    }

    /// <summary>
    /// Enters each case in turn on the same host. Six of the mistakes keep the panel from showing:
    /// reference, result, component, picture, nobody and comma. The others open in spite of their
    /// complaint, and the untouched practice case comes last as the control. A refused case also
    /// has to leave no panel of the case before it: "nobody" follows "outside", which opens.
    /// </summary>
    [Fact]
    public void The_game_goes_on_without_them()
    {
        host.Advance(10);
        foreach (var key in Mistakes.Select(mistake => mistake.Key).Append("practice"))
        {
            LevelManager.Instance.DecodeEnter(new LevelListData { ID = key, status = LevelStatus.open }, new LevelConfigAssetData { key = key, multiple = true });
            host.Advance(3);
            // Two things with one id can still be played with, and so on.
            Assert.Equal((key, key is "twins" or "nowhere" or "unseen" or "wrong_item" or "hidden" or "unfound" or "afar" or "left" or "unwon" or "motion" or "outside" or "practice"), (key, UIPanelManager._Instance.CheckPanelShow(UICommon.DECODE_PANEL)));
        }

        Assert.True(UIPanelManager._Instance.CheckPanelShow(UICommon.DECODE_TARGET_DETAIL_PANEL));
    }

    /// <summary>
    /// Writes a case folder with its own asset list. Scene and drawing share one key and differ
    /// only in their file. File.Copy refuses to overwrite, so each key can be written only once.
    /// </summary>
    private void WriteCase(string key, string scene, string drawing, string hints = "{}")
    {
        var written = Directory.CreateDirectory(Path.Combine(folder, key)).FullName;
        File.WriteAllText(Path.Combine(written, "CtrlPanel.json"), scene);
        File.WriteAllText(Path.Combine(written, "TipAsset.json"), hints);
        File.Copy(drawing, Path.Combine(written, "CtrlPanel.svg"));
        File.WriteAllText(Path.Combine(written, "assets.json"), $$"""
            {"assets": [{"key": "{{key}}/CtrlPanel", "file": "CtrlPanel.json"}, {"key": "{{key}}/CtrlPanel", "file": "CtrlPanel.svg"}, {"key": "{{key}}/TipAsset.asset", "file": "TipAsset.json"}]}
            """);
    }
}
