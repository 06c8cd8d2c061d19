namespace BrassKey.Game.Frame.Tutorial;

/// <summary>Knows what the player has been shown already, and how the lessons of the hotel stand.</summary>
public static class TutorialManager
{
    public const int FIRST_ROOM_ID = 100001;
    public const int RATE_ROOM_ID = 100002;
    public const int WAITER_ROOM_ID = 100003;
    public const int RATE_ROOM_INDEX = 2;
    public const int WAITER_ROOM_INDEX = 3;
    public const string TUT_START_CHAPTER = "00";
    public const string TUT_1_LEVEL = "021";
    public const string TUT_2_LEVEL = "001";
    public const string TUT_3_LEVEL = "002";
    public const string TUT_4_LEVEL = "004";
    public const string COMIC_00 = "00";
    public const string COMIC_HOTEL_NEXT = "01";
    public const string COMIC_02 = "02";
    public const int HOTEL_UNLOCK_A = 4;
    public const int HOTEL_UNLOCK_B = 10;
    public const int RATE_POP = 2;
    public const string TUT_FURNITURE_ID = "ft_bj_chuang";

    /// <summary>The furniture that the first room needs before the player may decorate.</summary>
    private static readonly IReadOnlyList<FurnitureType> FirstFurniture =
    [
        FurnitureType.bathCurtain, FurnitureType.nightstool, FurnitureType.washbasin, FurnitureType.bed,
        FurnitureType.diningTable, FurnitureType.sofa,
    ];

    public static TutorialData TutorialData => Now.Data;

    /// <summary>The hotel was rebuilt, so its lessons start again.</summary>
    public static ref bool Reset_hotel => ref Now.ResetHotel;

    /// <summary>The hotel's lessons were begun since the game started.</summary>
    public static ref bool ShowTutorial => ref Now.ShowTutorial;

    /// <summary>No new guests come while a lesson runs.</summary>
    public static ref bool PauseVisitorTimmer => ref Now.PauseVisitors;

    /// <summary>The daily sign-in was open since the game started.</summary>
    public static ref bool PopDaily => ref Now.PopDaily;

    /// <summary>The place in the list of the case that opens the hotel.</summary>
    public static int HOTEL_UNLOCK =>
        ABTestManager.ABType_StoreAndUnlock == ABType_StoreAndUnlock.B ? HOTEL_UNLOCK_B : HOTEL_UNLOCK_A;

    /// <summary>The lesson exchanges the first bed for the gift. In a rebuilt hotel players may decorate, but have neither.</summary>
    public static bool ShowsHowToDecorate =>
        !TutorialData.hotel_display2 && HotelManagers.I.HotelDataManager.FurnitureIsUnlock(TUT_FURNITURE_ID) && StandsInFirstRoom(FurnitureType.bed);

    private static State Now => GameRun.Current.Get<State>();

    public static void Init()
    {
        Now.Data = FileUtils.ReadData<TutorialData>(Common.TutorialDataPath) ?? new TutorialData();
        ShowTutorial = false;
        PauseVisitorTimmer = false;
        if (!Reset_hotel) return;
        Reset_hotel = false;
        ForgetHotelLessons(TutorialData);
        SaveData();
    }

    public static void SaveData() => FileUtils.SaveData(Common.TutorialDataPath, TutorialData);

    public static void OpenTutorial()
    {
        ShowTutorial = true;
        PauseVTimmer(true);
    }

    public static void PauseVTimmer(bool value) => PauseVisitorTimmer = value;

    /// <summary>Guests come by themselves now, so nobody needs to be shown what the first one does.</summary>
    public static void CloseHotelTutorail_Demand()
    {
        TutorialData.hotel_demand = true;
        TutorialData.hotel_coin = true;
        SaveData();
    }

    /// <summary>Lets the player decorate as soon as the first room is furnished.</summary>
    public static void CheckOpenDisplay()
    {
        if (TutorialData.hotel_display || !FirstFurniture.All(StandsInFirstRoom)) return;
        TutorialData.hotel_display = true;
        SaveData();
        UIPanelManager._Instance.ShowPanel(UICommon.FURNITURE_GIFT_PANEL);
    }

    public static void CheckQuestionnaireBtnShow()
    {
        if (TutorialData.hotel_questionBtnShow || TutorialData.hotel_questionnaire) return;
        TutorialData.hotel_questionBtnShow = true;
        SaveData();
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.HideQuestionButton);
    }

    private static bool StandsInFirstRoom(FurnitureType type) =>
        HotelManagers.I.HotelDataManager.GetRoomSaveData(FIRST_ROOM_ID).CurFurnitureSaveData.TryGetValue(type, out var piece) && piece.openDisplay;

    private static void ForgetHotelLessons(TutorialData data)
    {
        data.hotel_unlockRoom = false;
        data.hotel_demand = false;
        data.hotel_coin = false;
        data.hotel_offline = false;
        data.hotel_publicity_click = false;
        data.hotel_task = false;
        data.hotel_unlockFurniture = false;
        data.hotel_unlockFurniture2 = false;
        data.hotel_waiter = false;
    }

    private sealed class State
    {
        public TutorialData Data = new();
        public bool ResetHotel;
        public bool ShowTutorial;
        public bool PauseVisitors;
        public bool PopDaily;
    }
}
