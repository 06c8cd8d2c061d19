namespace BrassKey.Game.Store.Skins;

/// <summary>Which outfits the wardrobe shows.</summary>
public enum SkinOption
{
    all = 0,
    mine = 1,
}
