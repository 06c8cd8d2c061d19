namespace BrassKey.Game.Hotel.View.Rooms;

/// <content>All that a room can be asked for. A kind of room that has no answer does nothing.</content>
public abstract partial class RoomDisplay
{
    public virtual void RoomFreeAction()
    {
    }

    /// <summary>Takes in the guest of the first lesson.</summary>
    /// <param name="visitor">The guest.</param>
    /// <param name="arrived">Runs when he has come in; without it he has been here before.</param>
    public virtual void SetTutorialVisitor(IFigure<VisitorCommand> visitor, Action? arrived)
    {
    }

    /// <summary>Shows or hides everything but the furniture.</summary>
    public virtual void ShowOthers(bool value)
    {
        if_showOthers = value;
        foreach (var layer in Layers)
        {
            if (layer is not null) layer.Object.Active = value;
        }
    }

    /// <summary>Whether a guest can be served now, and what it takes.</summary>
    /// <param name="seatIndex">His seat; -1 in a guest room.</param>
    public virtual (bool Ready, WaiterAssignmentType Type) GetAssignTypeWithSeat(int seatIndex) => default;

    /// <summary>Somebody of the staff has come to the room.</summary>
    public virtual void SetWaiter(WaiterAssignment assignment)
    {
    }

    public virtual void CheckWaiterReady(WaiterAssignment assignment)
    {
    }

    /// <summary>The job is done.</summary>
    /// <param name="assignment">The job.</param>
    /// <param name="selectCoin">Collects at once, without a last gesture.</param>
    public virtual void WaiterExit(WaiterAssignment assignment, bool selectCoin)
    {
        if (selectCoin) Leave();
        else assignment.waiter.Invoke(new WaiterCommad { animationState = WaiterAnimationState.completed, assignType = assignment.type, callBack = Leave });

        void Leave()
        {
            var hand = (assignment.waiter as Waiter)?.CoinAnchor;
            if (HotelManagers.I.HotelDataManager.CoinRoom.Contains(ID))
            {
                collecting = assignment;
                SelectCoin(0, hand, hand, true);
            }

            HotelManagers.I.WaiterManager.FreeWaiter(assignment.waiter.ID);
        }
    }

    /// <param name="visitor">Who lives here from now on.</param>
    /// <param name="newVisitor">He comes from the lobby; otherwise he was here when the hotel closed.</param>
    /// <param name="walk">He has nothing to do yet.</param>
    /// <param name="funcIndex">His seat; -1 in a guest room.</param>
    /// <returns>Whether the room took him in.</returns>
    public virtual bool SetVisitor(IFigure<VisitorCommand> visitor, bool newVisitor, bool walk, int funcIndex) => false;

    public virtual void HideDemand(bool hide)
    {
    }

    /// <summary>The player looks at the room, or turns away from it.</summary>
    public virtual void FocusThisRoom(bool value, int seaIndex) => HotelManagers.I.WaiterManager.UserFocusRoom(ID, seaIndex, value);

    public virtual void UpdateFurniture()
    {
    }

    public virtual void UpdateVisitor()
    {
    }

    /// <summary>The player grants the wish of a guest room.</summary>
    /// <param name="data">The room.</param>
    /// <param name="optionRect">From where the service flies there.</param>
    /// <param name="newAction">False when it goes on after the hotel was closed.</param>
    public virtual void InvokeAction(RoomSaveData data, RectTransform? optionRect, bool newAction)
    {
    }

    /// <summary>The player grants the wish of a seat.</summary>
    public virtual void InvokeAction(int funcIndex, bool newAction, Action<int>? action)
    {
    }

    /// <summary>The guest begins to enjoy what was served, or goes on with it.</summary>
    public virtual void InvokeAction(RoomSaveData data, int funcIndex, bool newAction, Action<int>? coinCall)
    {
    }

    public virtual void ShowDemand(int seatIndex, bool show)
    {
    }

    /// <summary>A guest has a wish.</summary>
    /// <param name="Deommand">The wish.</param>
    /// <param name="funcIndex">The seat; -1 in a guest room.</param>
    /// <param name="sound">It is new.</param>
    public virtual void ShowDemand(DemandCommand Deommand, int funcIndex, bool sound)
    {
    }

    public virtual VisitorDemand? GetVisitorDemand() => null;

    /// <summary>Another machine stands at the seat.</summary>
    public virtual void ChangeEquip(int seatIndex)
    {
    }

    /// <summary>A machine of the plant has made something, which lies in the room from now on.</summary>
    public virtual void BurstProduct(PlantEquipType type, IReadOnlyList<Bubble> stars)
    {
    }
}
