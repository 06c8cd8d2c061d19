namespace BrassKey.Game.Frame.Tutorial;

/// <summary>Knows what the player has been shown already.</summary>
public static class TutorialManager
{
    /// <summary>The hotel was rebuilt, so its lessons start again.</summary>
    public static bool Reset_hotel
    {
        get => State.ResetHotel;
        set => State.ResetHotel = value;
    }

    /// <summary>The player lost furniture to the rebuilding and is owed something for it.</summary>
    public static bool Compensate_Mark
    {
        get => State.CompensateMark;
        set => State.CompensateMark = value;
    }

    public static TutorialData TutorialData => State.Data ??= FileUtils.ReadData<TutorialData>(Common.TutorialDataPath) ?? new();

    private static Marks State => GameRun.Current.Get<Marks>();

    private sealed class Marks
    {
        public bool ResetHotel { get; set; }

        public bool CompensateMark { get; set; }

        public TutorialData? Data { get; set; }
    }
}
