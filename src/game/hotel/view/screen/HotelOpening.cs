/*
 * Starts four loads side by side and counts them down in Arrived. When the last has reported, the
 * loading screen ends and either GiveUp or ResourcesInitCompleted follows. The latter builds roof,
 * lobby and floors in that order, readies the managers and lets the panel begin.
 */
namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>Loads the hotel, and opens it step by step.</summary>
public sealed class HotelOpening : HotelPart
{
    /// <summary>The templates of all that stands in the house.</summary>
    private const string Scenes = "HotelScenes";
    private const float LoadingTime = 0.5f;

    private int missing;
    private bool failed;
    /// <summary>
    /// Stays set after the first Load, so another try needs a new component; GiveUp has the panel
    /// destroyed.
    /// </summary>
    private bool isLoading;

    public void Load()
    {
        if (isLoading) return;
        isLoading = true;
        Panels.ShowLoading(LoadingTime, LoadingMode.hotel);
        var resources = HotelManagers.I.HotelResources;
        // One for each load below, set before the first can report. Tables and guests count as
        // one.
        missing = 4;
        resources.LoadTables(complete =>
        {
            // The guests of the saved rooms are loaded only once the tables are there, and report
            // for both.
            if (complete) resources.LoadGuests(HotelManagers.I.HotelDataManager.RoomSaveDataPair.Values.SelectMany(room => room.Guests()), () => Arrived(true));
            else Arrived(false);
        });
        resources.LoadPictures(album: false, () => Arrived(true));
        resources.LoadFigures(() => Arrived(true));
        // An empty result counts as a failure.
        AsyncAssetUtils.LoadAssetsAsync<Template>(ResourcesType.hotel, Scenes, scenes => Arrived(scenes.Count > 0));
    }

    private void Arrived(bool complete)
    {
        // One failure sticks, but the others are still waited for.
        failed |= !complete;
        if (--missing == 0) Panels.EndLoading(LoadingMode.hotel, failed ? GiveUp : ResourcesInitCompleted);
    }

    /// <summary>The player can go on without the hotel, and try again.</summary>
    private void GiveUp()
    {
        Log.Error("The hotel can't open without what it lacks.");
        Panels.HidePanel(UICommon.HOTEL_PANEL, destroy: true);
        Panels.ShowTips(I18n.GetText("Main_text_furnishing"));
    }

    private void ResourcesInitCompleted()
    {
        var hotel = HotelManagers.I;
        hotel.Stage = new HotelStage();
        hotel.OnStart();
        Panels.PropertyRefresh();
        ShowPopups();

        var content = Hotel.Scroll.Content.Object;
        // From here on the panel no longer calls Load, and RefreshRoof, which returns early
        // without a roof, takes effect.
        Hotel.Roof = Make<Roof>("Hotel/Roof", content);
        Hotel.BaseHall = Make<BaseHall>("lobby", content);
        Panels.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.RefreshRoof);
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.ClearDemands);
        Panels.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.RefreshAlbumMark);
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.StartEvents);
        TaskManager.RefreshTaskMark();
        Hotel.BaseHall.OnStart();
        Hotel.Roof.OnStart();

        Hotel.Floors.InitRoom();
        Hotel.Scroll.RefreshFloor();
        Hotel.Scroll.ShowLobby(null, force: true);
        hotel.HotelLogicManager.Ready();
        hotel.HotelEventManager.Ready();
        if (ABTestManager.PlantMode) hotel.HotelPlantManager.Ready();
        Panels.Notification(UICommon.MAIN_PANEL, MainPanelMessage.DeliverToHotel);
        // Comes last: it lets the frame updates start at the end of this frame, and they need both
        // roof and lobby.
        Hotel.Begin();
    }

    private static T Make<T>(string template, SceneObject content)
        where T : MonoBase =>
        ResourcesUtils.Load<Template>(ResourcesType.hotel, template)!.Create(content).Need<T>();

    private static void ShowPopups()
    {
        PropertyManager.ShowOfflinePanel();
        var lessons = TutorialManager.TutorialData;
        // The sign-in panel keeps away until the lessons on the first room and on the till are
        // done.
        if (lessons.hotel_unlockRoom && lessons.hotel_offline) SignInPanel.PopOnce();
    }
}
