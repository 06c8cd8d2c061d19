/*
 * Shows the story of one album entry: its colour, picture, texts and, for a guest, the wishes.
 * InitDisplay stores the entry and sets all that doesn't depend on language, then leaves the words
 * to OnRefreshText, which the panel also calls by itself when texts change.
 */
namespace BrassKey.Game.Store.Album;

/// <summary>Tells of the card above it.</summary>
public sealed class IllustratedDetail : MonoBase
{
    private const float MAX_SIZE = 360;

    /// <summary>
    /// Null until the first InitDisplay; OnRefreshText does nothing before that.
    /// </summary>
    private AlbumEntry? data;

    /// <summary>Points at the card.</summary>
    [Authored] public RectTransform arrow { get; set; } = null!;
    [Authored] public Image bgImg { get; set; } = null!;
    [Authored] public Image arrowImg { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public TextBlend introduceText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend hobbyText { get; set; } = null!;
    [Authored] public LayoutGroup wishRow { get; set; } = null!;

    /// <summary>What a guest wishes for most.</summary>
    [Authored] public Image[] favorites { get; set; } = [];

    /// <param name="entry">What to tell of.</param>
    /// <param name="place">The card's middle in the world.</param>
    public void InitDisplay(AlbumEntry entry, Vector2 place)
    {
        data = entry;
        // Only X follows the card. The place is turned into this view's own space, so the view
        // must already be laid out under its parent.
        arrow.LocalPosition = arrow.LocalPosition with { X = Rect.ToLocal(place).X };
        bgImg.Color = arrowImg.Color = entry.Colour;
        detailImg.Object.Active = entry.Stamp is not null;
        if (entry.Stamp is { } stamp) detailImg.Fit(stamp, MAX_SIZE);
        // Wishes without service data drop out, so three hobbies with one unknown fill two
        // pictures. Furniture has null here and ends with none, which hides the heading too.
        var wishes = (entry.Hobbies ?? []).Select(HotelManagers.I.HotelResources.GetServiceData).OfType<ServiceData>().ToArray();
        hobbyText.Object.Active = wishes.Length > 0;
        for (var i = 0; i < favorites.Length; i++)
        {
            favorites[i].Object.Active = i < wishes.Length;
            if (i < wishes.Length) favorites[i].Sprite = HotelManagers.I.HotelResources.GetServiceSprite(wishes[i].texture ?? string.Empty);
        }

        // Comes last, as it rebuilds wishRow after pictures were shown or hidden.
        OnRefreshText();
    }

    public override void OnRefreshText()
    {
        if (data is null) return;
        // Epic entries have a light ground, so their words are dark.
        var words = data.Quality == AvatarQuality.epic ? Rgba.Parse("#2b1d26") : Rgba.Parse("#fffaf0");
        foreach (var text in (ReadOnlySpan<TextBlend>)[nameText, introduceText, detailText, hobbyText]) text.Color = words;
        nameText.text = I18n.GetTextOrNull(data.Name);
        detailText.text = I18n.GetTextOrNull(data.Detail);
        introduceText.text = I18n.GetText("Hotel_handbook_text_introduce");
        hobbyText.text = I18n.GetText("Hotel_handbook_text_hobby");
        wishRow.Align = UserManager.RTL() ? Anchor.MiddleRight : Anchor.MiddleLeft;
        wishRow.Rebuild();
    }
}
