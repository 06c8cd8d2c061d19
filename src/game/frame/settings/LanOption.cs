namespace BrassKey.Game.Frame.Settings;

/// <summary>One language of the list, under its own name.</summary>
public sealed class LanOption : MonoBase
{
    private SystemLanguageExtend language;
    private string? curName;

    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;

    /// <summary>Both mark the language that the game speaks.</summary>
    [Authored] public RectTransform[] logos { get; set; } = [];

    public Action<SystemLanguageExtend>? ClickCall { get; set; }

    /// <summary>The name runs as its own language does, whatever the game speaks.</summary>
    public void Init(SystemLanguageExtend lanKey, string? name)
    {
        nameText.RTL_Force = lanKey.RunsFromTheRight;
        nameText.RTL_Ignore = !nameText.RTL_Force;
        language = lanKey;
        curName = name;
        OnRefreshText();
    }

    public override void OnRefreshText() => nameText.text = curName;

    public void Focus(bool value)
    {
        foreach (var logo in logos) logo.Object.Active = value;
    }

    protected override void Start() => thisBtn.AddListener(() => ClickCall?.Invoke(language));
}
