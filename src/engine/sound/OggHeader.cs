using System.Buffers.Binary;

namespace BrassKey.Engine.Sound;

/// <summary>
/// What the first and the last page of an Ogg Vorbis file tell. A decoder would read all between them as well, which a game
/// that is just starting has no time for.
/// </summary>
internal sealed record OggHeader(int SampleRate, int Channels, int Frames)
{
    /// <summary>From a page's mark to the time at which the page ends, counted in samples.</summary>
    private const int TimeOffset = 6;

    /// <summary>From the identification's mark to the number of channels, which the sample rate follows.</summary>
    private const int ChannelsOffset = 11;

    private static ReadOnlySpan<byte> Page => "OggS"u8;

    private static ReadOnlySpan<byte> Identification => "\u0001vorbis"u8;

    /// <returns>Null for any other file.</returns>
    public static OggHeader? Read(ReadOnlySpan<byte> file)
    {
        var (first, last) = (file.IndexOf(Identification), file.LastIndexOf(Page));
        if (!file.StartsWith(Page) || first < 0 || last + TimeOffset + sizeof(long) > file.Length || first + ChannelsOffset + 5 > file.Length) return null;
        var channels = file[first + ChannelsOffset];
        var rate = BinaryPrimitives.ReadInt32LittleEndian(file[(first + ChannelsOffset + 1)..]);
        var frames = BinaryPrimitives.ReadInt64LittleEndian(file[(last + TimeOffset)..]);
        return channels > 0 && rate > 0 && frames is >= 0 and <= int.MaxValue ? new OggHeader(rate, channels, (int)frames) : null;
    }
}
