namespace BrassKey.Game.Store.Goods;

/// <summary>A kind of reward as popups and store rows show it.</summary>
public enum IncentiveType
{
    none = -1,
    diamond = 0,
    tips = 1,
    ap = 2,
    coin = 3,
    furniture = 4,
    noads = 5,
    gift = 6,
    apGift = 7,
    star = 8,
    skin1 = 9,
    skin2 = 10,
}
