namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A bubble that tells once more what was found out about a clue.</summary>
public sealed class ClueDetail : MonoBase
{
    private const float FRAME_OFF = 110;
    private const float TEXT_Y = 16;
    private const float POS_OFF_Y = -126;

    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public RectTransform arrow { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;

    /// <param name="clueKey">The clue.</param>
    /// <param name="tarPos">Where it lies, as seen from the bubble's parent.</param>
    /// <param name="tarRect">What the bubble points at.</param>
    public void Init(string clueKey, Vector2 tarPos, RectTransform tarRect)
    {
        Object.Active = true;
        detailText.text = ClueTexts.ClueDetail(clueKey);
        var height = detailText.preferredHeight;
        detailText.Rect.Height = height;
        detailText.Rect.AnchoredPosition = new Vector2(0, TEXT_Y);
        Rect.Height = height + FRAME_OFF;
        Rect.AnchoredPosition = new Vector2(tarPos.X, tarPos.Y - (Rect.Height / 2) + POS_OFF_Y);
        arrow.WorldPosition = arrow.WorldPosition with { X = tarRect.WorldPosition.X };
    }

    public void Hide() => Object.Active = false;

    protected override void Awake() => closeBtn.AddListener(Hide);
}
