/*
 * Keeps the tags' order in `places` and their cells in `PckOptionPair`, and shows them in a grid
 * that empty cells fill up to whole rows. Init has to come before the first change or large
 * picture: it makes the pool, counts the columns and sets the case key from which picture
 * addresses are built. Change adds or removes cells and then calls Relayout, which brings the
 * grid, its height and the count up to date. Pictures arrive through callbacks, so each callback
 * checks that its tag is still wanted and otherwise releases what came.
 */
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Case;

/// <summary>The inventory at the screen's lower edge: one row of places, or all of them.</summary>
public sealed partial class PckOptionView : MonoCtrlBase
{
    /// <summary>The seam below the places.</summary>
    private const float VIEW_BOTTOM = 56;
    private const float bannerRectHeight = 101;

    /// <summary>All that the bar has above and below its places.</summary>
    private const float EDGES = 99;

    /// <summary>In so many columns at the right end an item's large picture opens to the left.</summary>
    private const int LeftwardColumns = 2;

    /// <summary>Holds the places that aren't in use.</summary>
    [Authored] private RectTransform tempTran { get; set; } = null!;
    [Authored] private PckGridOption gridTemplate { get; set; } = null!;
    [Authored] private PckItemDetail detail { get; set; } = null!;
    [Authored] private ScrollRectPro scroll { get; set; } = null!;
    [Authored] private LayoutGroup grid { get; set; } = null!;
    [Authored] private RectTransform bannerRect { get; set; } = null!;
    [Authored] private ButtonPro openBtn { get; set; } = null!;
    [Authored] private RectTransform arrowTran { get; set; } = null!;
    [Authored] private SceneObject numObj { get; set; } = null!;
    [Authored] private TextBlend numText { get; set; } = null!;

    private readonly TagPlaces places = new();
    /// <summary>
    /// Has a cell for each tag in `places`. Place and Remove change both together, which is why
    /// `PckOptionPair[tag]` is read without a check for tags that come from `places`.
    /// </summary>
    private readonly Dictionary<string, PckGridOption> PckOptionPair = [];
    /// <summary>
    /// Empty cells that pad the last row. They aren't in PckOptionPair, so SetNum doesn't count
    /// them.
    /// </summary>
    private readonly List<PckGridOption> fillers = [];
    private ObjPool<PckGridOption>? optionPool;
    private string curLevelKey = "";
    /// <summary>
    /// The tag last asked for large, null once closed. ShowDetail compares a picture that arrives
    /// late with it.
    /// </summary>
    private string? detailTag;
    private int column = 1;
    private float bannerOFF;
    private bool isOpen;

    public override void OnStart() => openBtn.AddListener(() => Unfold(!isOpen));

    /// <param name="heightOff">What lies between the screen's edge and the bar.</param>
    public void InitLayout(float heightOff)
    {
        bannerOFF = heightOff;
        bannerRect.Height = heightOff + bannerRectHeight;
        scroll.Rect.OffsetMin = new Vector2(0, heightOff + VIEW_BOTTOM);
        Unfold(false);
    }

    /// <param name="key">The case.</param>
    /// <param name="scene">Its scene, which takes the fingers' events.</param>
    public void Init(string key, DecodeCtrl scene)
    {
        curLevelKey = key;
        scroll.eventHelper = scene.Touches;
        optionPool ??= new ObjPool<PckGridOption>(gridTemplate.Object);
        // Works on a copy, because Remove changes the list that Tags reads lazily.
        foreach (var tag in places.Tags.ToArray()) Remove(tag);
        // Also forgets the freed places. Otherwise, after three removals, the first new tag would
        // land at index 2 and the next at 1, in reverse order.
        places.Clear();
        var step = grid.Spacing.X + grid.Cell.X;
        // n columns have only n - 1 gaps, so one gap is added to the width before dividing. With
        // cells of 100, gaps of 10 and 540 free: 550 / 110 = 5.
        column = grid.Columns = (int)((Rect.Width - grid.Padding.Width + grid.Spacing.X) / step);
        CloseDetail();
    }

    /// <summary>The first place that holds something.</summary>
    public RectTransform? GetFirstGridOption() => places.Tags.FirstOrDefault() is { } tag ? PckOptionPair[tag].Rect : null;

