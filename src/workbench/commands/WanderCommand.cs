/*
 * Plays written walk-throughs in random variations until the wanted hours of play are reached, and
 * reports what failed. Run turns the folder or files into a list of plays, a walk paired with a
 * way to play it, and picks from it by a running number. Play gives that pair a fresh player with
 * a data folder of its own, and seeds the random choices with the same number. A PlayFailure is
 * printed and counted and the next number follows; any other exception ends the command.
 */
using System.Globalization;
using BrassKey.Engine.Assets;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Workbench.Packing;
using BrassKey.Workbench.Play;

namespace BrassKey.Workbench.Commands;

/// <summary>Plays at random from the midst of written walk-throughs: whatever the player is in the middle of meets whatever can come in between.</summary>
public sealed class WanderCommand : ICommand
{
    /// <summary>A prime, so that numbers in a row play different walks in different ways, and in the end all of them.</summary>
    private const long Stride = 7919;

    public string Name => "wander";

    public string Help =>
        "wander DIR|FILE... [--hours 1] [--from 1] [--lang Arabic] [--shots DIR]\n" +
        "                                               plays a folder's walk-throughs at random, with all that can come in between,\n" +
        "                                               and names what must not be; with the files of cases it only sees whether they\n" +
        "                                               can still be won, whatever was done in them;\n" +
        "                                               the same number always plays the same";

    public bool Run(IReadOnlyList<string> line)
    {
        var arguments = new Arguments(line, [], ["hours", "from", "lang", "shots"]);
        if (arguments.Words.Count == 0) throw new UsageException("wander takes a folder or files.");
        var content = ContentFolder.Find().Root;
        ContentBuild.Refresh(content);
        var plays = Plays(arguments.Words, [.. CaseFolder.In(content).Where(item => File.Exists(item.ListEntry)).Select(item => item.Key)]);
        if (plays.Count == 0) throw new UsageException("No case of the game's list is played there.");
        var language = arguments.Language;
        var (hours, failures, number) = (0d, 0, (int)arguments.Number("from", 1));
        for (; hours < arguments.Number("hours", 1); number++)
        {
            // The product is a long, so a high number does not overflow. With 6 plays, numbers 1,
            // 2 and 3 give places 5, 4 and 3. The place depends on the count, so a number repeats
            // its play only with the same list of walks.
            var (walk, way) = plays[(int)(number * Stride % plays.Count)];
            var (played, isSound) = Play(walk, way, number, language, arguments.Option("shots") ?? "out");
            hours += played;
            if (!isSound) failures++;
        }

        // The loop has already stepped on, so the last number played is one less.
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{hours:0.0} hours played, up to number {number - 1}. {failures} failed."));
        return failures == 0;
    }

    /// <summary>All walks with the ways to play them.</summary>
    private static List<(PlayFile Walk, Action<Wanderer, PlayFile, int> Way)> Plays(IReadOnlyList<string> paths, HashSet<string> cases)
    {
        var isFolder = paths is [var folder] && Directory.Exists(folder);
        var plays = new List<(PlayFile, Action<Wanderer, PlayFile, int>)>();
        foreach (var walk in (isFolder ? Directory.GetFiles(paths[0], "*.json") : paths).Order(StringComparer.Ordinal).Select(PlayFile.Read))
        {
            // In a folder, a walk of a listed case yields three plays and another walk two; given
            // as files, one or none.
            if (walk.Entry is { Case: var key } && cases.Contains(key)) plays.Add((walk, (player, played, _) => player.WinAnyway(played)));
            if (!isFolder) continue;
            // The quotient shifts the choice by one after each full round, so that a walk whose
            // turn comes at regular distances doesn't meet the same intrusion again and again.
            // With 5 of them, numbers 3, 8 and 13 would take places 3, 4 and 0.
            plays.Add((walk, (player, played, number) => player.BreakOff(played, Intrusions.All[(number + (number / Intrusions.All.Count)) % Intrusions.All.Count])));
            plays.Add((walk, (player, played, _) => player.KeepHouse(played)));
        }

        return plays;
    }

    private static (double Hours, bool IsSound) Play(PlayFile walk, Action<Wanderer, PlayFile, int> way, int number, SystemLanguageExtend? language, string pictures)
    {
        // Disposal runs backwards: the watch ends first, then the player, and the folder goes
        // last, when the player is done with it.
        using var data = new TemporaryFolder();
        using var player = new Player(data.Path, language: language);
        using var watch = new StallWatch(player).Start();
        var wanderer = new Wanderer(player, new Random(number));
        try
        {
            way(wanderer, walk, number);
            return (wanderer.HoursPlayed, true);
        }
        catch (PlayFailure failure)
        {
            Console.WriteLine($"{number}, {walk.Name}: {failure.Message}");
            foreach (var deed in wanderer.Trail) Console.WriteLine($"    {deed}");
            Directory.CreateDirectory(pictures);
            player.Host.Save(Path.Combine(pictures, $"wander_{number}.png"));
            return (wanderer.HoursPlayed, false);
        }
    }
}
