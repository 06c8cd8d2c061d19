namespace BrassKey.Game.Hotel.Sim.Guests;

/// <summary>Which guests come at present, and who of them was here already.</summary>
public sealed class VisitorPoolSaveData
{
    /// <summary>They know what they want, and wish for their hobbies first.</summary>
    public bool isHobby;
    public List<int> Pool = [];

    /// <summary>How many came since the star level last rose, and how many of the present pool.</summary>
    public int extractAll;
    public int extract;
    public int curPoolID;
    public int curStarLv;

    /// <summary>The places in the pool of those who were here.</summary>
    public List<int> cache = [];

    public void ClearCache()
    {
        cache.Clear();
        extract = 0;
    }
}