    public override void OnDestrory()
    {
        collected.ForEach(item => item.Destroy());
        collected.Clear();
    }

    private void Relayout()
    {
        // The old fillers go back first, so that PopCell can hand them out again below.
        foreach (var filler in fillers) Park(filler);
        fillers.Clear();
        var cells = places.Tags.Select(tag => PckOptionPair[tag]).ToList();
        // With 5 columns, 7 items need 2 rows and so 3 fillers; without items one row of 5 fillers
        // remains.
        var count = (Rows(cells.Count) * column) - cells.Count;
        for (var i = 0; i < count; i++) fillers.Add(PopCell());
        foreach (var cell in cells.Concat(fillers))
        {
            cell.Object.SetParent(grid.Object, keepPlace: false);
            cell.Object.Tag = DecodeCommon.PCK_ITEM_TAG;
            cell.Rect.Scale = Vector2.One;
        }

        FitContent();
        SetNum();
    }

    private int Rows(int items) => Math.Max(1, (items + column - 1) / column);

    private void FitContent()
    {
        grid.Rect.Height = Math.Max(grid.PreferredSize.Y, scroll.Rect.Height);
        grid.Rebuild();
        // What fits has no need to slip about while an item is drawn out.
        scroll.Vertical = grid.Rect.Height > scroll.Rect.Height + 1;
        scroll.StopMoving();
        scroll.VerticalPosition = 0;
    }

    private void Unfold(bool open)
    {
        CloseDetail();
        isOpen = open;
        Rect.Height = bannerOFF + EDGES + (open ? grid.PreferredSize.Y : grid.Cell.Y);
        arrowTran.Scale = new Vector2(1, open ? -1 : 1);
        FitContent();
        SetNum();
    }

    private void SetNum()
    {
        var items = PckOptionPair.Count;
        numObj.Active = items > 0;
        numText.text = items.ToString(CultureInfo.InvariantCulture);
        // Unfolding is offered only when the items need more than one row.
        openBtn.Object.Active = items > column;
    }

    private PckGridOption PopCell()
    {
        var cell = optionPool!.PopOne();
        // A cell from the pool may still show its former item, so it is emptied before use.
        cell.Init(null, null);
        return cell;
    }

    private void Park(PckGridOption cell)
    {
        cell.Object.SetParent(tempTran.Object, keepPlace: false);
        optionPool!.PushOne(cell);
    }

    /// <returns>Whether there was anything to fold or to close.</returns>
    [Hears(PckOptionViewMessage.Close)]
    public bool Close()
    {
        // What is drawn out must not pull the others along.
        scroll.LetGo();
        // Read before anything is closed, since Unfold and CloseDetail reset both values.
        var lay = isOpen || detailTag is not null;
        if (isOpen) Unfold(false);
        else CloseDetail();
        return lay;
    }

    [Hears(PckOptionViewMessage.ShowDetail)]
    private void ShowDetail(string tag)
    {
        if (!PckOptionPair.ContainsKey(tag)) return;
        detailTag = tag;
        Fetch(tag, item =>
        {
            // While the picture loaded, the player may have closed it, asked for another or lost
            // the item.
            if (detailTag != tag || !PckOptionPair.TryGetValue(tag, out var cell))
            {
                AsyncAssetUtils.ReleaseInstance(item.Object);
                return;
            }

            var index = places.Tags.ToList().IndexOf(tag);
            // With 5 columns, index 7 stands in column 2 and gets 1, index 8 in column 3 and gets
            // -1.
            detail.Init(cell.Rect.WorldPosition, index % column < column - LeftwardColumns ? 1 : -1, item);
        });
    }

    private void CloseDetail()
    {
        detailTag = null;
        detail.Hide();
    }

    /// <summary>
    /// When nothing could be made, `arrived` isn't called and the cell stays empty.
    /// </summary>
    private void Fetch(string tag, Action<PckItem> arrived) => AsyncAssetUtils.InstantiateAsync(
        ResourcesType.decode,
        PictureAddress.Item(curLevelKey, tag),
        made =>
        {
            if (made is not null) arrived(made.Need<PckItem>());
        });
}
