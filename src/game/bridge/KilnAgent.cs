using System.Runtime.InteropServices;
using System.Text;
using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Bridge;

/// <summary>The game's door to the native library. Called on the main thread, but for messages, which any thread may send.</summary>
public static partial class KilnAgent
{
    /// <summary>The device's clock as UTC milliseconds since 1970.</summary>
    public static long Timestamp => (Clock.UtcNow.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    /// <summary>Milliseconds that never run backwards.</summary>
    public static long TickCount => Library.KilnAgent_TickCount();

    public static EventCenter Events => GameRun.Current.Get<EventCenter>();

    private static ConnectionProxy StaticConnectionProxy => GameRun.Current.Get<ConnectionProxy>();

    private static IKilnLibrary Library => GameRun.Current.Need<IKilnLibrary>();

    /// <summary>Asks the native side for a record under one of the game's own keys; it may have none.</summary>
    public static TReturn? CallNativeReturn<TReturn>(int key)
        where TReturn : class, INativeDataReader, new()
    {
        CheckKey(key);
        return CallNativeReturnImpl<TReturn>(key);
    }

    /// <summary>Sends a text.</summary>
    public static void SendMessage(int key, int state, string? message) =>
        Post(key, state, message is null ? null : Encoding.UTF8.GetBytes(message), Message.TypeString);

    /// <summary>Sends a record.</summary>
    public static void SendMessage<T>(int key, int state, T? data)
        where T : INativeDataWriter => Post(key, state, NativeDataWriter.Encode(data), Message.TypeNativeData);

    public static void Return(ReturnState state, long code) => Library.KilnAgent_Return((int)state, code);

    public static void Share(string? filePath, KilnAgentMediaType media, KilnAgentMediaPlatform platform, bool showMark)
    {
        var path = Marshal.StringToCoTaskMemUTF8(filePath);
        try
        {
            Library.KilnAgent_Share(path, (int)media, (int)platform, showMark);
        }
        finally
        {
            Marshal.FreeCoTaskMem(path);
        }
    }

    /// <summary>Refuses the keys that the bridge keeps for itself.</summary>
    public static void CheckKey(int key)
    {
        if (SystemCall.IsReserved(key)) throw new ArgumentException($"Key is bad. Do not use system reserved key. Key is: {key}");
    }

    internal static void CallNativeImpl<TValue>(int key, TValue? value)
        where TValue : INativeDataWriter
    {
        using var block = new NativeBlock(NativeDataWriter.Encode(value));
        Library.KilnAgent_CallNative(key, block.Pointer, block.Size);
    }

    internal static TReturn? CallNativeReturnImpl<TReturn>(int key)
        where TReturn : class, INativeDataReader, new() => CallNativeReturnImpl<TReturn, INativeDataWriter>(key, null);

    internal static TReturn? CallNativeReturnImpl<TReturn, TValue>(int key, TValue? value)
        where TReturn : class, INativeDataReader, new()
        where TValue : INativeDataWriter
    {
        using var block = new NativeBlock(NativeDataWriter.Encode(value));
        var answer = Library.KilnAgent_CallNativeReturn(key, block.Pointer, block.Size, out var size);
        try
        {
            return NativeBlock.ReadRecord<TReturn>(answer, size);
        }
        finally
        {
            if (answer != 0) Library.KilnAgent_DestroyByteArray(answer);
        }
    }

    /// <param name="token">Names the call; a new call with the token of a waiting one takes its place. 0 takes a fresh token.</param>
    internal static IKilnAgentDisposable CallNativeCallbackImpl<TCallback, TIn>(
        int key, TIn? value, Action<TCallback?> callback, IScheduler? scheduler, long token)
        where TCallback : class, INativeDataReader, new()
        where TIn : INativeDataWriter
    {
        ArgumentNullException.ThrowIfNull(callback);
        if (token == 0) token = InternalKilnContext.NewID();

        // Waiting before calling: the answer may come during the call.
        var waiting = StaticConnectionProxy.Await(token, callback, scheduler);
        using var block = new NativeBlock(NativeDataWriter.Encode(value));
        Library.KilnAgent_CallNativeCallBack(key, token, block.Pointer, block.Size);
        return waiting;
    }

    private static void Post(int key, int state, byte[]? data, byte dataType)
    {
        using var block = new NativeBlock(data);
        Library.KilnAgent_KilnPostMessage(key, state, block.Pointer, block.Size, dataType);
    }
}
