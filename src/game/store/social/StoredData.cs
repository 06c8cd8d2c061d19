namespace BrassKey.Game.Store.Social;

/// <summary>When the last daily gift was taken, and how many there were.</summary>
public sealed class StoredData
{
    private const int YearFactor = 1000;

    // A damaged record must not end the gifts for good.

    /// <summary>Milliseconds since 1970, by the time that no player can change.</summary>
    public long LastSignIn { get; set => field = Math.Clamp(value, 0, DateTimeOffset.MaxValue.ToUnixTimeMilliseconds()); }

    /// <summary>Never starts anew, whatever days were missed.</summary>
    public int SignInCount { get; set => field = Math.Max(0, value); }

    /// <summary>Today, as a number that grows with the days.</summary>
    public int Now => KeyOf(Time.Valid ? Time.NowDateTime() : Clock.Now);

    public int LastSignInDate => KeyOf(DateTimeOffset.FromUnixTimeMilliseconds(LastSignIn).LocalDateTime);

    public bool AllowSignIn
    {
        get
        {
            // Taken while the clock ran ahead: it counts as today's, or the next one would be just as far away.
            if (Time.Valid && LastSignIn > Time.Now())
            {
                LastSignIn = Time.Now();
                Save();
            }

            return LastSignInDate < Now;
        }
    }

    /// <summary>The first week has gifts of its own. It lasts until the end of its seventh day.</summary>
    public bool FirstMode =>
        SignInCount < SignInGenerateConfigure.Days || (SignInCount == SignInGenerateConfigure.Days && !AllowSignIn);

    private static UnstableTimeManager Time => UnstableTimeManager.Instance;

    /// <returns>What was given; null when there is nothing more today.</returns>
    public DayConfig? SignIn(List<DayConfig> dayConfigs, bool isDouble)
    {
        if (!AllowSignIn) return null;
        var day = dayConfigs[SignInCount % SignInGenerateConfigure.Days];
        foreach (var reward in day.Rewards)
        {
            if (reward.Type == RewardType.Skin) SkinStoreManager.I.UnlockSkin(reward.Amount);
            else PropertyManager.UserAdd(reward.Kind, reward.Count(isDouble), save: true);
        }

        SignInCount++;
        LastSignIn = Time.Now();
        Save();
        return day;
    }

    private static int KeyOf(DateTime day) => (day.Year * YearFactor) + day.DayOfYear;

    private void Save() => FileUtils.SaveData(Common.SignInDataPath, this);
}
