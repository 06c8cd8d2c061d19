using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace BrassKey.Engine.Sound;

/// <summary>The machine's sound. Every voice is an audio stream of its own; the opened device mixes them.</summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice
{
    private const float Knee = 0.8f;

    private readonly List<SdlVoice> voices = [];
    private readonly SDL_AudioDeviceID device;
    private bool closed;

    private SdlSoundDevice(SDL_AudioDeviceID device) => this.device = device;

    public bool Paused
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) SDL_PauseAudioDevice(device);
            else SDL_ResumeAudioDevice(device);
        }
    }

    /// <summary>The device that the player has chosen as usual, or silence on a machine that has none.</summary>
    public static ISoundDevice Open(Action<string> log)
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return Silence(log);
        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device == 0)
        {
            var silence = Silence(log);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return silence;
        }
        SDL_SetAudioPostmixCallback(device, &Soften, 0);
        return new SdlSoundDevice(device);
    }

    public ISoundVoice Start(SoundClip clip, bool loop, float gain)
    {
        clip = clip.ToPlay();
        clip.DecodeAhead();
        var voice = SpareVoice();
        voice.Begin(clip, loop, gain);
        return voice;
    }

    /// <summary>The device keeps its own time.</summary>
    public void Advance(float seconds) { }

    public void Dispose()
    {
        if (closed) return;
        closed = true;
        foreach (var voice in voices) voice.Dispose();
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private static SilentSoundDevice Silence(Action<string> log)
    {
        log($"The game stays silent, no sound device opens: {SDL_GetError()}");
        return new SilentSoundDevice();
    }

    private SdlVoice SpareVoice()
    {
        foreach (var voice in voices)
            if (voice.IsSpare) return voice;
        var added = new SdlVoice(device);
        voices.Add(added);
        return added;
    }

    /// <summary>Many coins at once would tear the sound at full scale; here they only press against it.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Soften(nint userdata, SDL_AudioSpec* spec, float* buffer, int bytes)
    {
        foreach (ref var sample in new Span<float>(buffer, bytes / sizeof(float)))
        {
            var size = Math.Abs(sample);
            if (size > Knee) sample = MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh((size - Knee) / (1 - Knee)), sample);
        }
    }
}
