using System.Collections;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Templates;

/// <summary>How to make a member's value for a new copy of the template.</summary>
internal abstract class ValuePlan
{
    public abstract object? Make(SceneObject[] objects);

    /// <summary>The same for every copy.</summary>
    public sealed class Constant(object? value) : ValuePlan
    {
        public override object? Make(SceneObject[] objects) => value;
    }

    /// <summary>An object of the copy, or a component on it.</summary>
    public sealed class Node(int index, Type type) : ValuePlan
    {
        public override object? Make(SceneObject[] objects)
        {
            var item = objects[index];
            if (type == typeof(SceneObject)) return item;
            if (type == typeof(RectTransform)) return item.Rect;
            foreach (var component in item.Components)
            {
                if (type.IsInstanceOfType(component)) return component;
            }

            return null;
        }
    }

    /// <summary>An object or an asset, whichever the author named.</summary>
    public sealed class Any(ValuePlan target) : ValuePlan
    {
        public override object Make(SceneObject[] objects) => new AnyReference(target.Make(objects));
    }

    /// <summary>A new array or list for every copy.</summary>
    public sealed class Many(Type type, Type elementType, IReadOnlyList<ValuePlan> items) : ValuePlan
    {
        public override object Make(SceneObject[] objects)
        {
            var array = Array.CreateInstance(elementType, items.Count);
            for (var i = 0; i < items.Count; i++) array.SetValue(items[i].Make(objects), i);
            if (type.IsArray) return array;
            var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(elementType))!;
            foreach (var item in array) list.Add(item);
            return list;
        }
    }

    /// <summary>A new record for every copy, its members filled one by one.</summary>
    public sealed class Record(Type type, IReadOnlyList<(Action<object, object?> Write, ValuePlan Value)> members) : ValuePlan
    {
        public override object Make(SceneObject[] objects)
        {
            var record = Activator.CreateInstance(type)!;
            foreach (var (write, value) in members) write(record, value.Make(objects));
            return record;
        }
    }
}
