/*
 * Runs the staffed side of a plant room: a worker, and one bubble for each product that waits to
 * be fetched. The room's assignment data says which products wait, and plantDisplayPair holds the
 * bubbles that hang for them. A finished product bursts from its machine, and ShowProduct then
 * hangs its bubble. SelectCoin empties the room in the data and on screen. The worker comes when
 * the room opens, or with the constructor if it is open already.
 */
namespace BrassKey.Game.Hotel.View.Plant;

/// <summary>Presents a room of the plant: who works there, and what lies there until somebody fetches it.</summary>
public sealed class PlantRoomDisplay : RoomDisplay
{
    private readonly Dictionary<PlantEquipType, CoinOption> plantDisplayPair = [];
    private PlantNPCAvatar? NPCAvatar;

    public PlantRoomDisplay(RoomInfo roomInfo)
        : base(roomInfo)
    {
        SpawnCoinDisplaySeat();
        // Products that waited before this display existed hang at once, without a burst.
        foreach (var product in CurAssignmentData.PlantProfitPair.Keys) ShowProduct(product);
        if (curRoomSaveData.CurRoomState > RoomState.action) SpawnWorker(isNew: false);
    }

    private PlantRoom Room => (PlantRoom)RoomInfo.room;

    private PlantAssignmentData CurAssignmentData => HotelPlantManager.I.HotelPlantSaveData.GetAssignmentDataByRoom(ID);

    public override void RoomFreeAction()
    {
        SpawnWorker(isNew: true);
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.PlantDoor, ID, true, true);
    }

    /// <summary>
    /// Until a worker is spawned there is nobody to update, so the call does nothing.
    /// </summary>
    public override void UpdateVisitor() => NPCAvatar?.OnUpdate();

    public override void BurstProduct(PlantEquipType type, IReadOnlyList<Bubble> stars)
    {
        if (Room.GetMachine(type) is not { } machine) return;
        BurstProfit(stars, machine.centerRect);
        // The bubble is hung in the callback, not here, because the product may be collected
        // before the burst is over. ShowProduct therefore asks the assignment data again.
        Burst(OP_Type.plant, machine.centerRect, PlaceOf(machine), () => ShowProduct(type), PictureOf(machine));
    }

    /// <summary>What lies in the room is put in store, and seen on its way there.</summary>
    public override void SelectCoin(int selID, RectTransform? coinCon, RectTransform? starCon, bool waiter)
    {
        base.SelectCoin(selID, coinCon, starCon, waiter);
        HotelPlantManager.I.Collect(ID);
        // The bubble nearest the chosen one leaves first: IDs 2 and 5 with selID 2 wait zero and
        // three intervals. Each delayed call holds its own bubble, so the dictionary can be
        // cleared at once and a new product of that type can hang.
        foreach (var bubble in plantDisplayPair.Values)
            BubbleFlight.Later(Math.Abs(selID - bubble.ID) * HotelCommon.COIN_SELECT_INTERVAL, () => Send(bubble));
        plantDisplayPair.Clear();
    }

    private static void Send(CoinOption bubble)
    {
        var panels = UIPanelManager._Instance;
        if (panels.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.ServiceButton) is RectTransform store)
        {
            var effect = CommonResourcesManager.Pop<HotelCoinEffect>(Common.HOTEL_COIN_EFFECT);
            effect.Object.SetParent(panels.HotelHandleContent().Object, keepPlace: false);
            effect.Rect.WorldPosition = bubble.cellRect.WorldPosition;
            effect.Play(OP_Type.plant, null, store, bubble.plantDetailImg.Sprite);
        }

        HotelManagers.I.HotelDisplayManager.PushCoinOption(bubble);
    }

    private static Sprite? PictureOf(PlantMachine machine) =>
        machine.ServiceData?.texture is { } name ? HotelManagers.I.HotelResources.GetServiceSprite(name) : null;

    /// <summary>Over its machine.</summary>
    private Vector2 PlaceOf(PlantMachine machine) =>
        new(RoomInfo.CoinContent.ToLocal(machine.centerRect.WorldPosition).X, machine.FuncIndex % 2 == 0 ? 0 : HotelCommon.COIN_RANDOM_Y / 2);

    /// <summary>Lets a product hang over its machine, unless it was fetched while it was in the air.</summary>
    private void ShowProduct(PlantEquipType type)
    {
        // A second burst of a type that hangs already adds no second bubble.
        if (plantDisplayPair.ContainsKey(type) || !CurAssignmentData.PlantProfitPair.ContainsKey(type) || Room.GetMachine(type) is not { } machine) return;
        plantDisplayPair[type] = HangBubble(OP_Type.plant, machine.FuncIndex, PlaceOf(machine), PictureOf(machine));
    }

    private void SpawnWorker(bool isNew)
    {
        var look = HotelManagers.I.HotelResources.GetRoomDisplayData(curRoomSaveData.DisplayID);
        NPCAvatar = HotelManagers.I.HotelDisplayManager.PopPlantNPCAvatar(look?.plantNPC ?? 0);
        if (NPCAvatar is null) return;
        var layer = RoomInfo.VisitorContent;
        NPCAvatar.Object.SetParent(layer.Object, keepPlace: false);
        // Only a new worker gets the door's position as well. One who was here before gets null.
        NPCAvatar.Begin(At(RoomInfo.anchors[0]), At(RoomInfo.anchors[1]), isNew ? At(RoomInfo.Door) : null);

        float At(RectTransform anchor) => layer.ToLocal(anchor.WorldPosition).X;
    }
}
