namespace BrassKey.Game.Bridge.Transport;

internal interface ITaskRun
{
    CallbackDisposable Disposable { get; }

    /// <summary>Decodes the answer and delivers it.</summary>
    void Run(nint data, int size);
}
