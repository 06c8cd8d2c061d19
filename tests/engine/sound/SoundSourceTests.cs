/*
 * Checks how a SoundSource plays, pauses, loops and sets loudness, without any real sound. The
 * silent device moves only when a test calls Advance, so results don't depend on the clock. For
 * loudness a RecordingDevice passes each call on to a silent one and keeps the voices it started.
 */
using BrassKey.Engine.Sound;

namespace BrassKey.Engine.Tests.Sound;

public sealed class SoundSourceTests : IDisposable
{
    private readonly SilentSoundDevice device = new();
    private readonly SoundSource source;

    public SoundSourceTests() => source = new SoundSource(device) { Clip = OneSecond() };

    public void Dispose() => source.Dispose();

    [Fact]
    public void A_clip_lasts_its_length_of_game_time_and_waits_while_paused()
    {
        source.Play();
        device.Advance(0.6f);
        source.Pause();
        device.Advance(5);
        // A paused source doesn't count as playing, and the 5 seconds are not taken from the clip:
        // 0.6 + 0.3 is still short of 1, and another 0.2 goes past it.
        Assert.False(source.IsPlaying);

        source.Resume();
        device.Advance(0.3f);
        Assert.True(source.IsPlaying);
        device.Advance(0.2f);
        Assert.False(source.IsPlaying);

        source.Play();
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped_or_gets_another_clip()
    {
        source.Loop = true;
        source.Play();
        device.Advance(100);
        Assert.True(source.IsPlaying);

        // Another clip stops the loop even though its content is the same.
        source.Clip = OneSecond();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void One_shots_overlap_with_their_own_loudness_and_follow_the_mute()
    {
        var device = new RecordingDevice();
        var source = new SoundSource(device) { Clip = OneSecond(), Volume = 0.7f };
        source.Play();
        source.PlayOneShot(OneSecond(), 0.5f);
        source.PlayOneShot(OneSecond());
        source.Volume = 0.1f;
        // Volume moves only the source's own clip. The one-shots keep the loudness they were
        // started with, 1 if none is given.
        Assert.Equal([0.1f, 0.5f, 1f], device.Gains);

        source.Mute = true;
        // A volume set during the mute stays unheard but is remembered, and comes out as 0.2 when
        // the mute ends.
        source.Volume = 0.2f;
        Assert.Equal([0f, 0f, 0f], device.Gains);

        source.Mute = false;
        Assert.Equal([0.2f, 0.5f, 1f], device.Gains);
    }

    private static SoundClip OneSecond() => new("second", new short[8000], 8000, 1);

    private sealed class RecordingDevice : ISoundDevice
    {
        private readonly SilentSoundDevice silent = new();
        private readonly List<ISoundVoice> voices = [];

        /// <summary>
        /// Read from the voices at each call, in the order they were started, so later changes
        /// show.
        /// </summary>
        public float[] Gains => [.. voices.Select(voice => voice.Gain)];
        public bool Paused { get; set; }

        public ISoundVoice Start(SoundClip clip, bool loop, float gain)
        {
            voices.Add(silent.Start(clip, loop, gain));
            return voices[^1];
        }

        public void Advance(float seconds) => silent.Advance(seconds);
        public void Dispose() => silent.Dispose();
    }
}
