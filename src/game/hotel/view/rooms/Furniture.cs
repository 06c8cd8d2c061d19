namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>A place for furniture in a room, and the piece that stands there.</summary>
public sealed class Furniture : MonoBase
{
    /// <summary>The bed has one picture with somebody in it and one without.</summary>
    private const int Asleep = 1;

    [Authored]
    public FurnitureType furnitureType { get; set; }

    /// <summary>The seat, in rooms that have some.</summary>
    [Authored]
    public int FuncIndex { get; set; }

    [Authored]
    public Image[] images { get; set; } = [];

    // Where a guest uses it, sits down on it, or dances.
    [Authored]
    public RectTransform? manAnchor { get; set; }

    [Authored]
    public RectTransform? manSitAnchor { get; set; }

    [Authored]
    public RectTransform? danceAnchor { get; set; }

    // Where steam rises and foam splashes.
    [Authored]
    public RectTransform? toiletAnchor { get; set; }

    [Authored]
    public RectTransform? washAnchor { get; set; }

    /// <summary>Shows the look that the room's record names, or nothing before the place is bought.</summary>
    public void Show(RoomSaveData room)
    {
        var (piece, resources) = (room.GetFurnitureSaveData(furnitureType, FuncIndex), HotelManagers.I.HotelResources);
        var look = resources.GetFurnitureDisplayData(piece.ID ?? string.Empty);
        // What nobody has drawn stands there as the plain piece, rather than as a gap.
        if (look is null && furnitureType < FurnitureType.stair)
            look = resources.GetFurnitureDisplayData(HotelCommon.FURNITURE_DEFAULT_UNLOCK[(int)furnitureType]);
        for (var layer = 0; layer < images.Length; layer++)
        {
            var picture = look?.textures.ElementAtOrDefault(layer) is { } name ? resources.GetFurnitureSprite(name) : null;
            images[layer].Object.Active = piece.openDisplay && picture is not null && !(furnitureType == FurnitureType.bed && layer == Asleep);
            if (picture is null) continue;
            images[layer].Sprite = picture;
            images[layer].Rect.Pivot = picture.Pivot;
            images[layer].SetNativeSize();
        }
    }
}
