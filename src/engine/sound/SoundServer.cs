using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace BrassKey.Engine.Sound;

/// <summary>
/// The sound server of Linux desktops. It moves the game from one device to another by itself. SDL would watch its devices as
/// well, and ends the game when the last one is unplugged.
/// </summary>
internal static unsafe partial class SoundServer
{
    private const string Library = "libpulse-simple.so.0";
    private const int Playback = 1;
    private const int Float = 5;

    /// <summary>How many blocks wait to be heard. More come late, fewer tear on a busy machine.</summary>
    private const int BlocksAhead = 5;

    /// <returns>Whether there was one. It is gone again, or the game closes.</returns>
    public static bool Play(Mix mix, WaitHandle closing)
    {
        // Who names a driver means that one.
        if (!OperatingSystem.IsLinux() || SDL_GetHint(SDL_HINT_AUDIO_DRIVER) is not null) return false;
        try
        {
            var connection = Connect();
            if (connection == 0) return false;
            var samples = stackalloc float[Speakers.Block];
            do mix(new Span<float>(samples, Speakers.Block));
            while (Write(connection, samples, Speakers.Block * sizeof(float), out _) >= 0 && !closing.WaitOne(0));
            Free(connection);
            return true;
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            return false;
        }
    }

    private static nint Connect()
    {
        const uint Usual = uint.MaxValue;
        var format = new SampleFormat { Kind = Float, Rate = SpeakerSoundDevice.Rate, Channels = 2 };
        var buffer = new Buffer { Most = Usual, Wanted = Speakers.Block * sizeof(float) * BlocksAhead, Before = Usual, Least = Usual, Recorded = Usual };
        var title = SDL_GetAppMetadataProperty(SDL_PROP_APP_METADATA_NAME_STRING);
        return Open(null, title, Playback, null, title, &format, 0, &buffer, out _);
    }

    [LibraryImport(Library, EntryPoint = "pa_simple_new", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Open(
        string? server, string? name, int direction, string? device, string? stream, SampleFormat* format, nint map, Buffer* buffer, out int error);

    [LibraryImport(Library, EntryPoint = "pa_simple_write")]
    private static partial int Write(nint connection, float* samples, nuint bytes, out int error);

    [LibraryImport(Library, EntryPoint = "pa_simple_free")]
    private static partial void Free(nint connection);

    private struct SampleFormat
    {
        public int Kind;
        public uint Rate;
        public byte Channels;
    }

    /// <summary>All in bytes.</summary>
    private struct Buffer
    {
        public uint Most;
        public uint Wanted;
        public uint Before;
        public uint Least;
        public uint Recorded;
    }
}
