using System.Buffers.Binary;
using System.Text;

namespace BrassKey.Game.Bridge.Records;

/// <summary>
/// Reads what <see cref="NativeDataWriter"/> wrote. Values must be there in full; lengths, counts and presence marks
/// may be missing, and what they announce is then absent.
/// </summary>
public sealed class NativeDataReader(byte[]? data)
{
    private int offset;

    public byte[]? Data { get; } = data;

    public bool Null => Data is null;

    private int Remaining => (Data?.Length ?? 0) - offset;

    /// <summary>A whole record from its bytes.</summary>
    public static T Decode<T>(byte[] data)
        where T : class, INativeDataReader, new()
    {
        var record = new T();
        record.Reader(new NativeDataReader(data));
        return record;
    }

    public int ReadInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(sizeof(int)));

    public long ReadLong() => BinaryPrimitives.ReadInt64LittleEndian(Take(sizeof(long)));

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Take(sizeof(float)));

    public byte ReadByte() => Take(1)[0];

    public bool ReadBoolean() => ReadByte() != 0;

    public int ReadInt(int defaultVal) => Remaining < sizeof(int) ? defaultVal : ReadInt();

    public byte ReadByte(byte defaultVal) => Remaining < 1 ? defaultVal : ReadByte();

    public bool ReadBoolean(bool defaultVal) => Remaining < 1 ? defaultVal : ReadBoolean();

    public byte[]? ReadBytes()
    {
        var count = ReadInt(0);
        return count <= 0 || count > Remaining ? null : Take(count).ToArray();
    }

    public string? ReadString() => ReadBytes() is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    public T? ReadNativeData<T>()
        where T : class, INativeDataReader, new()
    {
        if (!ReadBoolean(false)) return null;
        var record = new T();
        record.Reader(this);
        return record;
    }

    public T?[]? ReadNativeDataArray<T>()
        where T : class, INativeDataReader, new()
    {
        var count = ReadInt(0);

        // Every element takes a byte at least, so a larger count is damage and must not be given memory.
        if (count <= 0 || count > Remaining) return null;
        var records = new T?[count];
        for (var i = 0; i < count; i++) records[i] = ReadNativeData<T>();
        return records;
    }

    public List<T?>? ReadNativeDataList<T>()
        where T : class, INativeDataReader, new() => ReadNativeDataArray<T>() is { } records ? [.. records] : null;

    private ReadOnlySpan<byte> Take(int count)
    {
        if (count > Remaining)
            throw new EndOfStreamException($"The record ends too early: {count} bytes wanted at {offset}, {Remaining} left.");
        offset += count;
        return Data.AsSpan(offset - count, count);
    }
}
