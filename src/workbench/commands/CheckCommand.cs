/*
 * Refreshes the packed content, starts the game without a window on a temporary data folder, and
 * prints each distinct problem that ContentCheck finds. The refresh comes before the host, so that
 * the game starts on current content.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Game.Frame.Start;
using BrassKey.Workbench.Checks;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Commands;

/// <summary>Checks all authored content.</summary>
public sealed class CheckCommand : ICommand
{
    public string Name => "check";

    public string Help => "check                                        checks all content and names every mistake";

    public bool Run(IReadOnlyList<string> line)
    {
        var content = ContentFolder.Find().Root;
        ContentBuild.Refresh(content);
        using var data = new TemporaryFolder();
        // Declared after the folder, the host is disposed before it. Log entries are swallowed,
        // which keeps the output to the problems.
        using var host = new HeadlessHost(BrassKeyGame.Setup(data.Path, () => { }) with { LogSink = _ => { } });
        host.Step();
        var problems = ContentCheck.Run().Distinct().ToList();
        problems.ForEach(Console.WriteLine);
        // Unfinished translations are printed as a notice and don't make the check fail.
        if (Translation.Unfinished(content) is { Count: > 0 } unfinished)
            Console.WriteLine($"Texts that are still English, which \"translate\" lists: {string.Join(", ", unfinished.Select(item => $"{item.Language} {item.Missing}"))}.");
        Console.WriteLine(problems.Count == 0 ? "All content is sound." : $"Mistakes: {problems.Count}.");
        return problems.Count == 0;
    }
}
