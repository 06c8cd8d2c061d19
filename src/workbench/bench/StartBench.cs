/*
 * Builds the program in Release and starts it as a process of its own, because only that shows the
 * whole cost of a start. Run first tries to open a hidden window and yields nothing if that fails,
 * or if the build does. FirstPicture then starts the program with a fresh data folder, waits for
 * the time it reports on its error stream, and ends it.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using BrassKey.Engine.Assets;

namespace BrassKey.Workbench.Bench;

/// <summary>Starts the real program and asks it how long its first picture took.</summary>
public static partial class StartBench
{
    private const int Rounds = 3;
    private const int PatienceSeconds = 30;

    public static IEnumerable<(string Name, double Value, double Goal)> Run()
    {
        using (var window = HiddenWindow.Open("the start of the program", 1, 1))
        {
            if (window is null) yield break;
        }

        var app = Path.GetFullPath("../src/app", ContentFolder.Find().Root);
        using (var build = Process.Start(new ProcessStartInfo("dotnet", ["build", app, "-c", "Release", "-v", "quiet", "-nologo"]) { RedirectStandardOutput = true })!)
        {
            // The output is read to its end before waiting: a build that filled the pipe would
            // otherwise block, and both would wait forever.
            build.StandardOutput.ReadToEnd();
            build.WaitForExit();
            if (build.ExitCode != 0)
            {
                Console.WriteLine("The start of the program is not measured: it can't be built.");
                yield break;
            }
        }

        // The first start warms the disk.
        var best = double.MaxValue;
        // With <= there are four starts, one more than Rounds.
        for (var round = 0; round <= Rounds; round++) best = double.Min(best, FirstPicture(Path.Combine(app, "bin", "Release", "net10.0", "BrassKeyHotel.dll")));
        yield return ("from the start of the program to its first picture, ms", best, 1500);
    }

    private static double FirstPicture(string program)
    {
        using var data = new TemporaryFolder();
        using var game = Process.Start(new ProcessStartInfo("dotnet", [program, "--timing", "--data", data.Path]) { RedirectStandardError = true })!;
        // Reading on another task lets the wait below give up after 30 seconds. A program that
        // ends without the line closes the stream, which gives infinity.
        var told = Task.Run(() =>
        {
            while (game.StandardError.ReadLine() is { } line)
            {
                if (FirstPictureLine().Match(line) is { Success: true } match) return double.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture);
            }

            return double.PositiveInfinity;
        });
        var isTold = told.Wait(TimeSpan.FromSeconds(PatienceSeconds));
        game.Kill();
        // Kill doesn't wait, so this does: the program must be gone before its data folder is
        // disposed of.
        game.WaitForExit();
        return isTold ? told.Result : double.PositiveInfinity;
    }

    [GeneratedRegex("First picture after ([0-9]+) ms")]
    private static partial Regex FirstPictureLine();
}
