namespace BrassKey.Game.Store.Widgets;

/// <summary>A section of the store: a board with its title, a large card or a grid of goods.</summary>
public sealed class StoreLayoutGroup : MonoBase
{
    private const int FewGoods = 4;

    private static readonly Vector2 SIZE_MIN = new(294, 320);
    private static readonly Vector2 SIZE_MAX = new(294, 394);

    [Authored] public Image bgImg { get; set; } = null!;
    [Authored] public LayoutGroup cellLayout { get; set; } = null!;

    /// <param name="width">As wide as the list.</param>
    /// <param name="bgCol">The board's colour.</param>
    /// <param name="type">0 for a card alone, 1 for goods, 2 for sets of furniture, which are higher.</param>
    public void InitDisplay(float width, Rgba bgCol, int type)
    {
        Rect.Scale = Vector2.One;
        Rect.Width = width;
        // A card is a board itself.
        bgImg.Object.Active = type > 0;
        bgImg.Color = bgCol;
        cellLayout.Object.Active = type > 0;
        cellLayout.Cell = type == 2 ? SIZE_MAX : SIZE_MIN;
    }

    /// <param name="target">Goods, a card or the title.</param>
    /// <param name="cell">Whether it goes into the grid.</param>
    public void SetChild(RectTransform target, bool cell)
    {
        target.Object.SetParent(cell ? cellLayout.Object : Object, keepPlace: false);
        target.Object.ToFront();
        target.Scale = Vector2.One;
    }

    public void RepairLayout()
    {
        // One alone in a second row would look forgotten.
        cellLayout.Columns = cellLayout.Object.Children.Count == FewGoods ? 2 : 3;
        cellLayout.Object.ToFront();
    }
}
