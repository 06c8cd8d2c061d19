/*
 * Writes channels of samples as a 16-bit PCM WAVE file, header first, then one sample of each
 * channel per frame.
 */
namespace BrassKey.Workbench.Sounds.Craft;

internal static class WaveFile
{
    /// <summary>Writes 16 bits a sample, one channel for each of the given.</summary>
    public static void Write(string path, params float[][] channels)
    {
        using var writer = new BinaryWriter(File.Create(path));
        // The first channel sets the length for all, so there must be one and the others must be
        // at least as long.
        var bytes = channels.Length * channels[0].Length * 2;
        writer.Write("RIFF"u8);
        // The size leaves out the first 8 bytes of the 44-byte header.
        writer.Write(36 + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels.Length);
        writer.Write(Studio.Rate);
        writer.Write(Studio.Rate * channels.Length * 2);
        writer.Write((short)(channels.Length * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);
        for (var i = 0; i < channels[0].Length; i++)
            foreach (var channel in channels)
                writer.Write((short)Math.Round(Math.Clamp(channel[i], -1, 1) * short.MaxValue));
    }
}
