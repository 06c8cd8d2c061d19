using System.Text;

namespace BrassKey.Game.Bridge.Texts;

/// <summary>A table of texts by id, in one language; or, as an index, of language names with the names to display.</summary>
public static class LanguageTextAsset
{
    private const int LongestKey = byte.MaxValue;
    private const int LongestValue = ushort.MaxValue - 1;

    private static ReadOnlySpan<byte> Magic => "XLTA"u8;

    /// <summary>Adds the table's texts to the map, in place of those with the same id.</summary>
    public static void Reader(Stream stream, Dictionary<string, string?> map)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        if (!TextAssetHeader.Read(reader, Magic)) return;
        byte[] keyBuffer = new byte[LongestKey], valueBuffer = new byte[ushort.MaxValue];
        while (stream.Position < stream.Length) ReadItem(reader, map, keyBuffer, valueBuffer);
    }

    /// <exception cref="ArgumentException">An id or a text is too long for the file.</exception>
    public static void Write(Stream stream, IEnumerable<KeyValuePair<string, string?>> map)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        TextAssetHeader.Write(writer, Magic);
        foreach (var (id, text) in map)
        {
            byte[] key = Encoding.UTF8.GetBytes(id), value = Encoding.UTF8.GetBytes(text ?? string.Empty);
            if (key.Length > LongestKey) throw new ArgumentException($"The id \"{id}\" is longer than {LongestKey} bytes.");
            if (value.Length > LongestValue) throw new ArgumentException($"The text of \"{id}\" is longer than {LongestValue} bytes.");
            writer.Write((byte)0);
            writer.Write((byte)key.Length);
            writer.Write((ushort)(text is null ? 0 : value.Length + 1));
            writer.Write(key);
            writer.Write(value);
        }
    }

    private static void ReadItem(BinaryReader reader, Dictionary<string, string?> map, byte[] keyBuffer, byte[] valueBuffer)
    {
        var flag = reader.ReadByte();
        var keyLength = reader.ReadByte();
        var valueCode = reader.ReadUInt16();

        // Marked items are bare: their lengths announce nothing.
        if (flag != 0) return;
        var key = ReadText(reader, keyBuffer.AsSpan(0, keyLength));
        map[key] = valueCode == 0 ? null : ReadText(reader, valueBuffer.AsSpan(0, valueCode - 1));
    }

    private static string ReadText(BinaryReader reader, Span<byte> buffer)
    {
        reader.BaseStream.ReadExactly(buffer);
        return Encoding.UTF8.GetString(buffer);
    }
}
