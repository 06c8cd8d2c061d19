/*
 * Feeds SoundCheck computed waves with known faults and compares its sentences exactly, then runs
 * it over the game's own sound folder, which must yield none.
 */
using BrassKey.Engine.Sound;
using BrassKey.Workbench.Sounds;

namespace BrassKey.Workbench.Tests.Sounds;

public class SoundCheckTests
{
    private const int Rate = 8000;

    /// <summary>
    /// Over four seconds the 100 Hz tone makes 400 whole waves, so its end meets its start; at
    /// 100.125 Hz it makes 400.5 and jumps from about -0.5 back to 0.5. The faded end falls from
    /// 0.5 to 0.05, a tenth, hence 20 dB.
    /// </summary>
    public static TheoryData<string, bool, Func<double, double>, string?> Signals => new()
    {
        { "a tone that closes", true, time => 0.5 * Tone(time), null },
        { "nothing", false, _ => 0, "x.ogg is silent." },
        { "a long tail", false, time => time < 1 ? Tone(time) * 0.9 : 0, "x.ogg ends with 3.0 seconds of silence." },
        { "cut peaks", false, time => Math.Clamp((time < 2 ? 0.5 : 2) * Tone(time), -1, 1),
            "x.ogg is clipped, first at 2.00 seconds." },
        { "half a wave too much", true, time => 0.5 * Math.Cos(time * Math.PI * 2 * 100.125),
            "x.ogg clicks where its end meets its beginning." },
        { "the same as an effect", false, time => 0.5 * Math.Cos(time * Math.PI * 2 * 100.125), null },
        { "a faded end", true, time => Tone(time) * (time < 2 ? 0.5 : 0.05), "x.ogg gets 20 dB louder where it begins anew." },
    };

    [Theory]
    [MemberData(nameof(Signals))]
    public void Every_fault_gives_its_sentence(string signal, bool loops, Func<double, double> wave, string? problem)
    {
        // Takes 32,000 samples, four seconds; a wave must stay within -1 to 1 to fit a short.
        short[] samples = [.. Enumerable.Range(0, 4 * Rate).Select(i => (short)(wave((double)i / Rate) * short.MaxValue))];
        string[] expected = problem is null ? [] : [problem];
        Assert.True(expected.SequenceEqual(SoundCheck.Clip(new SoundClip("x.ogg", samples, Rate, 1), loops)), signal);
    }

    [Fact]
    public void The_sounds_of_the_game_are_sound()
    {
        Assert.Empty(SoundCheck.Folder(Path.Combine(Repository(), "content", "sounds")));
    }

    private static double Tone(double time) => Math.Sin(time * Math.PI * 2 * 100);

    private static string Repository()
    {
        // Climbs from the build output to the folder holding the solution file; past the root the
        // parent is null and Path.Combine throws.
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "BrassKeyHotel.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
