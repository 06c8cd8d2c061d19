namespace BrassKey.Game.Hotel.View.Guests;

/// <content>What a guest does with what he is served, and how he leaves after the last time.</content>
public sealed partial class GuestRoomDisplay
{
    /// <summary>How long it steams from what was used behind the curtain.</summary>
    private const float AfterSeconds = 3;

    /// <summary>The player grants the wish. It is paid at once; the guest waits for the tray.</summary>
    public override void InvokeAction(RoomSaveData data, RectTransform? optionRect, bool newAction)
    {
        if (Visitor is null || stay.Wish is not { } wish || stay.Begin(SecondsOf(stay.Animation)) is not { } paid) return;
        if (optionRect is null)
        {
            Serve(paid);
            return;
        }

        var tray = HotelManagers.I.HotelDisplayManager.PopServiceHandle();
        tray.Object.SetParent(UIPanelManager._Instance.HotelHandleContent().Object, keepPlace: false);
        tray.Rect.WorldPosition = optionRect.WorldPosition;
        GetVisitorDemand().ClickCall = null;
        tray.Init(wish, GetVisitorDemand().headAnchor, () => Serve(paid));
    }

    /// <summary>The guest goes where he can enjoy it. After a closing he is there already, and stays for what is left.</summary>
    public override void InvokeAction(RoomSaveData data, int funcIndex, bool newAction, Action<int>? coinCall)
    {
        if (stay.Wish is not { } wish || Visitor is null) return;
        pause = false;
        var (place, state) = (HotelCommon.FurnitureFor(wish.actionType), stay.Animation);
        if (!newAction && isPlus) Visitor.Floor = IsUpstairs(place) ? 1 : 0;
        var seconds = newAction ? data.serviceDur : stay.Left;
        VisitorDoAction(
            place,
            () => Enjoy(place, state, seconds, newAction),
            newAction,
            state == VisitorAnimationState.dance ? VisitorState.action_dance : VisitorState.action);
    }

    private void VisitorActionCompleted()
    {
        if (!stay.End()) return;
        TellOfFarewell();
        // The room is free from now on, and the next guest may come before this one is out of it.
        var guest = Visitor!;
        (Visitor, visitorState, ready) = (null, VisitorState.none, false);
        LeadOut(guest);
    }

    private void VisitorDoAction(FurnitureType furnitureType, Action? moveEndCall, bool newAction, VisitorState state)
    {
        StopIdleAction();
        if (state == VisitorState.idle_action) curIdleActionFurniture = furnitureType;
        visitorState = state;
        if (newAction)
        {
            tarFloor = IsUpstairs(furnitureType) ? 1 : 0;
            DoFloorAction(Visitor!, tarFloor, () => Walk(Visitor!, Target(furnitureType, state), moveEndCall));
            return;
        }

        PutIntoLayer(Vector2.Zero);
        Visitor!.Rect.LocalPosition = Target(furnitureType, state);
        moveEndCall?.Invoke();
    }

    /// <summary>He has it, and pays.</summary>
    private void Serve(IReadOnlyList<Bubble> paid)
    {
        EndDemand();
        BurstProfit(paid, Visitor!.Rect);
        InvokeAction(curRoomSaveData, -1, true, null);
    }

    private static bool IsSeat(VisitorAnimationState state) =>
        state is not (VisitorAnimationState.dance or VisitorAnimationState.toilet or VisitorAnimationState.wash);

    private bool IsUpstairs(FurnitureType place) => isPlus && place is FurnitureType.bed or FurnitureType.diningTable;

    /// <summary>Where on his storey he has to be for it.</summary>
    private Vector2 Target(FurnitureType place, VisitorState state)
    {
        var furniture = RoomInfo.furniturePair.GetValueOrDefault(place);
        var target = state switch
        {
            VisitorState.idle_action => furniture!.GetManSitAnchorPos(),
            VisitorState.action_dance => furniture!.GetDanceAnchorPos(),
            VisitorState.action => furniture!.GetManAnchorPos(),
            _ => RoomInfo.MeetingPlace.WorldPosition,
        };
        return new Vector2(Layer.ToLocal(target).X, 0);
    }

    private void Enjoy(FurnitureType place, VisitorAnimationState state, float seconds, bool newAction)
    {
        var isBathing = place is FurnitureType.nightstool or FurnitureType.washbasin;
        Visitor!.Invoke(new VisitorCommand { animationState = state, walkState = WalkState.pause, filpX = IsSeat(state) ? 1 : 0 });
        if (state != VisitorAnimationState.dance) SettleOn(RoomInfo.furniturePair[place].manAnchor);
        var type = state is VisitorAnimationState.dance or VisitorAnimationState.wash ? 1 : 0;
        RoomInfo.furniturePair[isBathing ? FurnitureType.bathCurtain : place].PlayAnimation(
            () =>
            {
                GetUp();
                if (isBathing) RoomInfo.furniturePair[place].PlayAnimation(null, AfterSeconds, true, 0, false);
                Pace(isBathing || state == VisitorAnimationState.sleep ? 1 : 0);
                VisitorActionCompleted();
            },
            seconds,
            newAction,
            type,
            false);
    }
}
