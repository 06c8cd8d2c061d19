/*
 * Shows one album entry as a card and passes a tap on to BtnClickCall. InitDisplay has to run
 * before OnRefreshText or a tap, as both read data; it may run again on the same card when its
 * entry changes.
 */
namespace BrassKey.Game.Store.Album;

/// <summary>A card of the album. What the player hasn't met yet stays in the dark.</summary>
public sealed class IllustratedOption : MonoBase
{
    private const float MAX_SIZE = 256;

    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public Image bgImg { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public SceneObject focusMark { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;

    public Action<IllustratedOption>? BtnClickCall { get; set; }

    public AlbumEntry data { get; private set; } = null!;

    public void InitDisplay(AlbumEntry entry)
    {
        data = entry;
        Object.Name = entry.ID;
        bgImg.Color = entry.Colour;
        detailImg.Object.Active = entry.Stamp is not null;
        if (entry.Stamp is { } stamp) detailImg.Fit(stamp, MAX_SIZE);
        detailImg.Look = detailImg.Look with { Solid = entry.Known ? 0 : 0.86f, SolidColour = Rgba.Parse("#2b1d26") };
        // The panel's Clear forgets the focused card without taking its mark off, so a card used
        // again could still wear it.
        Focus(false);
        OnRefreshText();
    }

    public void Focus(bool value) => focusMark.Active = value;

    public override void OnRefreshText() => nameText.text = data.Known ? I18n.GetTextOrNull(data.Name) : HotelCommon.NAME_LOCK;

    protected override void Start() => thisBtn.AddListener(() =>
    {
        // Known is read at the tap, so a card opens as soon as InitDisplay brings an entry that is
        // known.
        if (data.Known) BtnClickCall?.Invoke(this);
    });
}
