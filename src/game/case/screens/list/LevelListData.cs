namespace BrassKey.Game.Case.Screens.List;

/// <summary>What the case list remembers of one case.</summary>
public sealed class LevelListData
{
    public string ID = "";

    /// <summary>The hints that were paid for.</summary>
    public List<string>? unlockTips;

    /// <summary>The close-ups that were paid for.</summary>
    public List<string>? unlockFocus;

    public bool TipsUnlock(string? id) => id is not null && unlockTips?.Contains(id) == true;

    public bool FocusUnlock(string? key) => key is not null && unlockFocus?.Contains(key) == true;

    public void AddUnlockTips(string id) => Add(unlockTips ??= [], id);

    public void AddUnlockFocus(string key) => Add(unlockFocus ??= [], key);

    private static void Add(List<string> unlocked, string id)
    {
        if (unlocked.Contains(id)) return;
        unlocked.Add(id);
        LevelManager.Instance.SaveLevelDatas();
    }
}
