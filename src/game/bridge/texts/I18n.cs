using BrassKey.Engine.Text;

namespace BrassKey.Game.Bridge.Texts;

/// <summary>
/// Gives every text that a player sees, by its id: from the main table, or from a table that a screen brings along
/// while it is open. Used on the main thread.
/// </summary>
public sealed class I18n
{
    private readonly Dictionary<string, ITextHolder> internalExtends = [];
    private ITextHolder? mainHolder;

    public static I18n Instance => GameRun.Current.Get<I18n>();

    /// <summary>The tables that screens have brought along, by their names.</summary>
    public IReadOnlyDictionary<string, ITextHolder> InternalExtends => internalExtends;

    /// <summary>Hears of a new language after all bound texts were changed.</summary>
    public Action<IConfigures>? OnLanguageChanged { get; set; }

    public SystemLanguageExtend CurrentLanguageExtend { get; private set; } = RequestSystemLanguage(false);

    /// <summary>The main table.</summary>
    public ITextHolder CurrentHolder
    {
        get
        {
            if (mainHolder is not null) return mainHolder;
            mainHolder = new ResourcesTextHolder();
            if (!mainHolder.Languages.Contains(CurrentLanguageExtend)) CurrentLanguageExtend = SystemLanguageExtend.English;
            return mainHolder;
        }
    }

    public string? this[string stringId] =>
        CurrentHolder.FindText(stringId, out var found) is var text && found
            ? text
            : throw new ResourcesNotFoundException($"{stringId}not found.");

    /// <summary>Starts with the player's language, as far as the main table has it.</summary>
    public static void Init(SystemLanguageExtend language)
    {
        Instance.SetLocaleHolder(language, false);
        Instance.ChooseFonts();
    }

    public static string? GetText(string stringId, string? extName = null)
    {
        if (string.IsNullOrEmpty(extName)) return Instance[stringId];
        if (!Instance.internalExtends.TryGetValue(extName, out var holder))
            throw new ResourcesNotFoundException($"not found ext: {extName}");
        return holder.FindText(stringId, out _);
    }

    /// <summary>Like <see cref="GetText"/>, but what is missing is an absent text instead of an error.</summary>
    public static string? GetTextOrNull(string stringId, string? extName = null) =>
        string.IsNullOrEmpty(extName)
            ? Instance.CurrentHolder.FindText(stringId, out _)
            : Instance.internalExtends.GetValueOrDefault(extName)?.FindText(stringId, out _);

    /// <summary>A text of the main table with its places, such as {0}, filled in.</summary>
    public static string GetFormattedText(string stringId, params object?[] args) =>
        KilnSDKTextUtils.Format(Instance[stringId] ?? string.Empty, args);

    public static SystemLanguageExtend RequestSystemLanguage(bool askEngine) =>
        Languages.RequestSystemLanguage.CurrentSystemLanguage(askEngine);

    /// <summary>Brings all texts on the screen into the current language.</summary>
    public static void Refresh()
    {
        var change = new KilnSDKConfigures(LanguageChange: true);
        foreach (var text in Stage.Current.Root.AllBelow<Localization>(includeInactive: true))
        {
            // One missing text must not leave the rest of the screen in the old language.
            try
            {
                text.OnConfiguresChange(change);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"Translating \"{text.Object.FullName}\"");
            }
        }

        Instance.OnLanguageChanged?.Invoke(change);
    }

    /// <summary>Changes the language, unless the main table lacks it.</summary>
    public void SetLocaleHolder(SystemLanguageExtend language, bool refresh)
    {
        if (!CurrentHolder.Languages.Contains(language) || language == CurrentLanguageExtend) return;
        CurrentLanguageExtend = language;
        ChooseFonts();
        if (refresh) Refresh();
    }

    /// <summary>Adds a packed table, in place of the one with the same name.</summary>
    public void AddExt(string name, byte[] textAsset) => internalExtends[name] = new TextAssetTextHolder(textAsset);

    public void RemoveExt(string name) => internalExtends.Remove(name);

    /// <summary>Languages that share characters draw them differently. Texts can also be looked up where nothing is drawn.</summary>
    private void ChooseFonts()
    {
        if (GameRun.Current.Has<FontLibrary>()) GameRun.Current.Need<FontLibrary>().Language = CurrentLanguageExtend.Name!;
    }
}
