using BrassKey.Engine.Assets;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Case.Scripts.Stories;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Game.Tests.Case.Scripts.Stories;

/// <summary>The real game with a story of the pipe post, for a player who knows how replies work.</summary>
public sealed class ChatGame : RealGame
{
    private const string Own = "own";

    private readonly string overlay = Directory.CreateTempSubdirectory("brasskey").FullName;

    /// <param name="story">A story on the shelf, or one written here, with the words of the first.</param>
    public ChatGame(string story)
    {
        var isOwn = story.StartsWith('{');
        Open(() => { }, content: isOwn ? Write(story) : null);
        Host.Step(2);
        TutorialManager.TutorialData.tavg_normal_option = TutorialManager.TutorialData.tavg_special_option = true;
        Data = new LevelListData { ID = isOwn ? Own : story, status = LevelStatus.open };
        Panels.ShowPanel(UICommon.TAVG_PANEL, new DecodeLevelCommand
        {
            curLvConfigAsset = new() { key = Data.ID, type = LevelType.TAVG }, LevelListData = Data,
        });
        for (var frames = 0; frames < 300 && !Find<TAVGBegin>().Object.Active; frames++) Host.Step();
        Directory.Delete(overlay, recursive: true);
    }

    public LevelListData Data { get; }

    /// <summary>The notes that the player sees.</summary>
    public static int Notes => Panels.CanvasRoot.Object.AllBelow<TAVGDialog>().Count(note => note.Object.Alpha > 0);

    private ContentFolder Write(string story)
    {
        var content = ContentFolder.Find();
        File.WriteAllText(Path.Combine(overlay, "Config.json"), story);
        File.Copy(Path.Combine(content.Root, "packed", "cases", "t01.bytes"), Path.Combine(overlay, "texts.bytes"));
        File.WriteAllText(Path.Combine(overlay, "assets.json"), $$"""
            {"assets": [{"key": "{{Own}}/Config.json", "file": "Config.json"}, {"key": "Language/{{Own}}.bytes", "file": "texts.bytes"}]}
            """);
        return content.Overlay(overlay);
    }
}
