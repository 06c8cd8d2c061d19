using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>What the single components of one game share.</summary>
internal sealed class SingletonHelper : IDisposable
{
    private SceneObject? container;

    public static SingletonHelper Current => GameRun.Current.Get<SingletonHelper>();

    /// <summary>The object that carries those components which nobody put into the scene.</summary>
    public SceneObject Container
    {
        get
        {
            if (container.Gone()) container = new SceneObject("Singleton Container", Stage.Current.Root);
            return container;
        }
    }

    /// <summary>Whether the game is being closed, so that nothing new should be made any more.</summary>
    public bool IsQuitting { get; private set; }

    public void OnApplicationExit() => IsQuitting = true;

    /// <summary>The game closes its services one after the other; those still to come must not bring components back.</summary>
    public void Dispose() => OnApplicationExit();
}
