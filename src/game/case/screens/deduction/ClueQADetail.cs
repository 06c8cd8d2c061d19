using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A card with a question and the places for its answer.</summary>
public sealed class ClueQADetail : MonoBase
{
    private const string LABEL_FORMAT = "NO.{0}";
    private const float DURATION = 0.8f;

    private Tween? tweener;

    [Authored] public RectTransform optionCon { get; set; } = null!;

    /// <summary>By <see cref="ClueQAType"/>.</summary>
    [Authored] public Sprite[] iconSprites { get; set; } = [];
    [Authored] public Image iconImg { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public Label labelText { get; set; } = null!;

    public void InitDisplay(int index, QAAssetData assetData)
    {
        labelText.Text = string.Format(CultureInfo.InvariantCulture, LABEL_FORMAT, index + 1);
        detailText.text = CaseTexts.Of(assetData.QdetailKey);
        titleText.text = ClueTexts.Title(assetData.QAType);
        iconImg.Sprite = iconSprites[(int)assetData.QAType];
        iconImg.SetNativeSize();
    }

    /// <summary>Slides the card in from the right, or out to the left.</summary>
    /// <param name="show">Whether it comes.</param>
    /// <param name="off">How far away it isn't seen.</param>
    public void Play(bool show, float off)
    {
        tweener?.Kill();
        Object.Active = true;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = show ? off : 0 };
        tweener = Rect.TweenX(show ? 0 : -off, DURATION).SetEase(Ease.OutQuint).OnComplete(() => Object.Active = show);
    }

    public void Reset(bool show)
    {
        tweener?.Kill();
        Object.Active = show;
        if (show) Rect.AnchoredPosition = Rect.AnchoredPosition with { X = 0 };
    }
}
