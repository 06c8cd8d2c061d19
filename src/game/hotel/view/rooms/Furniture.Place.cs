namespace BrassKey.Game.Hotel.View.Rooms;

/// <content>The place itself, whatever stands there.</content>
public sealed partial class Furniture
{
    /// <summary>The frame over it; there is none over what comes with the room.</summary>
    public FurnitureHighLight? HighLight { get; private set; }

    /// <summary>Puts a frame over the place, as large as what stands there or will.</summary>
    public void SpawnHighLight(int room, RectTransform content)
    {
        if (!HotelCommon.CanDisplay(furnitureType)) return;
        if (HighLight is null)
        {
            HighLight = HotelManagers.I.HotelDisplayManager.PopHighLight();
            HighLight.Object.SetParent(content.Object, keepPlace: false);
            (HighLight.RoomID, HighLight.FType, HighLight.FuncIndex) = (room, furnitureType, FuncIndex);
        }

        var (low, high) = GetBounds();
        HighLight.Rect.WorldPosition = (low + high) / 2;
        HighLight.Rect.Size = high - low + new Vector2(HotelCommon.FURNITURE_HIGHLIGHT_EXPAND);
    }

    /// <summary>The corners of all layers, in the world.</summary>
    private (Vector2 Low, Vector2 High) GetBounds()
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var image in images)
        {
            if (image.Sprite is null) continue;
            low = Vector2.Min(low, image.Rect.ToWorld(image.Rect.LocalMin));
            high = Vector2.Max(high, image.Rect.ToWorld(image.Rect.LocalMax));
        }

        return low.X > high.X ? (Rect.WorldPosition, Rect.WorldPosition) : (low, high);
    }
}
