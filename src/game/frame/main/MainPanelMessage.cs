namespace BrassKey.Game.Frame.Main;

/// <summary>What the main screen can be told and asked.</summary>
public enum MainPanelMessage
{
    /// <summary>Clears the list of open demands.</summary>
    ClearDemands = 0,

    /// <summary>A guest asks for something: [DemandCommand].</summary>
    AddDemand = 1,

    /// <summary>A guest was served: [room id, seat].</summary>
    RemoveDemand = 2,

    /// <summary>The hotel is used in another way: [HotelMode].</summary>
    ChangeHotelMode = 3,

    /// <summary>The wallet changed.</summary>
    RefreshProperty = 4,

    /// <summary>The hotel's tab opened or closed.</summary>
    RefreshHotelLock = 6,

    /// <summary>Leads the player to the hotel's tab.</summary>
    GuideToHotel = 8,

    /// <summary>The present task went on: [TaskStatus].</summary>
    RefreshTask = 9,

    /// <summary>The stars changed.</summary>
    RefreshStar = 10,

    /// <summary>Explains what the hotel earns while the player is away.</summary>
    GuideOfflineIncome = 11,

    /// <summary>Leads the player to the button for decorating.</summary>
    GuideDecoration = 12,

    /// <summary>Asks for the album's tab, whose mark is brought up to date.</summary>
    RefreshAlbumMark = 13,

    /// <summary>The hotel's special events can be followed.</summary>
    StartEvents = 14,

    /// <summary>Points at the special event, or with [true] stops pointing.</summary>
    PointAtEvent = 15,

    /// <summary>Asks for the hotel's tab.</summary>
    HotelTab = 16,

    /// <summary>The hotel can take in what was bought and earned elsewhere.</summary>
    DeliverToHotel = 17,

    /// <summary>There is nothing new in the store.</summary>
    HideStoreMark = 18,

    /// <summary>The cases' tab opened or closed.</summary>
    RefreshCaseLock = 19,

    /// <summary>The store opens over the current tab.</summary>
    StoreOpened = 20,

    /// <summary>Leads the player to the cases' tab.</summary>
    GuideToCases = 21,

    /// <summary>The questionnaire needs no button of its own any more.</summary>
    HideQuestionButton = 22,

    /// <summary>Asks for the button that opens the murder cases.</summary>
    MurderButton = 23,

    /// <summary>A murder case may have opened.</summary>
    RefreshMurderCases = 24,

    /// <summary>A guest's demand is met with something else: [room id, seat, ServiceData].</summary>
    RefreshDemand = 25,

    /// <summary>Explains that waiting guests can be tapped.</summary>
    GuidePublicity = 26,

    /// <summary>The player tapped a guest.</summary>
    VisitorTapped = 27,

    /// <summary>The hotel is scrolled, so what lies over it goes.</summary>
    CloseStarDetail = 28,

    /// <summary>The detective wears something else.</summary>
    RefreshSkinStoreBtn = 29,

    /// <summary>The wardrobe's button got or lost its mark.</summary>
    RefreshSkinStoreMark = 30,

    /// <summary>Makes room for another screen, or comes back: [whether to hide].</summary>
    Hide = 31,

    /// <summary>Asks for the button that opens the services.</summary>
    ServiceButton = 32,

    /// <summary>Goes back from the murder cases to the ordinary ones.</summary>
    ShowOrdinaryCases = 33,

    /// <summary>Leads the player to her tasks, if she hasn't heard of them.</summary>
    GuideToTasks = 34,
}
