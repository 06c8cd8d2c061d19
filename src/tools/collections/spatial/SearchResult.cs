using System.Collections;

namespace BrassKey.Tools.Collections.Spatial;

/// <summary>What a search finds. Each reading begins a new search.</summary>
internal sealed class SearchResult<T>(Func<IEnumerator<T>> begin) : IEnumerable<T>
{
    public IEnumerator<T> GetEnumerator() => begin();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
