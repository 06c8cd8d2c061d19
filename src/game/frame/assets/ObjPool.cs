namespace BrassKey.Game.Frame.Assets;

/// <summary>Keeps instances of a template for reuse. It neither shows, hides nor moves them: that is their owner's affair.</summary>
public sealed class ObjPool<T>(SceneObject obj)
    where T : Component
{
    private readonly Queue<T> queue = [];

    /// <summary>The instance that has been idle longest, or a new one.</summary>
    public T PopOne() => queue.TryDequeue(out var option) ? option : obj.Clone().Need<T>();

    public void PushOne(T option) => queue.Enqueue(option);
}
