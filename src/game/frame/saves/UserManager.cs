namespace BrassKey.Game.Frame.Saves;

/// <summary>Keeps the player's settings, and brings records of older versions up to date.</summary>
public static class UserManager
{
    /// <summary>Records whose form changed with the second rebuilding of the hotel.</summary>
    private static readonly IReadOnlyList<string> SecondHotel =
    [
        Common.VisitorSaveDataPath, Common.ServiceSaveDataPath, Common.DemandSaveDataPath, Common.TaskSaveDataPath,
        Common.HotelEventSaveDataPath, Common.ProfitSaveDataPath,
    ];

    /// <summary>Those that changed with the first one.</summary>
    private static readonly IReadOnlyList<string> FirstHotel =
    [
        Common.FurnitureSaveDataPath, Common.VisitorSaveDataPath, Common.ServiceSaveDataPath, Common.UnlockDataPath,
        Common.DemandSaveDataPath, Common.TaskSaveDataPath, Common.HotelEventSaveDataPath, Common.ProfitSaveDataPath,
    ];

    /// <summary>Read when first needed, which is before <see cref="Init"/>: the splash speaks the player's language already.</summary>
    public static UserData UserData =>
        GameRun.Current.Get<Loaded>().Data ??= FileUtils.ReadData<UserData>(Common.UserDataPath) ?? new();

    public static void Init()
    {
        var data = UserData;
        if (Utils.CompareVersion(data.version, Common.VERSION_CLEAR_HOTEL) < 0)
        {
            Delete(FirstHotel);
            data.boxReward = false;
            TutorialManager.Reset_hotel = true;
        }
        else
        {
            data.boxReward = Utils.CompareVersion(data.version, Common.VERSION_BOXREWARD) >= 0;
            if (Utils.CompareVersion(data.version, Common.VERSION_CLEAR_HOTEL_2) < 0)
            {
                Delete(SecondHotel);
                TutorialManager.Reset_hotel = true;
                data.compensate = true;
            }
        }

        data.version = Common.VERSION_CURRENT;
        SaveData();
    }

    public static void SaveData() => FileUtils.SaveData(Common.UserDataPath, UserData);

    /// <summary>Turns all sound off, or on again.</summary>
    public static void SwitchSound()
    {
        UserData.music = !UserData.music;
        AudioManager.Mute(!UserData.music);
        SaveData();
    }

    public static void SwitchVibration()
    {
        UserData.vibrate = !UserData.vibrate;
        SaveData();
    }

    /// <summary>Whether texts run from right to left.</summary>
    public static bool RTL() => UserData.curLanguage.RunsFromTheRight;

    private static void Delete(IReadOnlyList<string> records)
    {
        foreach (var record in records) FileUtils.Delete(record);
    }

    private sealed class Loaded
    {
        public UserData? Data { get; set; }
    }
}
