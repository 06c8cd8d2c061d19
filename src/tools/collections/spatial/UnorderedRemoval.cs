namespace BrassKey.Tools.Collections.Spatial;

/// <summary>Removal from lists whose order does not matter.</summary>
internal static class UnorderedRemoval
{
    /// <summary>
    /// Puts the last element in the place of the one at an index, which costs the same however long the list is.
    /// </summary>
    /// <returns>Whether there was one: an index below 0 stands for an element that was not found.</returns>
    public static bool RemoveUnordered<T>(this List<T> list, int index)
    {
        if (index < 0) return false;
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
        return true;
    }
}
