namespace BrassKey.Game.Case.Screens.Case;

/// <summary>Tags in the order in which they are shown. A new one takes the place that became free last.</summary>
public sealed class TagPlaces
{
    private readonly List<string?> places = [];
    private readonly Stack<int> free = [];

    public IEnumerable<string> Tags => places.OfType<string>();

    public void Add(string tag)
    {
        if (free.TryPop(out var place)) places[place] = tag;
        else places.Add(tag);
    }

    public void Remove(string tag)
    {
        var place = places.IndexOf(tag);
        if (place < 0) return;
        places[place] = null;
        free.Push(place);
    }

    public void Clear()
    {
        places.Clear();
        free.Clear();
    }
}
