namespace BrassKey.Game.Bridge.Transport;

/// <summary>Takes a message from the native side, on any thread. The data stays the caller's.</summary>
public delegate void NativeMessageCallback(int key, int state, nint data, int size, byte dataType);
