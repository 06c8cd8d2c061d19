using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using BrassKey.Game.Bridge.Records;

namespace BrassKey.Game.Bridge.Transport;

/// <summary>A message from the native side.</summary>
/// <param name="key">What it is about.</param>
/// <param name="state">A sub-code whose meaning belongs to the key.</param>
/// <param name="dataType">One of the Type constants: what the payload is.</param>
public sealed class Message(int key, int state, byte dataType, byte[]? rawData)
{
    public const byte TypeString = 1;
    public const byte TypeBytes = 2;
    public const byte TypeNothing = 3;
    public const byte TypeNativeData = 4;

    public Message(int key, int state, byte dataType, nint data, int byteSize)
        : this(key, state, dataType, NativeBlock.Copy(data, byteSize))
    {
    }

    public int Key { get; } = key;

    public int State { get; } = state;

    public byte DataType { get; } = dataType;

    public byte[]? RawData { get; } = rawData;

    /// <summary>The payload as a text or as bytes, whichever the message carries.</summary>
    public T? CovertData<T>()
        where T : class =>
        DataType switch
        {
            TypeString => Plain<T>(RawData is null ? null : Encoding.UTF8.GetString(RawData)),
            TypeBytes => Plain<T>(RawData),
            TypeNothing => null,
            TypeNativeData => throw new ArgumentException("please call CovertNativeData"),
            _ => throw new ArgumentException($"type error.type code: {DataType}"),
        };

    /// <summary>The payload as a record; absent when the message has none.</summary>
    public T? CovertNativeData<T>()
        where T : class, INativeDataReader, new()
    {
        if (DataType != TypeNativeData) throw new ArgumentException("type is not NativeData");
        return RawData is null ? null : NativeDataReader.Decode<T>(RawData);
    }

    public override string ToString()
    {
        var data = RawData switch
        {
            null => "null",
            _ when DataType == TypeString => $"\"{Escaped(Encoding.UTF8.GetString(RawData))}\"",
            _ => $"\"{BitConverter.ToString(RawData)}\"",
        };
        return $$"""{"Key":{{Key}},"State":{{State}},"Type":{{DataType}},"RawData":{{data}}}""";
    }

    private static JsonEncodedText Escaped(string text) => JsonEncodedText.Encode(text, JavaScriptEncoder.UnsafeRelaxedJsonEscaping);

    private T? Plain<T>(object? value)
        where T : class
    {
        var carried = DataType == TypeString ? typeof(string) : typeof(byte[]);
        return typeof(T) == carried ? (T?)value : throw new ArgumentException($"Input Type is error.type code: {DataType}");
    }
}
