namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>The shelves on which services lie.</summary>
public enum ServiceType
{
    /// <summary>Of no shelf: nobody in a guest room wishes for it.</summary>
    none = 0,
    cook = 1,
    disport = 2,
    daily = 3,
    other = 4,
}
