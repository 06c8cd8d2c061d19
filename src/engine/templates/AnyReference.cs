using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Templates;

/// <summary>
/// Something that an author points at without saying as what it will be used. Written as an object's name,
/// "sprite:KEY" or "sound:KEY".
/// </summary>
public sealed class AnyReference(object? target)
{
    /// <summary>The thing as another kind: an object also answers as its rectangle or any of its components.</summary>
    public T? As<T>()
        where T : class => target as T ?? (target is SceneObject item ? item.Rect as T ?? item.Get<T>() : null);
}
