/*
 * Builds the copy in passes whose order matters. CopyTree first makes all twin objects and
 * components, still off stage, and records them in copies and pairs. Only with that map complete
 * can Copy write the component members, since a reference may point anywhere in the tree. Adopt
 * follows once the values are in place. Neither collection is ever cleared, so an instance serves
 * a single Copy call.
 */
using System.Collections;

namespace BrassKey.Engine.Scene;

/// <summary>
/// Copies an object with all below it. References that point into the copied tree point into the copy afterwards; those
/// that point out of it stay as they are.
/// </summary>
internal sealed class SceneCopier
{
    private readonly Dictionary<object, object> copies = [];
    private readonly List<(Component From, Component To)> pairs = [];

    public SceneObject Copy(SceneObject source, SceneObject? parent)
    {
        var copy = CopyTree(source);
        foreach (var (from, to) in pairs)
        {
            foreach (var member in ComponentKind.Of(from.GetType()).Members)
                member.Write(to, Translate(member.Read(from), member.Type));
        }

        foreach (var (_, twin) in pairs) source.Stage.Adopt(twin);
        // Awake has run for the whole copy by now. Hanging it below an active parent switches on
        // what is itself Active and queues its Start; with a null parent it stays off stage.
        if (parent is not null) copy.SetParent(parent, keepPlace: false);
        return copy;
    }

    private SceneObject CopyTree(SceneObject source)
    {
        var copy = new SceneObject(source.Name, source.Stage)
        {
            Tag = source.Tag,
            Alpha = source.Alpha,
            Touchable = source.Touchable,
            Active = source.Active,
        };
        copies[source] = copy;
        copies[source.Rect] = copy.Rect;
        foreach (var component in source.Components)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType(), true)!;
            twin.Enabled = component.Enabled;
            // Attach instead of Add, because Add would run Awake before the members are written.
            copy.Attach(twin);
            copies[component] = twin;
            pairs.Add((component, twin));
        }

        foreach (var child in source.Children) CopyTree(child).SetParent(copy, keepPlace: false);
        copy.Rect.CopyFrom(source.Rect);
        return copy;
    }

    /// <summary>
    /// Arrays and lists are rebuilt item by item so that source and copy don't share them; other
    /// objects from outside the scene stay shared.
    /// </summary>
    private object? Translate(object? value, Type type)
    {
        switch (value)
        {
            case null or string or ValueType:
                return value;
            case SceneObject or Component or RectTransform:
                return copies.GetValueOrDefault(value, value);
            case Array array:
                var newArray = Array.CreateInstance(type.GetElementType()!, array.Length);
                for (var i = 0; i < array.Length; i++) newArray.SetValue(Translate(array.GetValue(i), type.GetElementType()!), i);
                return newArray;
            case IList list when type.IsGenericType:
                var newList = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list) newList.Add(Translate(item, type.GetGenericArguments()[0]));
                return newList;
            default:
                return value;
        }
    }
}
