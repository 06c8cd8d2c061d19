namespace BrassKey.Game.Hotel.View.Guests;

/// <summary>
/// Presents a guest room of one or two storeys: how its guest comes in, passes the time, enjoys what he is served, and goes.
/// What has to outlive the screen is in the room's record.
/// </summary>
public sealed partial class GuestRoomDisplay : RoomDisplay
{
    private readonly GuestStay stay;

    /// <summary>It has a storey above, and a stair at the right end of both.</summary>
    private readonly bool isPlus;

    private VisitorState visitorState;

    /// <summary>The storey to which the guest is on his way.</summary>
    private int tarFloor;
    private bool pause;

    /// <summary>The guest moves by himself. The one of the first lesson stands still.</summary>
    private bool ready;

    public GuestRoomDisplay(RoomInfo roomInfo)
        : base(roomInfo)
    {
        stay = new GuestStay(curRoomSaveData);
        isPlus = curRoomData.roomType == RoomType.plus;
        SpawnCoinDisplaySeat();
    }

    /// <summary>Who lives here; null while the room is free.</summary>
    public Visitor? Visitor { get; private set; }

    /// <summary>What the guest stands on.</summary>
    private RectTransform Layer => Visitor?.Floor == 1 ? RoomInfo.VisitorContentUp! : RoomInfo.VisitorContent;

    public override bool SetVisitor(IFigure<VisitorCommand> visitor, bool newVisitor, bool walk, int funcIndex)
    {
        Visitor = (Visitor)visitor;
        ready = true;
        Visitor.Floor = isPlus && !newVisitor ? Dice.Current.Range(0, 2) : 0;
        if (isPlus) Visitor.SetFloorCall(VisitorFloorCall);
        PutIntoLayer(Vector2.Zero);
        var (left, right) = Ends();
        if (newVisitor) Pace(-1, At(RoomInfo.Door));
        else Pace(Dice.Current.Range(0f, 1) > 0.5f ? -1 : 1, walk ? new Vector2(Dice.Current.Range(left, right), 0) : null);
        stay.Settle();
        return true;
    }

    public override void SetTutorialVisitor(IFigure<VisitorCommand> visitor, Action? arrived)
    {
        Visitor = (Visitor)visitor;
        Visitor.Floor = 0;
        PutIntoLayer(Vector2.Zero);
        Stand();
        if (arrived is null) return;
        FirstGuestLesson.Await();
        Visitor.Rect.LocalPosition = At(RoomInfo.Door);
        Walk(Visitor, Vector2.Zero, () =>
        {
            Stand();
            arrived();
        });
    }

    /// <summary>A guest who sits or sleeps hangs on his furniture, not in the layers.</summary>
    public override void ShowOthers(bool value)
    {
        base.ShowOthers(value);
        if (Visitor is not null) Visitor.Object.Active = value;
    }

    /// <summary>The player looks at the room: its guest stands still, so that he can be served.</summary>
    public override void FocusThisRoom(bool value, int seaIndex)
    {
        base.FocusThisRoom(value, seaIndex);
        if (pause == value) return;
        pause = value;
        if (value) VisitorPause();
        else if (ready && visitorState == VisitorState.demand) GoOn();
    }

    private void VisitorPause()
    {
        // Whoever has what he wished for isn't kept from it.
        if (Visitor is null || stay.State == RoomVisitorState.action) return;
        StopIdleAction();
        Stand();
    }

    /// <summary>Runs at the stair: he goes on upstairs, or downstairs.</summary>
    private void VisitorFloorCall()
    {
        tarFloor = 1 - Visitor!.Floor;
        DoFloorAction(Visitor, tarFloor, VisitorResetFloor);
    }

    private void VisitorResetFloor() => Pace(-1);

    public override void UpdateFurniture()
    {
        foreach (var place in RoomInfo.furniturePair.Values) place.OnUpdate();
    }

    public override void UpdateVisitor()
    {
        RefreshMark();
        if (Visitor is null || !ready) return;
        if (demandCommand is not null) GetVisitorDemand().SetPosition(Visitor.GetDemandAnchorPos());
        if (pause) return;
        Visitor.OnUpdate();
        if (Visitor.Floor != Guests.Visitor.OnStair) PassTime();
    }

    private Vector2 At(RectTransform anchor) => Layer.ToLocal(anchor.WorldPosition);

    /// <summary>Between which places he paces.</summary>
    private (float Left, float Right) Ends()
    {
        if (Visitor!.Floor == 1) return (At(RoomInfo.anchorsUp[0]).X, At(RoomInfo.anchorsUp[1]).X);
        var right = isPlus ? RoomInfo.furniturePair[FurnitureType.stair].anchors![0] : RoomInfo.anchors[1];
        return (At(RoomInfo.anchors[0]).X, At(right).X);
    }

    private void PutIntoLayer(Vector2 place)
    {
        Visitor!.Object.SetParent(Layer.Object, keepPlace: false);
        (Visitor.Rect.Scale, Visitor.Rect.LocalPosition) = (Vector2.One, place);
        Visitor.Object.Active = true;
    }

    /// <summary>Back on his feet, wherever he sits or lies.</summary>
    private void GetUp()
    {
        if (Visitor!.Floor == Guests.Visitor.OnStair) return;
        Visitor.Object.SetParent(Layer.Object);
        Visitor.Rect.LocalPosition = new Vector2(Visitor.Rect.LocalPosition.X, 0);
    }

    private void Stand()
    {
        visitorState = VisitorState.demand;
        Visitor!.Invoke(new VisitorCommand { animationState = VisitorAnimationState.idle, walkState = WalkState.pause });
    }

    /// <summary>Lets him pace up and down the storey on which he is now.</summary>
    /// <param name="face">Where he looks first; 0 where he looked before.</param>
    /// <param name="start">Where he begins, unless it is where he stands.</param>
    private void Pace(int face, Vector2? start = null)
    {
        var (left, right) = Ends();
        if (start is { } place) Visitor!.Rect.LocalPosition = place;
        Visitor!.Invoke(new VisitorCommand
        {
            animationState = VisitorAnimationState.walk,
            walkState = WalkState.reset,
            pathArray = [new Vector2(left, 0), new Vector2(right, 0)],
            filpX = face,
        });
        (visitorState, timmer, timeCold) = (VisitorState.idle_walk, 0, SecondsOf(VisitorAnimationState.walk));
    }

    private void GoOn()
    {
        if (Visitor!.Floor == Guests.Visitor.OnStair) DoFloorAction(Visitor, tarFloor, VisitorResetFloor);
        else Pace(0);
    }
}
