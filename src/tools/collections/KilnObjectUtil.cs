using System.Numerics;
using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections;

/// <summary>Finds, makes and removes scene objects and their components. For the main thread.</summary>
public static class KilnObjectUtil
{
    /// <summary>
    /// The first child with a name. A missing one is made and stands at the world's origin, unturned, with scale one.
    /// </summary>
    /// <param name="parent">The object whose own children are looked at.</param>
    /// <param name="name">The child's name.</param>
    /// <param name="ignoreCase">Whether capitals don't matter; a new child is then named in small letters.</param>
    public static SceneObject GetOrCreateChild(SceneObject parent, string name, bool ignoreCase)
    {
        ArgumentNullException.ThrowIfNull(parent);
        ArgumentNullException.ThrowIfNull(name);
        if (ignoreCase) name = name.ToLowerInvariant();
        foreach (var known in parent.Children)
        {
            if ((ignoreCase ? known.Name.ToLowerInvariant() : known.Name) == name) return known;
        }

        var child = new SceneObject(name);
        child.SetParent(parent, keepPlace: true);
        child.Rect.Scale = Vector2.One;
        return child;
    }

    /// <summary>The object at the end of a path of names such as "Ctrl/content", from the top of the scene. What is missing is made.</summary>
    /// <exception cref="ArgumentException">The path holds no name.</exception>
    public static SceneObject GetOrCreateHierarchy(string hierarchyPath)
    {
        ArgumentNullException.ThrowIfNull(hierarchyPath);
        var names = hierarchyPath.Split('/', StringSplitOptions.RemoveEmptyEntries);
        if (names.Length == 0) throw new ArgumentException("The path must hold at least one name.", nameof(hierarchyPath));

        var top = Stage.Current.Root;
        var current = top;
        foreach (var name in names)
        {
            var next = current.Find(name);
            if (next is null)
            {
                next = new SceneObject(name, current);
                if (current == top) next.Rect.WorldPosition = Vector2.Zero;
                else next.Rect.LocalPosition = Vector2.Zero;
            }

            current = next;
        }

        return current;
    }

    /// <summary>The name itself if no object of the scene has it, or else the first free one of "name (1)", "name (2)" and so on.</summary>
    public static string MakeObjectNameUnique(string name)
    {
        ArgumentNullException.ThrowIfNull(name);
        var taken = new HashSet<string>();
        AddNamesBelow(Stage.Current.Root, taken);
        var free = name;
        for (var n = 1; taken.Contains(free); n++) free = $"{name} ({n})";
        return free;
    }

    /// <summary>Destroys an object with all it holds; its components hear of it at the end of the frame. Null does nothing.</summary>
    public static void Remove(SceneObject? item) => item?.Destroy();

    /// <summary>Takes a component off its object; it hears of it at the end of the frame. Null does nothing.</summary>
    public static void Remove(Component? component) => component?.Object.Remove(component);

    /// <summary>The object's component of a type, added if it is missing.</summary>
    public static T GetOrAddComponent<T>(SceneObject item) where T : Component, new()
    {
        ArgumentNullException.ThrowIfNull(item);
        return item.GetOrAdd<T>();
    }

    /// <summary>Takes the first component of a type off the object, if there is one. A null object does nothing.</summary>
    public static void RemoveComponent<T>(SceneObject? item) where T : Component => Remove(item?.Get<T>());

    /// <summary>Takes every component of a type off the object. A null object does nothing.</summary>
    public static void RemoveComponents<T>(SceneObject? item) where T : Component
    {
        while (item?.Get<T>() is { } component) Remove(component);
    }

    private static void AddNamesBelow(SceneObject item, HashSet<string> names)
    {
        foreach (var child in item.Children)
        {
            names.Add(child.Name);
            AddNamesBelow(child, names);
        }
    }
}
