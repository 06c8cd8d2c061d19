/*
 * Plays one clip at a time by handing its samples to the stream on request. The game's thread
 * calls Begin, Release and the setters, while SDL enters through the static Feed, which finds the
 * voice by its GCHandle and tops the stream up. SDL holds the stream's lock during that callback,
 * so Begin and Release take it too; gain and pause cross as volatile fields. Released while
 * playing, a voice passes through Leaving to fade before it is Spare again.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace BrassKey.Engine.Sound;

/// <summary>
/// One audio stream, bound to the device for good and used for one sound after another. The device's thread asks for
/// samples just before it needs them, so a loop goes on without a gap however long a frame of the game takes.
/// Changes of loudness, pauses and ends are spread over a few milliseconds: a sudden one clicks.
/// </summary>
internal sealed unsafe class SdlVoice : ISoundVoice, IDisposable
{
    /// <summary>
    /// Samples over all channels, so 512 frames in stereo. Fill ramps across one block, which
    /// limits a stereo fade at 44100 Hz to about 12 ms.
    /// </summary>
    private const int BlockSize = 1024;

    private enum State { Spare, Playing, Over, Leaving }

    private readonly SDL_AudioStream* stream;
    private readonly GCHandle self;
    private volatile State state;
    private volatile float gain;
    private volatile bool paused;
    private SoundClip? clip;
    private bool loop;
    private int position;
    /// <summary>
    /// The loudness reached by the last sample handed over, from which the next ramp starts.
    /// </summary>
    private float heardGain;

    public SdlVoice(SDL_AudioDeviceID device)
    {
        self = GCHandle.Alloc(this);
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = 44100 };
        stream = SDL_CreateAudioStream(&spec, &spec);
        SDL_SetAudioStreamGetCallback(stream, &Feed, GCHandle.ToIntPtr(self));
        SDL_BindAudioStream(device, stream);
    }

    public bool IsSpare => state == State.Spare;
    public bool IsOver => state == State.Over;

    public float Gain
    {
        get => gain;
        set => gain = value;
    }

    public bool Paused
    {
        get => paused;
        set => paused = value;
    }

    public void Begin(SoundClip clip, bool loop, float gain)
    {
        SDL_LockAudioStream(stream);
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = clip.Channels, freq = clip.SampleRate };
        SDL_ClearAudioStream(stream);
        SDL_SetAudioStreamFormat(stream, &spec, null);
        this.clip = clip;
        // An empty clip must not loop: Feed would get zero frames each time and never reach Over.
        this.loop = loop && clip.Frames > 0;
        position = 0;
        this.gain = heardGain = gain;
        paused = false;
        state = State.Playing;
        SDL_UnlockAudioStream(stream);
    }

    public void Release()
    {
        SDL_LockAudioStream(stream);
        state = state == State.Playing ? State.Leaving : State.Spare;
        SDL_UnlockAudioStream(stream);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        // Only after the stream is gone, since its callback looks the voice up through this
        // handle.
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint self, SDL_AudioStream* stream, int wantedBytes, int totalBytes)
    {
        var voice = (SdlVoice)GCHandle.FromIntPtr(self).Target!;
        if (voice.state is State.Playing or State.Leaving) voice.Feed(wantedBytes);
    }

    private void Feed(int wantedBytes)
    {
        var channels = clip!.Channels;
        var block = stackalloc float[BlockSize];
        var wanted = wantedBytes / (sizeof(float) * channels);
        while (wanted > 0)
        {
            var held = paused || state == State.Leaving;
            // Held sound still gets one block that ramps to 0, unless it is silent already or has
            // not begun.
            if (held && (heardGain == 0 || position == 0)) break;
            if (position == clip.Frames)
            {
                if (!loop) break;
                position = 0;
            }
            var frames = Math.Min(Math.Min(wanted, BlockSize / channels), clip.ReadyFrames - position);
            if (frames == 0) return; // the decoder has only just begun
            Fill(block, frames, channels, held ? 0 : gain);
            SDL_PutAudioStreamData(stream, (nint)block, frames * channels * sizeof(float));
            wanted -= frames;
        }
        if (state == State.Leaving) End(State.Spare);
        else if (!loop && position == clip.Frames) End(State.Over);
    }

    private void Fill(float* block, int frames, int channels, float gain)
    {
        var samples = clip!.Samples.Slice(position * channels, frames * channels);
        // The last frame lands on the target: from 1 to 0 over 512 frames, the first gets 511/512
        // and the last 0.
        var step = (gain - heardGain) / frames;
        for (var i = 0; i < samples.Length; i++)
            block[i] = samples[i] * (1f / 32768) * (heardGain + step * (i / channels + 1));
        // Set exactly, because Feed compares it with 0 to see that a fade is done.
        heardGain = gain;
        position += frames;
    }

    private void End(State state)
    {
        // Pushes out the tail that the stream holds back for resampling.
        SDL_FlushAudioStream(stream);
        clip = null;
        this.state = state;
    }
}
