namespace BrassKey.Game.Frame.Widgets;

/// <summary>The heading of a section in a long list. It is hidden while it is out of sight.</summary>
public sealed class LayoutTitle : MonoBase
{
    private const float HEIGHT_MAX = 117;
    private const float HEIGHT_MIN = 21;

    private string? curKey;

    /// <summary>Mark the heading's upper and lower edge.</summary>
    [Authored] public RectTransform tAnchor { get; set; } = null!;
    [Authored] public RectTransform bAnchor { get; set; } = null!;

    /// <summary>One background for each type.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public Image bgImg { get; set; } = null!;

    public void InitDisplay(string key) => InitDisplay(key, Rgba.White, 1);

    public void InitDisplay(string key, Rgba bgCol, int type)
    {
        Rect.Scale = Vector2.One;
        curKey = key;
        OnRefreshText();
        bgImg.Rect.Height = type == 0 ? HEIGHT_MAX : HEIGHT_MIN;
        bgImg.Sprite = sprites[type];
        bgImg.Color = bgCol;
        SetTextColor(type);
    }

    public void Visible(RectTransform tAn, RectTransform bAn) => Object.Alpha = Utils.Overlap(tAnchor, bAnchor, tAn, bAn) ? 1 : 0;

    public void SetTextColor(int type) => titleText.Color = type == 0 ? Rgba.White : Rgba.Black;

    public override void OnRefreshText() => titleText.text = curKey is null ? null : I18n.GetTextOrNull(curKey);
}
