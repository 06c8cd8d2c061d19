namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>A place for furniture in a room, and the piece that stands there.</summary>
public sealed partial class Furniture : MonoBase
{
    /// <summary>The bed has one picture with somebody in it and one without.</summary>
    private const int Asleep = 1;
    private const int Made = 2;

    private FurnitureDisplayData? look;
    private bool isShown;

    /// <summary>The bath of a room with two storeys is lower.</summary>
    private bool isShort;
    private bool isCovered;

    /// <summary>Something else is shown in its place: the same machine with somebody on it.</summary>
    public bool IsCovered
    {
        get => isCovered;
        set
        {
            isCovered = value;
            Rest();
        }
    }

    [Authored] public FurnitureType furnitureType { get; set; }

    /// <summary>The seat, in rooms that have some.</summary>
    [Authored] public int FuncIndex { get; set; }
    [Authored] public Image[] images { get; set; } = [];

    /// <summary>A lamp's light, on all that stands behind it.</summary>
    [Authored] public SceneObject? glow { get; set; }

    // Where a guest uses it, sits down on it, or dances.
    [Authored] public RectTransform? manAnchor { get; set; }
    [Authored] public RectTransform? manSitAnchor { get; set; }
    [Authored] public RectTransform? danceAnchor { get; set; }

    /// <summary>Foot, middle and head of a stair.</summary>
    [Authored] public RectTransform[]? anchors { get; set; }

    // Where steam rises and foam splashes.
    [Authored] public RectTransform? toiletAnchor { get; set; }
    [Authored] public RectTransform? washAnchor { get; set; }

    /// <summary>Shows the look that the room's record names, or nothing before the place is bought.</summary>
    public void Show(RoomSaveData room)
    {
        var (piece, resources) = (room.GetFurnitureSaveData(furnitureType, FuncIndex), HotelManagers.I.HotelResources);
        var (before, wasShown) = (look, isShown);
        (isShown, isShort) = (piece.openDisplay, room.RoomType != RoomType.normal);
        look = resources.GetFurnitureDisplayData(piece.ID ?? string.Empty);
        // What nobody has drawn stands there as the plain piece, rather than as a gap.
        if (look is null && PlainLook(piece.EquipType) is { } plain)
        {
            if (before is null) Log.Warning($"Nobody has drawn \"{piece.ID}\" of room {room.ID}.");
            look = resources.GetFurnitureDisplayData(plain);
        }

        for (var layer = 0; layer < images.Length; layer++)
        {
            if (PictureOf(layer) is not { } picture) continue;
            images[layer].Sprite = picture;
            images[layer].Rect.Pivot = picture.Pivot;
            images[layer].SetNativeSize();
        }

        if (skeleton is not null)
        {
            skeleton.Data = look?.aniName is { } name ? resources.GetFurnitureSkeletomAsset(name) : null;
            // The curtain's puppet hangs on the middle of its rail.
            if (furnitureType == FurnitureType.bathCurtain && images[0].Sprite is { } rail)
                skeleton.Rect.LocalPosition = images[0].Rect.LocalPosition + (new Vector2(0.5f, 1) - rail.Pivot) * rail.Size;
        }

        playing = null;
        Rest();
        Act();
        // When the room is first seen nothing in it is new.
        if (before is not null && isShown && HotelCommon.CanDisplay(furnitureType) && (before != look || !wasShown)) LevelUpEffect.Celebrate(Object);
    }

    private string? PlainLook(int machine) => furnitureType switch
    {
        FurnitureType.spaFunction => HotelCommon.EQUIP_DEFAULT_UNLOCK_SPA[machine],
        FurnitureType.gymFunction => HotelCommon.EQUIP_DEFAULT_UNLOCK_GYM[machine],
        < FurnitureType.stair => HotelCommon.FURNITURE_DEFAULT_UNLOCK[(int)furnitureType],
        _ => null,
    };

    /// <summary>A machine is drawn as the album has it.</summary>
    private Sprite? PictureOf(int layer) =>
        (look is { textures: [] } ? look.stamp : look?.textures.ElementAtOrDefault(layer)) is { } name ? HotelManagers.I.HotelResources.GetFurnitureSprite(name) : null;

    /// <summary>Shows the piece while nobody uses it.</summary>
    private void Rest()
    {
        for (var layer = 0; layer < images.Length; layer++)
            images[layer].Object.Active = isShown && !isCovered && images[layer].Sprite is not null && !(furnitureType == FurnitureType.bed && layer == Asleep);
        if (glow is not null) glow.Active = isShown;
        if (skeleton is not null) skeleton.Object.Active = false;
    }
}
