/*
 * Plays a walk-through in a Player, either whole from a file or step by step from standard input.
 * Both ways refresh the content first and use a temporary data folder, so a run starts without
 * earlier saves. A file that plays to its end succeeds; a PlayFailure is printed, pictured if
 * possible, and makes the command fail.
 */
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Workbench.Packing;
using BrassKey.Workbench.Play;

namespace BrassKey.Workbench.Commands;

/// <summary>Plays written walk-throughs.</summary>
public sealed class PlayCommand : ICommand
{
    public string Name => "play";

    public string Help =>
        "play FILE.json|- [--shots DIR] [--lang Arabic] [--window]\n" +
        "                                               plays a walk-through on the real screens; - takes its lines one by one\n" +
        "                                               in the real window and in real time with --window";

    public bool Run(IReadOnlyList<string> line)
    {
        var arguments = new Arguments(line, ["window"], ["shots", "lang"]);
        if (arguments.Words is not [var path]) throw new UsageException("play takes one file.");
        ContentBuild.Refresh(ContentFolder.Find().Root);
        using var data = new TemporaryFolder();
        var pictures = arguments.Option("shots") ?? "out";
        // The using order matters: the watch is disposed first, then the player it observes, and
        // the data folder last.
        using var player = new Player(data.Path, pictures, arguments.Has("window"), arguments.Language);
        using var watch = new StallWatch(player).Start();
        try
        {
            if (path == "-")
            {
                PlayLines(player);
                return true;
            }

            player.Run(PlayFile.Read(path));
            // These lines are printed for the reader and don't change the result.
            foreach (var text in player.Tight) Console.WriteLine(text);
            Console.WriteLine($"{Path.GetFileName(path)}: played to the end.{Sheet()}");
            return true;
        }
        catch (PlayFailure failure)
        {
            Console.WriteLine(failure.Message);
            // A picture needs a running game, so a failure that leaves none ends here with the
            // message alone.
            if (!player.IsRunning) return false;
            player.Shoot($"{Path.GetFileNameWithoutExtension(path)}_stuck");
            Console.WriteLine($"That moment is the last picture.{Sheet()}");
            return false;
        }

        // Saves the contact sheet as a side effect and returns the sentence about it, or nothing
        // when there are no pictures. It has to be called after the last Shoot, or that picture is
        // missing from the sheet.
        string Sheet()
        {
            if (player.Pictures.Count == 0) return string.Empty;
            var sheet = Path.Combine(pictures, $"{Path.GetFileNameWithoutExtension(path)}_sheet.png");
            ContactSheet.Save(player.Pictures, sheet);
            return $" All pictures at a glance: {sheet}";
        }
    }

    /// <summary>Answers each line with a picture, for somebody who knows no more than a player does.</summary>
    private static void PlayLines(Player player)
    {
        for (var number = 1; Console.ReadLine() is { } line; number++)
        {
            try
            {
                using var step = JsonDocument.Parse(line);
                // The element is valid until the document is disposed, so the step has to finish
                // inside this block.
                player.Run(step.RootElement);
            }
            catch (Exception exception) when (exception is PlayFailure or JsonException or InvalidOperationException)
            {
                Console.WriteLine(exception.Message);
            }

            // This stands outside the try, so a line that failed is answered with a picture as
            // well.
            Console.WriteLine(player.Shoot($"{number}"));
        }
    }
}
