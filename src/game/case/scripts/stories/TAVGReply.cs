namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>A reply that the player can send.</summary>
public sealed class TAVGReply : MonoBase, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    public static readonly Rgba normalHlColor = Rgba.Parse("#FFD500");

    private const float FADE_DUA = 0.4f;

    private static readonly Rgba truthHlColor = Rgba.Parse("#F45961");
    private static readonly Rgba lieHlColor = Rgba.Parse("#686AB4");

    /// <summary>The icon at rest, and while a plain reply or one of the others is pressed.</summary>
    [Authored] private Sprite normalIcon { get; set; } = null!;
    [Authored] private Sprite hlIcon { get; set; } = null!;
    [Authored] private Sprite specialHlSp { get; set; } = null!;
    [Authored] private Sprite truthSp { get; set; } = null!;
    [Authored] private Sprite lieSp { get; set; } = null!;
    [Authored] private Image img { get; set; } = null!;
    [Authored] private Image iconImg { get; set; } = null!;
    [Authored] private TextBlend replyText { get; set; } = null!;

    private TAVGNode? _node;
    private Tween? fade;
    private Tween? typing;

    /// <summary>The badge of a truth or a lie.</summary>
    [Authored] public Image markImg { get; set; } = null!;

    /// <summary>Takes the id of the chosen reply.</summary>
    public Action<int>? OnClicked { get; set; }

    /// <summary>Takes the kind of a reply that a lesson is about. It is not chosen.</summary>
    public Action<string>? OnTutorialClicked { get; set; }

    public bool _isTutorialMode { get; set; }

    public bool CanClick
    {
        set => img.Touch = value;
    }

    private bool IsSpecial => _node?.optionType is TAVGCommon.REPLY_OPTION_TYPE_TRUTH or TAVGCommon.REPLY_OPTION_TYPE_LIE;

    private bool IsTruth => _node?.optionType == TAVGCommon.REPLY_OPTION_TYPE_TRUTH;

    /// <param name="node">What it says.</param>
    /// <param name="textAnim">The text waits to be faded in.</param>
    /// <param name="updateHeight">It takes the height that the text needs.</param>
    /// <param name="isTemp">It only measures, and is never seen.</param>
    public void Refresh(TAVGNode node, bool textAnim, bool updateHeight, bool isTemp)
    {
        _node = node;
        typing?.Kill();
        replyText.text = I18n.GetText(node.contents, TAVGCommon.LANGUAGE_TAVG);
        ShowText(textAnim ? 0 : 1);
        if (!isTemp) Fade(1);
        markImg.Object.Active = IsSpecial;
        if (IsSpecial)
        {
            markImg.Sprite = IsTruth ? truthSp : lieSp;
            markImg.SetNativeSize();
        }

        SetOptionUI(true);
        replyText.SetLayoutWithFixed(horizontal: true, Rect.Width - (2 * TAVGCommon.REPLY_TEXT_LR_PADDING));
        if (updateHeight) Rect.Size = GetTargetSize();
    }

    public Vector2 GetTargetSize() =>
        new(Rect.Width, Math.Max(replyText.preferredHeight + (2 * TAVGCommon.REPLY_TEXT_TB_PADDING), TAVGCommon.REPLY_HEIGHT));

    public float GetHeight() => Rect.Height;

    /// <param name="isUp">False while it is pressed.</param>
    public void SetOptionUI(bool isUp)
    {
        if (IsSpecial)
        {
            img.Color = !isUp ? Rgba.White : IsTruth ? truthHlColor : lieHlColor;
            iconImg.Sprite = isUp ? normalIcon : specialHlSp;
        }
        else
        {
            img.Color = isUp ? Rgba.White : normalHlColor;
            iconImg.Sprite = isUp ? normalIcon : hlIcon;
        }
    }

    public void TextAnim(bool isShow, float dua)
    {
        typing?.Kill();
        typing = Tween.Value(Object, isShow ? 0 : 1, isShow ? 1 : 0, dua, ShowText).SetEase(Ease.Flash);
    }

    public void SetDefaultHeight(bool show)
    {
        Rect.Height = TAVGCommon.REPLY_HEIGHT;
        fade?.Kill();
        Object.Alpha = show ? 1 : 0;
    }

    public void HideReply(bool anim)
    {
        fade?.Kill();
        if (anim) Fade(0);
        else Object.Alpha = 0;
    }

    /// <summary>Takes no taps any more, and looks like an empty slip.</summary>
    public void ResetInfo()
    {
        _node = null;
        SetOptionUI(true);
        CanClick = false;
        markImg.Object.Active = false;
        _isTutorialMode = false;
    }

    public void Clear()
    {
        typing?.Kill();
        replyText.text = null;
        ResetInfo();
    }

    public void OnPointerDown(PointerEvent pointer) => SetOptionUI(false);

    public void OnPointerUp(PointerEvent pointer) => SetOptionUI(true);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (_node is null) return;
        if (_isTutorialMode) OnTutorialClicked?.Invoke(_node.optionType);
        else OnClicked?.Invoke(_node.ID);
    }

    private void Fade(float alpha)
    {
        fade?.Kill();
        fade = Object.TweenAlpha(alpha, FADE_DUA);
    }

    private void ShowText(float alpha) => replyText.Color = Rgba.Black.WithAlpha(alpha);
}
