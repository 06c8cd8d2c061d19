using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Input;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Start;

namespace BrassKey.Workbench.Rooms;

/// <summary>The authors' own rooms, which the game is not shipped with, beside the game's content.</summary>
public static class RoomGame
{
    public const string Rehearsal = "rooms/rehearsal";
    public const string Gallery = "rooms/gallery";

    /// <summary>The game as it is, able to show these rooms too.</summary>
    public static GameSetup Setup(string dataFolder, Action? firstScreen = null)
    {
        var setup = BrassKeyGame.Setup(dataFolder, firstScreen);
        return setup with
        {
            Components = [.. setup.Components, typeof(RoomGame).Assembly],
            Content = ContentFolder.Find().Include(Path.Combine(AppContext.BaseDirectory, "rooms")),
            LogSink = Complain,
        };
    }

    /// <summary>What the game only mentions, as public clocks that don't answer, would stand between an author's own lines.</summary>
    public static void Complain(LogEntry entry)
    {
        if (entry.IsFailure) Console.Error.WriteLine(entry.Trace);
    }

    /// <summary>Shows any template as a screen of its own.</summary>
    /// <returns>Null when there is no such template, or one with mistakes, which the log names.</returns>
    public static SceneObject? Open(string key)
    {
        Fingers.Current.TakesTwo = true;
        return AssetLibrary.Current.Load<Template>(key)?.Create(UIPanelManager._Instance.CanvasRoot.Object);
    }
}
