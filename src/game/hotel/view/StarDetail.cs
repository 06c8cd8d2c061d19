/*
 * Opens and closes a small panel that grows and shrinks. Show works as a switch, and Fill writes
 * the contents for the present star level on opening and on each refresh while open. The showing
 * field, not the object's active state, tells whether it counts as open, because the object stays
 * active while it shrinks.
 */
namespace BrassKey.Game.Hotel.View;

/// <summary>Tells how many stars the next level still needs, and what it brings.</summary>
public sealed class StarDetail : MonoBase
{
    private const float HEIGHT_MIN = 326;

    private bool showing;
    private Tween? tween;

    /// <summary>The missing stars and the rewards; there are none at the highest level.</summary>
    [Authored] public LayoutGroup allContent { get; set; } = null!;
    [Authored] public TextBlend optionTitle { get; set; } = null!;
    [Authored] public StarDetailOption[] options { get; set; } = [];
    [Authored] public TextBlend maxGuideText { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public Label starValue { get; set; } = null!;

    /// <param name="hideForce">Closes it, but never opens it.</param>
    public void Show(bool hideForce)
    {
        // Hide runs in either case; only a panel that was closed goes on to Open, and only without
        // hideForce.
        if (!Hide() && !hideForce) Open();
    }

    /// <returns>Whether it was open.</returns>
    public bool Hide()
    {
        if (!showing) return false;
        // Cleared before the animation, so a call during the shrinking opens the panel again.
        showing = false;
        ScaleTo(0, 0.15f).SetEase(Ease.Linear).OnComplete(() => Object.Active = false);
        return true;
    }

    public override void OnRefreshText()
    {
        titleText.text = I18n.GetText("Hotel_text_updateStill");
        optionTitle.text = I18n.GetText("Hotel_text_updateGift");
        maxGuideText.text = I18n.GetText("Hotel_text_maxLevel");
        Refresh();
    }

    /// <summary>Stars may come in while the player reads.</summary>
    public void Refresh()
    {
        if (showing) Fill();
    }

    private void Open()
    {
        // Fill needs the star table, so nothing opens until it has entries.
        if (HotelCrossResources.StarDatas is not { Length: > 0 }) return;
        showing = true;
        Fill();
        Object.Active = true;
        Rect.Scale = new Vector2(0.1f);
        ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
    }

    private void Fill()
    {
        var (levels, level) = (HotelCrossResources.StarDatas!, PropertyManager.UserStarLv());
        // Levels count from zero: with 5 entries, level 4 is the last and has no next level to
        // describe.
        var isLast = level == levels.Length - 1;
        allContent.Object.Active = !isLast;
        maxGuideText.Object.Active = isLast;
        if (!isLast)
        {
            // The present level's own entry holds the goal: with 50 there and 30 stars owned, 20
            // is shown.
            starValue.Text = $"<sprite=0>{levels[level].starValue - PropertyManager.UserStar()}";
            StarDetailOption.Fill(options, level, level + 1);
        }

        Rect.Height = isLast ? HEIGHT_MIN : allContent.PreferredSize.Y;
    }

    private Tween ScaleTo(float size, float seconds)
    {
        // One tween at a time: a shrinking still under way would otherwise switch off a panel that
        // was just reopened.
        tween?.Kill();
        return tween = Rect.TweenScale(size, seconds);
    }
}
