using System.Collections;

namespace BrassKey.Game.Frame.Assets;

/// <summary>
/// The entries that a screen lists at present. All are made of one template; those that aren't needed wait in a store, out of
/// sight, for the next time.
/// </summary>
public sealed class PooledList<T>(SceneObject template, SceneObject store) : IReadOnlyList<T>
    where T : Component
{
    private readonly ObjPool<T> pool = new(template);
    private readonly List<T> entries = [];

    public int Count => entries.Count;

    public T this[int index] => entries[index];

    /// <summary>Shows one more entry behind the others.</summary>
    /// <param name="parent">What lays it out.</param>
    public T Add(SceneObject parent)
    {
        var entry = pool.PopOne();
        entry.Object.SetParent(parent, keepPlace: false);
        entry.Object.Active = true;
        entries.Add(entry);
        return entry;
    }

    public void Clear()
    {
        foreach (var entry in entries)
        {
            entry.Object.SetParent(store, keepPlace: false);
            pool.PushOne(entry);
        }

        entries.Clear();
    }

    /// <summary>Some screens walk through it in every frame, so it leaves no garbage.</summary>
    public List<T>.Enumerator GetEnumerator() => entries.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
