/*
 * Checks that a clip made from an Ogg file knows its length at once, gets its samples from
 * DecodeAhead, and copes with damaged data. The tests use a real sound from the repository, which
 * Repository finds by walking up from the test program.
 */
using BrassKey.Engine.Sound;

namespace BrassKey.Engine.Tests.Sound;

public class SoundClipTests
{
    private readonly byte[] file = File.ReadAllBytes(Path.Combine(Repository(), "content", "sounds", "sfx_tips.ogg"));

    [Fact]
    public async Task A_file_has_its_length_at_once_and_its_samples_when_decoded()
    {
        var clip = SoundClip.FromOgg("sfx_tips", () => file);
        Assert.InRange(clip.Length, 0.5f, 2f);
        Assert.Equal(0, clip.ReadyFrames);

        await clip.DecodeAhead();
        Assert.Equal(clip.Frames, clip.ReadyFrames);
        Assert.Contains(clip.Samples.ToArray(), sample => sample > 10000);
    }

    [Fact]
    public async Task A_file_that_breaks_off_still_comes_to_an_end_and_no_sound_at_all_is_refused()
    {
        // Works on a copy with 600 bytes blanked in the middle. All frames must still become
        // ready, or whoever waits for the end would wait forever.
        var damaged = file.ToArray();
        Array.Clear(damaged, damaged.Length / 2, 600);
        var clip = SoundClip.FromOgg("sfx_tips", () => damaged);
        await clip.DecodeAhead();
        Assert.Equal(clip.Frames, clip.ReadyFrames);

        var fault = Assert.Throws<InvalidDataException>(() => SoundClip.FromOgg("sfx_tips", () => [1, 2, 3]));
        Assert.Contains("sfx_tips", fault.Message);
    }

    private static string Repository()
    {
        // If no folder above holds the solution file, GetDirectoryName gives null at the root and
        // Path.Combine throws, so the search can't run forever.
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "BrassKeyHotel.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
