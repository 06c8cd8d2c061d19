namespace BrassKey.Game.Frame.Saves;

/// <summary>The player's settings.</summary>
public sealed class UserData
{
    /// <summary>Whether won cases give boxes.</summary>
    public bool boxReward;

    /// <summary>The version of the saved records.</summary>
    public string? version;
    public bool music = true;
    public bool vibrate = true;
    public int curLanguageID = (int)I18n.RequestSystemLanguage(true);
    public bool noads;

    /// <summary>The player lost rooms to the rebuilding of the hotel, and was given nothing for them yet.</summary>
    public bool compensate;

    public SystemLanguageExtend curLanguage
    {
        get
        {
            var chosen = (SystemLanguageExtend)curLanguageID;
            return I18n.Instance.CurrentHolder.Languages.Contains(chosen) ? chosen : SystemLanguageExtend.English;
        }
    }

    public void SetLanguage(SystemLanguageExtend language) => curLanguageID = (int)language;
}
