namespace BrassKey.Game.Bridge.Transport;

/// <summary>
/// Takes the late answer to a call, on any thread. No data means no answer record, a size of 0 an empty one. The data
/// stays the caller's.
/// </summary>
public delegate void NativeAnswerCallback(int reserved, long token, nint data, int size);
