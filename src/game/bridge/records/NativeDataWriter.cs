/*
 * Builds a record in a growing memory buffer, for NativeDataReader to take apart in the same
 * order. Encode handles a whole record: it makes a writer, lets the record's Writer append its
 * fields and copies the bytes out. Texts and lists start with an int count, nested records with a
 * one-byte presence mark.
 */
using System.Buffers.Binary;
using System.Text;

namespace BrassKey.Game.Bridge.Records;

/// <summary>Writes the records that the game and the native library exchange. All numbers are little-endian.</summary>
public sealed class NativeDataWriter : IDisposable
{
    private MemoryStream buffer = new();

    /// <summary>A copy of all that was written so far.</summary>
    public byte[] Data => buffer.ToArray();

    /// <summary>A whole record as bytes; no record gives none.</summary>
    public static byte[]? Encode<T>(T? record)
        where T : INativeDataWriter
    {
        if (record is null) return null;
        using var writer = new NativeDataWriter();
        record.Writer(writer);
        return writer.Data;
    }

    /// <summary>Starts anew.</summary>
    public void Init()
    {
        buffer.Dispose();
        buffer = new MemoryStream();
    }

    public void Write(bool value) => buffer.WriteByte(value ? (byte)1 : (byte)0);

    public void Write(byte value) => buffer.WriteByte(value);

    public void Write(int value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, value);
        buffer.Write(bytes);
    }

    public void Write(long value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(long)];
        BinaryPrimitives.WriteInt64LittleEndian(bytes, value);
        buffer.Write(bytes);
    }

    /// <summary>
    /// Sends the raw bits as an int, so 1.0 goes out as 00 00 80 3F.
    /// </summary>
    public void Write(float value) => Write(BitConverter.SingleToInt32Bits(value));

    public void WriteString(string? value)
    {
        // The length counts UTF-8 bytes, not characters: "é" has length 2. Null goes out as length
        // 0, like an empty text.
        var bytes = Encoding.UTF8.GetBytes(value ?? string.Empty);
        Write(bytes.Length);
        buffer.Write(bytes);
    }

    public void WriteNativeData<T>(T? record)
        where T : INativeDataWriter
    {
        Write(record is not null);
        record?.Writer(this);
    }

    public void WriteNativeDataArray<T>(T?[]? records)
        where T : INativeDataWriter => WriteNativeDataList(records);

    public void WriteNativeDataList<T>(IReadOnlyCollection<T?>? records)
        where T : INativeDataWriter
    {
        // Null and empty lists both give count 0. Each element has its own mark, so a list of one
        // null is 01 00 00 00 00: count 1, then mark 0.
        Write(records?.Count ?? 0);
        foreach (var record in records ?? []) WriteNativeData(record);
    }

    public void Dispose() => buffer.Dispose();
}
