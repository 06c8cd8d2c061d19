namespace BrassKey.Game.Bridge.Texts;

/// <summary>Keeps a text on the screen in the player's language.</summary>
public sealed class Localization : Component
{
    // Templates fill these one by one; only whoever changes them later wants the text renewed at once.
    [Authored] private string? key { get; set; }
    [Authored] private string? extName { get; set; }

    /// <summary>Changes the looked-up text on its way; whoever listens shows it himself.</summary>
    public event Action<Localization, string?>? TransformText;

    /// <summary>The id of the text; none clears the target.</summary>
    public string? Key
    {
        get => key;
        set
        {
            key = value;
            RefreshText();
        }
    }

    /// <summary>The table that has the text; none is the main table.</summary>
    public string? ExtName
    {
        get => extName;
        set
        {
            if (extName == value) return;
            extName = value;
            RefreshText();
        }
    }

    /// <summary>The object that shows the text. A label is looked for beside this component when none is named.</summary>
    [Authored] public SceneObject? Holder { get; set; }
    [Authored] public LocalizationType HolderType { get; set; } = LocalizationType.Text;

    /// <summary>Whether a missing text leaves the target empty instead of being an error.</summary>
    [Authored] public bool ImmuneError { get; set; }

    /// <summary>What the target shows.</summary>
    public string? Text
    {
        get => HolderType == LocalizationType.LocalizationTextHolder ? TextHolder?.Text : Label?.Text;
        set
        {
            if (HolderType == LocalizationType.LocalizationTextHolder)
            {
                if (TextHolder is { } holder) holder.Text = value;
            }
            else if (Label is { } label)
            {
                if (HolderType != LocalizationType.Text) Direct(label);
                label.Text = value ?? string.Empty;
            }
        }
    }

    private ILocalizationTextHolder? TextHolder => Holder.Gone() ? null : Holder.Need<ILocalizationTextHolder>();

    private Label? Label => Enum.IsDefined(HolderType)
        ? (Holder.Gone() ? Object : Holder).Get<Label>()
        : throw new ArgumentOutOfRangeException(nameof(HolderType), HolderType, "There is no such kind of text.");

    /// <summary>Forgets which label was named and takes the one beside this component.</summary>
    public void Rebind()
    {
        if (HolderType != LocalizationType.LocalizationTextHolder) Holder = null;
    }

    public void RefreshText()
    {
        if (!Enabled) return;
        if (key is null)
        {
            Text = null;
            return;
        }

        var text = ImmuneError ? I18n.GetTextOrNull(key, extName) : I18n.GetText(key, extName);
        if (TransformText is { } transform) transform(this, text);
        else Text = text;
    }

    public void OnConfiguresChange(IConfigures configures)
    {
        if (configures.LanguageChange) RefreshText();
    }

    protected override void Start() => RefreshText();

    private static void Direct(Label label)
    {
        var rightToLeft = I18n.Instance.CurrentLanguageExtend.RunsFromTheRight;
        if (label.Style.RightToLeft != rightToLeft) label.Style = label.Style with { RightToLeft = rightToLeft };
    }
}
