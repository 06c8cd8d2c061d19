/*
 * Holds one atlas for each group of pictures and finds sprites in them by name. LoadPictures
 * starts the loading and counts the answers; the getters only look up, so they start no load
 * themselves. The album needs three atlases, the open hotel those and five more.
 */
namespace BrassKey.Game.Hotel.Sim.Tables;

/// <content>Pictures by their own names. Null while they aren't loaded, and for a name that nobody has drawn.</content>
public sealed partial class HotelResources
{
    private readonly SpriteAtlas rooms = new("Assets/ArtResources/Floor/room/RoomAtlas.spriteatlas");
    private readonly SpriteAtlas furniture = new("Assets/ArtResources/Floor/Furnitures/Atlas.spriteatlas");
    private readonly SpriteAtlas visitorHeads = new("Assets/ArtResources/Floor/VisitorHeads/Atlas.spriteatlas");
    private readonly SpriteAtlas waiterHeads = new("Assets/ArtResources/Illustrated/WaiterHeadAtlas.spriteatlas");
    private readonly SpriteAtlas cashier = new("Assets/ArtResources/Illustrated/CashierAtlas.spriteatlas");
    private readonly SpriteAtlas visitorStamps = new("Assets/ArtResources/Illustrated/VisitorAtlas.spriteatlas");
    private readonly SpriteAtlas furnitureStamps = new("Assets/ArtResources/Illustrated/FurnitureAtlas.spriteatlas");
    private readonly SpriteAtlas services = new("Assets/ArtResources/Illustrated/ServiceAtlas.spriteatlas");

    /// <param name="album">Only what the album shows.</param>
    /// <param name="call">Runs when all pictures have come.</param>
    public void LoadPictures(bool album, Action call)
    {
        SpriteAtlas[] wanted = [visitorStamps, furnitureStamps, services];
        if (!album) wanted = [.. wanted, rooms, furniture, visitorHeads, waiterHeads, cashier];
        // Set before the first Load, so that an atlas answering at once can't bring the count to 0
        // while others are still to be asked for. It starts at 3 for the album and at 8 for the
        // hotel.
        var missing = wanted.Length;
        foreach (var atlas in wanted)
        {
            atlas.Load(ResourcesType.hotel, () =>
            {
                // Each atlas takes one off, in whatever order they answer, and the last one runs
                // the callback, once for each LoadPictures call.
                if (--missing == 0) call();
            });
        }
    }

    public Sprite? GetRoomSprite(string name) => rooms.Get(name);

    public Sprite? GetFurnitureSprite(string name) => furniture.Get(name);

    public Sprite? GetVisitorHeadSprite(string name) => visitorHeads.Get(name);

    public Sprite? GetWaiterHeadSprite(string name) => waiterHeads.Get(name);

    public Sprite? GetCashierSprite(string name) => cashier.Get(name);

    public Sprite? GetStampSpriteVisitor(string name) => visitorStamps.Get(name);

    public Sprite? GetStampSpriteFurniture(string name) => furnitureStamps.Get(name);

    public Sprite? GetServiceSprite(string name) => services.Get(name);
}
