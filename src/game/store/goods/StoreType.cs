namespace BrassKey.Game.Store.Goods;

/// <summary>A section of the store.</summary>
public enum StoreType
{
    None = 0,
    Gift = 1,
    Diamond = 2,
    Tips = 3,
    Ap = 4,
    Coins = 5,
    Furnitures = 6,
    Noads = 7,
}
