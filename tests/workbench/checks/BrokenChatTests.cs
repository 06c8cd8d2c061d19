/*
 * Checks that ChatCheck finds the mistakes in a pipe post story. Each row changes the real story
 * t01 by a text replacement, writes the result to a temporary folder and lists it under the
 * story's own key, so that the overlay puts it in the real one's place. A headless host then loads
 * that content, and the check runs on the current asset library.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Game.Frame.Start;
using BrassKey.Workbench.Checks.Cases;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Tests.Checks;

/// <summary>Stories of the pipe post as authors get them wrong.</summary>
public sealed class BrokenChatTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// One change can bring two complaints. With [11, 13] cut to [13], nothing leads to note 11 any
    /// more, nor to note 12 behind it. With note 12 renamed to 11, there are two notes 11, and the
    /// link from 11 to 12 leads nowhere.
    /// </summary>
    [Theory]
    [InlineData("\"nextID\": [14]", "\"nextID\": [41]", "note 13 leads to 41, which isn't there.")]
    [InlineData("\"nextID\": [11, 13]", "\"nextID\": [13]", "nothing leads to note 11.", "nothing leads to note 12.")]
    [InlineData("\"nextID\": [7, 8]", "\"nextID\": [8, 7]", "of the replies to note 6 the truth has to stand first.")]
    [InlineData("\"ID\": 12", "\"ID\": 11", "two notes have the ID 11.", "note 11 leads to 12, which isn't there.")]
    [InlineData("-999", "999", "the story can't be won.")]
    [InlineData("\"Chat_14\"", "\"Chat_41\"", "the text \"Chat_41\" isn't written.")]
    [InlineData("\"broom_in_bed\"", "\"mop_in_bed\"", "there is no picture \"t01/Atlas#mop_in_bed\".")]
    [InlineData("{\"1\": \"porter\"}", "{}", "role 1 writes, but has no picture.")]
    [InlineData("\"protagonist\"", "\"protagonists\"", "protagonists")]
    public void The_check_says_what_is_wrong(string right, string wrong, params string[] complaints)
    {
        var content = ContentFolder.Find();
        ContentBuild.Refresh(content.Root);
        var story = File.ReadAllText(Path.Combine(content.Root, "cases", "t01", "Config.json"));
        File.WriteAllText(Path.Combine(folder, "Config.json"), story.Replace(right, wrong, StringComparison.Ordinal));
        File.WriteAllText(Path.Combine(folder, "assets.json"), """{"assets": [{"key": "t01/Config.json", "file": "Config.json"}]}""");
        using var host = new HeadlessHost(BrassKeyGame.Setup(Path.Combine(folder, "data")) with { Content = content.Overlay(folder), LogSink = _ => { } });
        host.Step();
        var found = ChatCheck.Run(AssetLibrary.Current).ToList();
        Assert.All(complaints, complaint => Assert.Contains(found, line => line.Contains(complaint, StringComparison.Ordinal)));
        // The counts must agree as well, so a mistake may not draw further complaints. A row whose
        // text is no longer in the story changes nothing and fails for want of its complaint.
        Assert.Equal(complaints.Length, found.Count);
    }
}
