namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>A seat in a spa or gym, and who sits there.</summary>
public sealed class RoomSeatSaveData : StaySaveData
{
    public int seatIndex;
    public RoomVisitorState VisitorState;

    internal override RoomVisitorState State
    {
        get => VisitorState;
        set => VisitorState = value;
    }
}
