using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace BrassKey.Engine.Sound;

/// <summary>The sound device that the player has chosen as usual, wherever no sound server is asked.</summary>
internal static unsafe partial class SystemSound
{
    private const int LookMilliseconds = 1000;

    /// <summary>What Linux has beside the server that <see cref="SoundServer"/> asks.</summary>
    private static ReadOnlySpan<byte> LinuxDrivers => "pipewire,alsa,jack,sndio"u8;

    /// <param name="mix">What to play.</param>
    /// <param name="closing">Set when the game closes.</param>
    /// <param name="lack">Why there is none.</param>
    /// <returns>Whether there was one. It is gone again, or the game closes.</returns>
    public static bool Play(Mix mix, WaitHandle closing, out string? lack)
    {
        if (!Begin())
        {
            lack = SDL_GetError();
            return false;
        }

        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SpeakerSoundDevice.Rate };
        var self = GCHandle.Alloc(mix);
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Feed, GCHandle.ToIntPtr(self));
        lack = stream is null ? SDL_GetError() : null;
        if (stream is not null)
        {
            SDL_ResumeAudioStreamDevice(stream);
            while (!closing.WaitOne(LookMilliseconds) && HasDevice())
            {
            }

            SDL_DestroyAudioStream(stream);
        }

        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
        return lack is null;
    }

    private static bool Begin()
    {
        var isFree = OperatingSystem.IsLinux() && SDL_GetHint(SDL_HINT_AUDIO_DRIVER) is null;
        if (!isFree) return SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        AlsaErrors.Silence();
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, LinuxDrivers);
        var begins = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        return begins;
    }

    private static bool HasDevice()
    {
        using var devices = SDL_GetAudioPlaybackDevices();
        return devices is { Count: > 0 };
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint self, SDL_AudioStream* stream, int wantedBytes, int totalBytes)
    {
        var mix = (Mix)GCHandle.FromIntPtr(self).Target!;
        var samples = stackalloc float[Speakers.Block];
        for (; wantedBytes > 0; wantedBytes -= Speakers.Block * sizeof(float))
        {
            mix(new Span<float>(samples, Speakers.Block));
            SDL_PutAudioStreamData(stream, (nint)samples, Speakers.Block * sizeof(float));
        }
    }
}
