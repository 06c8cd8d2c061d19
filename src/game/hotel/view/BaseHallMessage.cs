namespace BrassKey.Game.Hotel.View;

/// <summary>What the lobby can be told.</summary>
public enum BaseHallMessage
{
    /// <summary>The income of an absence may have grown enough to be collected.</summary>
    RefreshOffline = 1,
    GuideOfflineIncome = 2,

    /// <summary>[BaseHallVisitorCommand]</summary>
    VisitorOrder = 3,

    /// <summary>[BaseHallWaiterCommand]</summary>
    WaiterOrder = 4,
    OpenDoor = 5,
    GuideStaff = 6,

    /// <summary>[EventAvatarCommand]</summary>
    EventOrder = 7,

    /// <summary>[RoomPurse, what flies from it, EventAvatar]</summary>
    BurstStars = 8,
    RefreshCashier = 9,
}
