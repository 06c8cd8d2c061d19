/*
 * Runs the chosen benches, or all of them when none is named, and prints each measure with its
 * goal. The command fails when at least one value lies above its goal; a value equal to it passes.
 */
using System.Globalization;
using BrassKey.Workbench.Bench;

namespace BrassKey.Workbench.Commands;

/// <summary>Measures what the game promises; smaller is better in every line.</summary>
public sealed class BenchCommand : ICommand
{
    private static readonly IReadOnlyList<Func<IEnumerable<(string Name, double Value, double Goal)>>> Benches =
    [
        HouseBench.Run, FrameBench.Run, ScreenBench.Run, StartBench.Run, IdleBench.Run, AvlTreeBench.Run, MatrixBench.Run, SpatialBench.Run,
        PathBench.Run, TriggerBench.Run,
    ];

    public string Name => "bench";

    public string Help => "bench [HouseBench ...]                       prints name, value and goal of every measure, or of some (use -c Release)";

    public bool Run(IReadOnlyList<string> line)
    {
        var missed = 0;
        var known = Benches.Select(NameOf).ToList();
        // Names are checked before anything is measured, so a typing error doesn't surface after a
        // long run.
        if (line.Except(known, StringComparer.OrdinalIgnoreCase).FirstOrDefault() is { } stranger)
            throw new UsageException($"There is no bench \"{stranger}\"; choose from {string.Join(", ", known)}.");
        var chosen = Benches.Where(bench => line.Count == 0 || line.Contains(NameOf(bench), StringComparer.OrdinalIgnoreCase));
        foreach (var (name, value, goal) in chosen.SelectMany(bench => bench()))
        {
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}\t{value:0.####}\t{goal:0.####}"));
            if (value > goal) missed++;
        }

        if (missed > 0) Console.WriteLine($"{missed} goals were missed.");
        return missed == 0;
    }

    /// <summary>
    /// A bench is known by the class that declares its method, so the list needs method groups; a
    /// lambda would carry another class's name.
    /// </summary>
    private static string NameOf(Delegate bench) => bench.Method.DeclaringType!.Name;
}
