namespace BrassKey.Game.Store.Album;

/// <summary>A guest or a piece of furniture, as the album tells of it.</summary>
/// <param name="ID">Its id in the hotel's tables.</param>
/// <param name="Name">The text with its name.</param>
/// <param name="Detail">The text that tells of it.</param>
/// <param name="Stamp">Its picture.</param>
/// <param name="Known">Whether the player has met it.</param>
/// <param name="Hobbies">What a guest wishes for most; null for furniture.</param>
public sealed record AlbumEntry(
    string ID, string Name, string Detail, Sprite? Stamp, AvatarQuality Quality, bool Known, IReadOnlyList<string>? Hobbies)
{
    private static HotelResources Tables => HotelManagers.I.HotelResources;

    public Rgba Colour => Quality switch
    {
        AvatarQuality.normal => Rgba.Parse("#5fa35b"),
        AvatarQuality.superior => Rgba.Parse("#4b6089"),
        _ => Rgba.Parse("#f2b84b"),
    };

    public static AlbumEntry Of(VisitorData guest)
    {
        var look = Tables.GetVisitorDisplayData(guest.ID);
        return new(
            $"{guest.ID}",
            look?.nameKey ?? string.Empty,
            look?.detailKey ?? string.Empty,
            Tables.GetStampSpriteVisitor(look?.stamp ?? string.Empty),
            guest.quality,
            HotelManagers.I.HotelDataManager.VisitorIsUnlock(guest.ID),
            guest.hobbies);
    }

    public static AlbumEntry Of(FurnitureUnLockData piece)
    {
        var look = Tables.GetFurnitureDisplayData(piece.ID);
        return new(
            piece.ID,
            look?.nameKey ?? string.Empty,
            look?.detailKey ?? string.Empty,
            Tables.GetStampSpriteFurniture(look?.stamp ?? string.Empty),
            look?.quality ?? AvatarQuality.normal,
            HotelManagers.I.HotelDataManager.FurnitureIsUnlock(piece.ID),
            null);
    }
}
