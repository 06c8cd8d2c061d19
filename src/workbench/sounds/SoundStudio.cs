using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.ExceptionServices;
using System.Text;
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds;

/// <summary>Makes every sound of the game from nothing. The same code always makes the same files.</summary>
public static class SoundStudio
{
    /// <summary>Writes all sounds and their list into the folder. Needs the command "oggenc" (package vorbis-tools).</summary>
    public static void MakeAll(string outputFolder)
    {
        Directory.CreateDirectory(outputFolder);
        try
        {
            Parallel.ForEach(Catalogue.Recordings, recording => Make(recording, outputFolder));
        }
        catch (AggregateException faults)
        {
            // Without the packer each of them fails, for the same reason.
            ExceptionDispatchInfo.Throw(faults.InnerExceptions[0]);
        }

        File.WriteAllText(Path.Combine(outputFolder, "assets.json"), List());
    }

    private static void Make(Recording recording, string folder)
    {
        var target = Path.Combine(folder, recording.File);
        var wave = Path.ChangeExtension(target, ".wav");
        var tape = recording.Make();
        if (recording.IsMusic)
        {
            Master.Music(tape);
            WaveFile.Write(wave, tape.Left, tape.Right);
        }
        else WaveFile.Write(wave, Master.Effect(tape, recording.Softer));

        try
        {
            Pack(wave, target);
        }
        finally
        {
            File.Delete(wave);
        }
    }

    private static void Pack(string wave, string target)
    {
        try
        {
            using var packer = Process.Start("oggenc", ["--quiet", "--quality", "2", "--serial", "1", "--output", target, wave]);
            packer.WaitForExit();
            if (packer.ExitCode != 0) throw new IOException($"oggenc could not write {target}");
        }
        catch (Win32Exception fault)
        {
            throw new IOException("The sounds are packed with the command 'oggenc'; install the package vorbis-tools", fault);
        }
    }

    /// <summary>The list as authors keep it: a line each with a comma behind it, so that two of them can add sounds at once.</summary>
    private static string List()
    {
        var list = new StringBuilder("{\n  \"assets\": [\n");
        foreach (var sound in Catalogue.Recordings)
            list.Append(CultureInfo.InvariantCulture, $$"""    {"key": "{{sound.Key}}", "file": "{{sound.File}}", "labels": ["{{sound.Label}}"]},""").Append('\n');
        return list.Append("  ]\n}\n").ToString();
    }
}
