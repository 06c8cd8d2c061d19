namespace BrassKey.Game.Hotel.View;

/// <summary>Tells how many stars the next level still needs.</summary>
public sealed class StarDetail : MonoBase
{
    private bool showing;
    private Tween? tween;

    /// <summary>The missing stars; there are none at the highest level.</summary>
    [Authored]
    public SceneObject allContent { get; set; } = null!;

    [Authored]
    public TextBlend maxGuideText { get; set; } = null!;

    [Authored]
    public TextBlend titleText { get; set; } = null!;

    [Authored]
    public Label starValue { get; set; } = null!;

    /// <param name="hideForce">Closes it, but never opens it.</param>
    public void Show(bool hideForce)
    {
        if (showing) Hide();
        else if (!hideForce) Open();
    }

    public void Hide()
    {
        if (!showing) return;
        showing = false;
        ScaleTo(0, 0.15f).SetEase(Ease.Linear).OnComplete(() => Object.Active = false);
    }

    public override void OnRefreshText()
    {
        titleText.text = I18n.GetText("Hotel_text_updateStill");
        maxGuideText.text = I18n.GetText("Hotel_text_maxLevel");
    }

    private void Open()
    {
        if (HotelCrossResources.StarDatas is not { Length: > 0 } levels) return;
        showing = true;
        var need = levels[PropertyManager.UserStarLv()].starValue;
        allContent.Active = need > 0;
        maxGuideText.Object.Active = need <= 0;
        starValue.Text = $"{need - PropertyManager.UserStar()}";
        Object.Active = true;
        Rect.Scale = new Vector2(0.1f);
        ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
    }

    private Tween ScaleTo(float size, float seconds)
    {
        tween?.Kill();
        return tween = Rect.TweenScale(size, seconds);
    }
}
