/*
 * Checks the speaker device by the samples it puts out, and by how it gets along when no sound
 * driver can be opened. Record and Hear work through SDL's disk driver and a temporary file that
 * grows as sound is played, and Heard reads back the left channel once the device is closed. Two
 * tests begin with a driver that doesn't exist: in one the game stays silent, in the other a
 * working driver turns up later.
 */
using System.Runtime.InteropServices;
using BrassKey.Engine.Sound;
using static SDL.SDL3;

namespace BrassKey.Engine.Tests.Sound;

/// <summary>The mixer writes into a file here, as fast as a real device would play.</summary>
public sealed class SpeakerSoundDeviceTests : IDisposable
{
    private const int Rate = 44100;
    /// <summary>
    /// Milliseconds, as SpinUntil takes them.
    /// </summary>
    private const int Patience = 20_000;

    private readonly string file = Path.GetTempFileName();
    private readonly List<string> log = [];

    public void Dispose()
    {
        // The hint belongs to the whole process and would otherwise decide the driver for later
        // tests.
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        File.Delete(file);
    }

    /// <param name="slower">How many times fewer samples a second the clip has than most.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_short_loop_sounds_like_one_long_tone(int slower)
    {
        var heard = Record(source =>
        {
            // At half the rate the same 441 samples last twice as long, a tone of 50 Hz, so the
            // device has to fill in samples between them.
            source.Clip = new SoundClip("tone", Tone(441), Rate / slower, 1);
            source.Loop = true;
            source.Play();
            Hear(0.4f);
        });

        var first = Array.FindIndex(heard, sample => sample != 0);
        var tone = heard.AsSpan(first + 100, Rate / 4).ToArray();
        // A tone of 100 Hz at half scale moves by 0.0072 from one sample to the next, and never rests.
        Assert.All(tone.Zip(tone.Skip(1)), pair => Assert.InRange(Math.Abs(pair.First - pair.Second), 0, 0.0075f));
        // A period is 441 samples in the file, or 882 for the slower clip. A quarter of a second
        // holds 12 whole ones of the latter, so 9 fit in both cases.
        Assert.All(tone.Chunk(441 * slower).Take(9), period => Assert.InRange(period.Max(), 0.49f, 0.51f));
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
            source.Clip = new SoundClip("short", Tone(441), Rate, 1);
            source.Play();
            Assert.True(SpinWait.SpinUntil(() => !source.IsPlaying, Patience));
            Hear(0.2f);
        });

        // Leaves room for two tones at once, about 0.0143 a sample, but not for a clip broken off
        // at its loudest, a jump of 0.5.
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.InRange(Math.Abs(pair.First - pair.Second), 0, 0.03f));
        Assert.Equal(0, heard[^1]);
    }

    [Fact]
    public void Without_a_device_the_game_runs_on_in_silence_and_says_so_once()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "none such"u8);
        using var device = new SpeakerSoundDevice(log.Add);
        var source = new SoundSource(device) { Clip = new SoundClip("tone", Tone(Rate), Rate, 1) };
        source.Play();
        Assert.True(source.IsPlaying);
        Assert.True(SpinWait.SpinUntil(() => !IsStillPlaying(), Patience));
        Assert.Single(log);

        bool IsStillPlaying()
        {
            // Each look moves game time on by a millisecond, so the clip can end though nothing
            // plays it.
            device.Advance(0.001f);
            return source.IsPlaying;
        }
    }

    [Fact]
    public void A_device_that_comes_later_plays_music_from_where_it_would_be()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "none such"u8);
        using (var device = new SpeakerSoundDevice(log.Add))
        {
            // The longer it plays, the louder it is: 100 more each second.
            var source = new SoundSource(device) { Clip = new SoundClip("swell", [.. Enumerable.Range(0, 200 * Rate).Select(i => (short)(i * 100L / Rate))], Rate, 1) };
            source.Play();
            // Waits for the complaint about the missing driver, so that the 90 seconds are surely
            // passed in silence.
            Assert.True(SpinWait.SpinUntil(() => IsSilent(device), Patience));
            device.Advance(90);
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
            SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
            // Nothing advances the device here, so it has to find the new driver by itself.
            Hear(0.2f);
        }

        // A tenth of a second into the recording the clip should be at about 90.1 seconds, a value
        // near 9010. Starting over would give about 10.
        Assert.InRange(Heard()[Rate / 10] * 32768, 9000, 9100);

        bool IsSilent(SpeakerSoundDevice device)
        {
            // Zero seconds give the device its turn without moving the music on.
            device.Advance(0);
            Thread.Sleep(1);
            return log.Count > 0;
        }
    }

    private static short[] Tone(int length) =>
        [.. Enumerable.Range(0, length).Select(i => (short)(16384 * Math.Sin(i * 2 * Math.PI / 441)))];

    /// <summary>Waits until the device has played so much more, however busy the machine is.</summary>
    private void Hear(float seconds)
    {
        // Samples are 4-byte floats here, so a stereo frame takes 8 bytes and 0.2 seconds are 8820
        // frames or 70560 bytes.
        var end = new FileInfo(file).Length + ((long)(seconds * Rate) * 2 * sizeof(float));
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(file).Length >= end, Patience));
    }

    private float[] Record(Action<SoundSource> play)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        using (var device = new SpeakerSoundDevice(log.Add)) play(new SoundSource(device));
        return Heard();
    }

    /// <summary>What the left ear heard.</summary>
    private float[] Heard() => [.. MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(file)).ToArray().Where((_, i) => i % 2 == 0)];
}
