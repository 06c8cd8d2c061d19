namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>A call that waits for the main thread.</summary>
internal interface IMainThreadCall
{
    void Run();

    /// <summary>Fails the call, unless it has begun.</summary>
    void GiveUp(Exception reason);
}
