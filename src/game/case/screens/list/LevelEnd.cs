/*
 * Fits its height to whether the ad card loads and takes its wording from the progress that
 * LevelManager holds. Init sets size and texts; after that OnUpdate changes only the transparency.
 */
namespace BrassKey.Game.Case.Screens.List;

/// <summary>Stands above the newest chapter: there will be more, until the story is told.</summary>
public sealed class LevelEnd : MonoBase
{
    private const float TEXT_OFF_HEIGHT = 60;
    private const float FullHeight = 600;
    private const float PlainHeight = 345;

    /// <summary>Mark the upper and lower edge.</summary>
    [Authored] public RectTransform tAnchor { get; set; } = null!;
    [Authored] public RectTransform bAnchor { get; set; } = null!;
    [Authored] public RectTransform textBg { get; set; } = null!;

    /// <summary>Leads to other games, where the device offers any.</summary>
    [Authored] public ButtonPro moreBtn { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public TextBlend moreText { get; set; } = null!;

    public void Init()
    {
        Rect.Scale = Vector2.One;
        moreBtn.Object.Active = SDKManager.LoadNativeAdCard();
        Rect.Height = moreBtn.Object.Active ? FullHeight : PlainHeight;
        OnRefreshText();
    }

    /// <summary>
    /// Only the alpha changes, so the height set in Init stays while the edges are out of view.
    /// </summary>
    public override void OnUpdate() => Object.Alpha = UIPanelManager._Instance.Visible(tAnchor, bAnchor) ? 1 : 0;

    public override void OnRefreshText()
    {
        var cases = LevelManager.Instance;
        // Once the last chapter is solved both conditions can hold, so the told story has to be
        // asked first.
        guideText.text = I18n.GetText(cases.StoryIsTold ? "Case_text_told" : cases.LastChapterIsReached ? "Case_text_lastchapter" : "Case_text_fallinlove");
        guideText.SetLayout(horizontal: false);
        // Measured after the new text is set: a preferred height of 90 gives a background of 150.
        textBg.Height = guideText.preferredHeight + TEXT_OFF_HEIGHT;
        moreText.text = I18n.GetText("Case_text_moregame");
    }

    protected override void Start() => moreBtn.AddListener(SDKManager.OpenNativeAdCard);
}
