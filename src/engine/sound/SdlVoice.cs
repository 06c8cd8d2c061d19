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
    private const int BlockSize = 1024;

    private enum State { Spare, Playing, Over, Leaving }

    private readonly SDL_AudioStream* _stream;
    private readonly GCHandle _self;
    private volatile State _state;
    private volatile float _gain;
    private volatile bool _paused;
    private SoundClip? _clip;
    private bool _loop;
    private int _position;
    private float _heardGain;

    public SdlVoice(SDL_AudioDeviceID device)
    {
        _self = GCHandle.Alloc(this);
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = 44100 };
        _stream = SDL_CreateAudioStream(&spec, &spec);
        SDL_SetAudioStreamGetCallback(_stream, &Feed, GCHandle.ToIntPtr(_self));
        SDL_BindAudioStream(device, _stream);
    }

    public bool IsSpare => _state == State.Spare;
    public bool IsOver => _state == State.Over;

    public float Gain
    {
        get => _gain;
        set => _gain = value;
    }

    public bool Paused
    {
        get => _paused;
        set => _paused = value;
    }

    public void Begin(SoundClip clip, bool loop, float gain)
    {
        SDL_LockAudioStream(_stream);
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = clip.Channels, freq = clip.SampleRate };
        SDL_ClearAudioStream(_stream);
        SDL_SetAudioStreamFormat(_stream, &spec, null);
        _clip = clip;
        _loop = loop && clip.Frames > 0;
        _position = 0;
        _gain = _heardGain = gain;
        _paused = false;
        _state = State.Playing;
        SDL_UnlockAudioStream(_stream);
    }

    public void Release()
    {
        SDL_LockAudioStream(_stream);
        _state = _state == State.Playing ? State.Leaving : State.Spare;
        SDL_UnlockAudioStream(_stream);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(_stream);
        _self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint self, SDL_AudioStream* stream, int wantedBytes, int totalBytes)
    {
        var voice = (SdlVoice)GCHandle.FromIntPtr(self).Target!;
        if (voice._state is State.Playing or State.Leaving) voice.Feed(wantedBytes);
    }

    private void Feed(int wantedBytes)
    {
        var channels = _clip!.Channels;
        var block = stackalloc float[BlockSize];
        var wanted = wantedBytes / (sizeof(float) * channels);
        while (wanted > 0)
        {
            var held = _paused || _state == State.Leaving;
            if (held && (_heardGain == 0 || _position == 0)) break;
            if (_position == _clip.Frames)
            {
                if (!_loop) break;
                _position = 0;
            }
            var frames = Math.Min(Math.Min(wanted, BlockSize / channels), _clip.ReadyFrames - _position);
            if (frames == 0) return; // the decoder has only just begun
            Fill(block, frames, channels, held ? 0 : _gain);
            SDL_PutAudioStreamData(_stream, (nint)block, frames * channels * sizeof(float));
            wanted -= frames;
        }
        if (_state == State.Leaving) End(State.Spare);
        else if (!_loop && _position == _clip.Frames) End(State.Over);
    }

    private void Fill(float* block, int frames, int channels, float gain)
    {
        var samples = _clip!.Samples.Slice(_position * channels, frames * channels);
        var step = (gain - _heardGain) / frames;
        for (var i = 0; i < samples.Length; i++)
            block[i] = samples[i] * (1f / 32768) * (_heardGain + step * (i / channels + 1));
        _heardGain = gain;
        _position += frames;
    }

    private void End(State state)
    {
        SDL_FlushAudioStream(_stream);
        _clip = null;
        _state = state;
    }
}
