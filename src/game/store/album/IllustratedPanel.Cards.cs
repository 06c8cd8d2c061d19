/*
 * Builds the album's pages from three pools: headings, rows and cards. ChangeType calls Clear,
 * then AddGuests or AddFurniture, and both hand their entries to AddSection, which puts a heading
 * and its rows into allLayout and the cards into the rows. Initialized has to make the pools
 * before any of this.
 */
namespace BrassKey.Game.Store.Album;

/// <content>The album's pages.</content>
public sealed partial class IllustratedPanel
{
    /// <summary>
    /// The order of the guests' sections. Normal and superior get a section each, but under the
    /// same title.
    /// </summary>
    private static readonly IReadOnlyList<AvatarQuality> qualitySort = [AvatarQuality.normal, AvatarQuality.superior, AvatarQuality.epic];

    /// <summary>Stairs are part of the house.</summary>
    private static readonly IReadOnlyDictionary<FurnitureType, string> FurnitureTitles = new Dictionary<FurnitureType, string>
    {
        [FurnitureType.bathCurtain] = "Hotel_handbook_title_curtain",
        [FurnitureType.nightstool] = "Hotel_handbook_title_toilet",
        [FurnitureType.washbasin] = "Hotel_handbook_title_pool",
        [FurnitureType.bed] = "Hotel_handbook_title_bed",
        [FurnitureType.diningTable] = "Hotel_handbook_title_table",
        [FurnitureType.sofa] = "Hotel_handbook_title_sofa",
        [FurnitureType.wallLamp] = "Hotel_handbook_title_lamp",
        [FurnitureType.painting] = "Hotel_handbook_title_pic",
        [FurnitureType.ceilingLamp] = "Hotel_handbook_title_pendent",
        [FurnitureType.television] = "Hotel_handbook_title_tv",
        [FurnitureType.spaFunction] = "Hotel_handbook_title_sauna",
        [FurnitureType.gymFunction] = "Hotel_handbook_title_fitness",
    };

    private PooledList<IllustratedOption> cards = null!;
    private PooledList<LayoutGroup> rows = null!;
    private PooledList<LayoutTitle> titles = null!;

    [Authored] public SceneObject cardTemplate { get; set; } = null!;
    [Authored] public SceneObject rowTemplate { get; set; } = null!;
    [Authored] public SceneObject titleTemplate { get; set; } = null!;

    /// <summary>Holds the views that aren't in use.</summary>
    [Authored] public SceneObject tempTran { get; set; } = null!;

    public override void Initialized()
    {
        cards = new(cardTemplate, tempTran);
        rows = new(rowTemplate, tempTran);
        titles = new(titleTemplate, tempTran);
    }

    /// <summary>The hotel goes on while the player leafs through its album.</summary>
    [Hears(IllustratedPanelMessage.GuestMet)]
    private void GuestMet(int id)
    {
        if (HotelManagers.I.HotelResources.GetVisitorData(id) is not { } guest) return;
        var entry = AlbumEntry.Of(guest);
        // An entry is fixed once made, so a new one is read and given to the card. If no card on
        // the page has this id, nothing happens, and the next filling reads the state afresh.
        cards.FirstOrDefault(card => card.data.ID == entry.ID)?.InitDisplay(entry);
    }

    private void AddGuests()
    {
        foreach (var quality in qualitySort)
        {
            // Null and empty lists are both skipped, as AddSection reads the first entry.
            if (HotelManagers.I.HotelResources.GetVisitorDatasWithQuality(quality) is not { Count: > 0 } guests) continue;
            var isEpic = quality == AvatarQuality.epic;
            AddSection(isEpic ? "Hotel_handbook_title_Rguest" : "Hotel_handbook_title_Nguest", [.. guests.Select(AlbumEntry.Of)]);
        }
    }

    private void AddFurniture()
    {
        // A type without a title here gets no section.
        foreach (var (type, title) in FurnitureTitles)
        {
            if (HotelManagers.I.HotelResources.GetFurnitureUnlockDatasWithType(type) is { Count: > 0 } pieces)
                AddSection(title, [.. pieces.Select(AlbumEntry.Of)]);
        }
    }

    /// <summary>
    /// Needs at least one entry: the first sets the heading's colour for the whole section.
    /// </summary>
    private void AddSection(string title, IReadOnlyList<AlbumEntry> entries)
    {
        var heading = titles.Add(allLayout.Object);
        heading.InitDisplay(title, entries[0].Colour, 0);
        if (entries[0].Quality == AvatarQuality.epic) heading.SetTextColor(1);
        // The template's columns set the length of a row: with 3 columns, 7 entries make rows of
        // 3, 3 and 1. ShowDetail relies on a card's parent being its row.
        foreach (var page in entries.Chunk(rowTemplate.Need<LayoutGroup>().Columns))
        {
            var row = rows.Add(allLayout.Object);
            foreach (var entry in page)
            {
                var card = cards.Add(row.Object);
                card.BtnClickCall = ShowDetail;
                card.InitDisplay(entry);
            }
        }
    }

    private void Clear()
    {
        // Otherwise the first tap on a card used again could count as a second tap and close the
        // story.
        lastFocusOption = null;
        // The story stands among the rows but belongs to no pool, so it is moved out by hand.
        // Cards go back before the rows that hold them.
        detail.Object.SetParent(tempTran, keepPlace: false);
        cards.Clear();
        rows.Clear();
        titles.Clear();
    }
}
