/*
 * Checks the SDL sound device by the samples it really puts out. Record points SDL's disk driver
 * at a temporary file, lets a test play through a SoundSource, closes the device and returns the
 * left channel. Hear makes a test wait for the file to grow, so the amount of sound counts and not
 * the clock. One test names a driver that doesn't exist, to see the game go on without sound.
 */
using System.Runtime.InteropServices;
using BrassKey.Engine.Sound;
using static SDL.SDL3;

namespace BrassKey.Engine.Tests.Sound;

/// <summary>The mixer writes into a file here, as fast as a real device would play.</summary>
public sealed class SdlSoundDeviceTests : IDisposable
{
    private const int Rate = 44100;
    /// <summary>
    /// In milliseconds, so a wait fails after 20 seconds.
    /// </summary>
    private const int Patience = 20_000;

    private readonly string file = Path.GetTempFileName();
    private readonly List<string> log = [];

    public void Dispose()
    {
        // Hints hold for the whole process, so a driver left set here would reach later tests.
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        File.Delete(file);
    }

    [Fact]
    public void A_short_loop_sounds_like_one_long_tone()
    {
        var heard = Record(source =>
        {
            // 441 samples at 44100 a second are exactly one period of 100 Hz, so a correct loop
            // has no audible seam.
            source.Clip = new SoundClip("tone", Tone(441), Rate, 1);
            source.Loop = true;
            source.Play();
            Hear(0.4f);
        });

        var first = Array.FindIndex(heard, sample => sample != 0);
        // Skips the silence before the sound and its first 100 samples, then takes a quarter of a
        // second, which is 25 whole periods.
        var tone = heard.AsSpan(first + 100, Rate / 4).ToArray();
        // A tone of 100 Hz at half scale moves by 0.0072 from one sample to the next, and never rests.
        Assert.All(tone.Zip(tone.Skip(1)), pair => Assert.InRange(Math.Abs(pair.First - pair.Second), 0, 0.0075f));
        Assert.All(tone.Chunk(441).Take(20), period => Assert.InRange(period.Max(), 0.49f, 0.51f));
    }

    [Fact]
    public void A_sound_ends_by_itself_and_a_stopped_one_fades_instead_of_clicking()
    {
        var heard = Record(source =>
        {
            source.PlayOneShot(new SoundClip("short", Tone(441), Rate, 1));
            source.Clip = new SoundClip("long", Tone(Rate), Rate, 1);
            source.Play();
            Hear(0.2f);
            // The new clip cuts off the long one, which has 1 second of sound and is still
            // playing.
            source.Clip = new SoundClip("short", Tone(441), Rate, 1);
            source.Play();
            Assert.True(SpinWait.SpinUntil(() => !source.IsPlaying, Patience));
            Hear(0.2f);
        });

        // Two tones together move by at most about 0.0143 a sample, while a hard cut could jump by
        // up to 0.5.
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.InRange(Math.Abs(pair.First - pair.Second), 0, 0.03f));
        Assert.Equal(0, heard[^1]);
    }

    [Fact]
    public void Without_a_device_the_game_runs_on_in_silence_and_says_so_once()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "none such"u8);
        using var device = SdlSoundDevice.Open(log.Add);
        var source = new SoundSource(device) { Clip = new SoundClip("tone", Tone(Rate), Rate, 1) };
        source.Play();
        source.Play();
        Assert.True(source.IsPlaying);
        // The clip lasts one second of game time, so it ends without any device playing it.
        device.Advance(2);
        Assert.False(source.IsPlaying);
        Assert.Single(log);
    }

    private static short[] Tone(int length) =>
        [.. Enumerable.Range(0, length).Select(i => (short)(16384 * Math.Sin(i * 2 * Math.PI / 441)))];

    /// <summary>Waits until the device has played so much more, however busy the machine is.</summary>
    private void Hear(float seconds)
    {
        // Each frame is two channels of 2 bytes, so 0.4 seconds are 17640 frames or 70560 bytes.
        var end = new FileInfo(file).Length + ((long)(seconds * Rate) * 2 * sizeof(short));
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(file).Length >= end, Patience));
    }

    private float[] Record(Action<SoundSource> play)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        using (var device = SdlSoundDevice.Open(log.Add))
        {
            // Open also returns a device when there is no sound, so this makes sure that the real
            // one is recorded.
            Assert.IsType<SdlSoundDevice>(device);
            play(new SoundSource(device));
        }
        // Read only after the device is closed, when no more is written.
        var stereo = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file)).ToArray();
        return [.. stereo.Where((_, i) => i % 2 == 0).Select(sample => sample / 32768f)];
    }
}
