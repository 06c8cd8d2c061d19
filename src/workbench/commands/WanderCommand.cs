using System.Globalization;
using BrassKey.Engine.Assets;
using BrassKey.Workbench.Packing;
using BrassKey.Workbench.Play;

namespace BrassKey.Workbench.Commands;

/// <summary>Plays at random from the midst of written walk-throughs: whatever the player is in the middle of meets whatever can come in between.</summary>
public sealed class WanderCommand : ICommand
{
    private static readonly IReadOnlyList<Action<Wanderer, PlayFile, int>> Ways =
    [
        (player, walk, number) => player.BreakOff(walk, Intrusions.All[(number + (number / Intrusions.All.Count)) % Intrusions.All.Count]),
        (player, walk, _) => player.PlayPatiently(walk),
        (player, walk, _) => player.KeepHouse(walk),
    ];

    public string Name => "wander";

    public string Help =>
        "wander DIR [--hours 1] [--from 1] [--shots DIR]\n" +
        "                                               plays a folder's walk-throughs at random, with all that can come in between,\n" +
        "                                               and names what must not be; the same number always plays the same";

    public bool Run(IReadOnlyList<string> line)
    {
        var arguments = new Arguments(line, [], ["hours", "from", "shots"]);
        if (arguments.Words is not [var folder]) throw new UsageException("wander takes one folder.");
        ContentBuild.Refresh(ContentFolder.Find().Root);
        var walks = Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal).Select(PlayFile.Read).ToArray();
        var (hours, failures, number) = (0d, 0, (int)arguments.Number("from", 1));
        for (; hours < arguments.Number("hours", 1); number++)
        {
            var (played, isSound) = Play(walks[number % walks.Length], number, arguments.Option("shots") ?? "out");
            hours += played;
            if (!isSound) failures++;
        }

        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{hours:0.0} hours played, up to number {number - 1}. {failures} failed."));
        return failures == 0;
    }

    private static (double Hours, bool IsSound) Play(PlayFile walk, int number, string pictures)
    {
        using var data = new TemporaryFolder();
        using var player = new Player(data.Path);
        using var watch = new StallWatch(player).Start();
        var wanderer = new Wanderer(player, new Random(number));
        try
        {
            Ways[number % Ways.Count](wanderer, walk, number);
            return (wanderer.HoursPlayed, true);
        }
        catch (PlayFailure failure)
        {
            Console.WriteLine($"{number}: {failure.Message}");
            foreach (var deed in wanderer.Trail) Console.WriteLine($"    {deed}");
            Directory.CreateDirectory(pictures);
            player.Host.Save(Path.Combine(pictures, $"wander_{number}.png"));
            return (wanderer.HoursPlayed, false);
        }
    }
}
