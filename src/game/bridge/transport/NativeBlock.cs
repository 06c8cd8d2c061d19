using System.Runtime.InteropServices;
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Transport;

/// <summary>Bytes in native memory for the length of one call. No bytes give no pointer, empty ones do.</summary>
internal readonly struct NativeBlock : IDisposable
{
    public NativeBlock(byte[]? bytes)
    {
        if (bytes is null) return;
        Size = bytes.Length;
        Pointer = Marshal.AllocHGlobal(Math.Max(1, Size));
        Marshal.Copy(bytes, 0, Pointer, Size);
    }

    public nint Pointer { get; }

    public int Size { get; }

    /// <summary>An answer of the other side: no pointer is no record, no size a new one.</summary>
    public static T? ReadRecord<T>(nint data, int size)
        where T : class, INativeDataReader, new()
    {
        if (data == 0) return null;
        return size <= 0 ? new T() : NativeDataReader.Decode<T>(Copy(data, size)!);
    }

    /// <summary>The bytes that lie there; no pointer or a negative size gives none.</summary>
    public static byte[]? Copy(nint data, int size)
    {
        if (data == 0 || size < 0) return null;
        var copy = new byte[size];
        Marshal.Copy(data, copy, 0, size);
        return copy;
    }

    public void Dispose() => Marshal.FreeHGlobal(Pointer);
}
