namespace BrassKey.Game.Bridge.Transport;

/// <summary>
/// The entry points of the native library that reaches adverts, analytics, purchases and the machine for the game. The
/// run holds the one in use; bytes that are handed in are copied during the call.
/// </summary>
public interface IKilnLibrary
{
    /// <summary>Told once, before the first scene.</summary>
    void KilnAgent_KilnStarted();

    void KilnAgent_SetMessageProxy(NativeMessageCallback? callback);

    void KilnAgent_SetConnectionCallback(NativeAnswerCallback? callback);

    void KilnAgent_CallNative(int key, nint data, int size);

    /// <summary>Gives the answer, to be handed back with <see cref="KilnAgent_DestroyByteArray"/>, or null.</summary>
    nint KilnAgent_CallNativeReturn(int key, nint data, int size, out int answerSize);

    void KilnAgent_DestroyByteArray(nint data);

    /// <summary>Answered later, at most once, through the answer callback with the same token.</summary>
    void KilnAgent_CallNativeCallBack(int key, long token, nint data, int size);

    void KilnAgent_KilnPostMessage(int id, int state, nint data, int size, byte dataType);

    /// <param name="path">UTF-8 text with an end mark, or null.</param>
    void KilnAgent_Share(nint path, int mediaType, int platform, bool showMark);

    void KilnAgent_Return(int state, long code);

    /// <summary>Milliseconds that never run backwards.</summary>
    long KilnAgent_TickCount();
}
