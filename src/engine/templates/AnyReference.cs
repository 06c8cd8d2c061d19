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
        where T : class => (T?)As(typeof(T));

    /// <inheritdoc cref="As{T}"/>
    public object? As(Type kind)
    {
        if (kind.IsInstanceOfType(target)) return target;
        if (target is not SceneObject item) return null;
        return kind.IsInstanceOfType(item.Rect) ? item.Rect : item.Components.FirstOrDefault(kind.IsInstanceOfType);
    }
}
