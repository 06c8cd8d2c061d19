/*
 * Photographs every concrete panel type by starting this same executable once per type with the
 * shot command, several at a time. Save refreshes the content, lists the pictures, runs Take for
 * each, joins the files that exist into all.png and prints the complaints. Success is judged by a
 * child's standard output alone: blank text means no mistake.
 */
using System.Diagnostics;
using System.Globalization;
using BrassKey.Engine.Assets;
using BrassKey.Game.Frame.Panels;
using BrassKey.Workbench.Packing;
using BrassKey.Workbench.Play;

namespace BrassKey.Workbench.Rooms;

/// <summary>A picture of every panel with its example. Each is taken by a program of its own, so that none sees what another left behind.</summary>
internal static class PanelGallery
{
    private const double Scale = 0.5;

    /// <returns>Whether every panel could be shown without a mistake.</returns>
    public static bool Save(string folder, string language)
    {
        Directory.CreateDirectory(folder);
        ContentBuild.Refresh(ContentFolder.Find().Root);
        // Each path carries the type's name, which Take reads back as the panel to show.
        var pictures = typeof(UIPanelBase).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(UIPanelBase)) && !type.IsAbstract)
            .Select(type => Path.Combine(folder, $"{type.Name}.png"))
            .Order(StringComparer.Ordinal)
            .ToList();
        // AsOrdered keeps complaint i beside picture i, which the Zip below relies on.
        var complaints = pictures.AsParallel().AsOrdered().WithDegreeOfParallelism(Environment.ProcessorCount).Select(picture => Take(picture, language)).ToList();
        ContactSheet.Save([.. pictures.Where(File.Exists)], Path.Combine(folder, "all.png"));
        foreach (var (picture, complaint) in pictures.Zip(complaints).Where(item => item.Second.Length > 0)) Console.WriteLine($"{Path.GetFileNameWithoutExtension(picture)}: {complaint}");
        return complaints.TrueForAll(complaint => complaint.Length == 0);
    }

    private static string Take(string picture, string language)
    {
        string[] words = ["shot", Path.GetFileNameWithoutExtension(picture), picture, "--lang", language, "--scale", Scale.ToString(CultureInfo.InvariantCulture)];
        using var program = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, words) { RedirectStandardOutput = true })!;
        // Reading comes before waiting, because a child that fills the pipe would otherwise block
        // and never exit.
        var said = program.StandardOutput.ReadToEnd().Trim();
        program.WaitForExit();
        return said;
    }
}
