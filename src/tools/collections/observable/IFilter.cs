namespace BrassKey.Tools.Collections.Observable;

/// <summary>Decides which elements are kept.</summary>
/// <typeparam name="T">The type of the elements.</typeparam>
public interface IFilter<in T>
{
    /// <summary>Whether the element is kept.</summary>
    bool Filter(T item);
}
