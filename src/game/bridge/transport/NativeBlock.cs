using System.Runtime.InteropServices;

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
        where T : class, Records.INativeDataReader, new()
    {
        if (data == 0) return null;
        if (size <= 0) return new T();
        var bytes = new byte[size];
        Marshal.Copy(data, bytes, 0, size);
        return Records.NativeDataReader.Decode<T>(bytes);
    }

    public void Dispose() => Marshal.FreeHGlobal(Pointer);
}
