/*
 * Keeps the tag, kind and picture of one inventory place and switches it between empty and filled
 * looks. Init reads the kind from the tag, then RecoveItem fits the picture in. ChangeMask can
 * show the place as empty without forgetting the picture, and RecoveItem brings it back.
 */
using BrassKey.Game.Case.Engine.Control;

namespace BrassKey.Game.Case.Screens.Case;

/// <summary>One place in the inventory.</summary>
public sealed class PckGridOption : Component, IItemPlace
{
    private const float MAX_SIZE = 116;
    private const float CLUE_SIZE = 106;
    private const float OFFY = 8;

    /// <summary>Behind the frame and the paper that an item lies on.</summary>
    private const int ItemIndex = 2;

    /// <summary>What is seen of a place that is empty, or whose item is being carried.</summary>
    [Authored] private Image gridImg { get; set; } = null!;
    [Authored] private Image pckBgImg { get; set; } = null!;
    [Authored] private Image clueMaskImg { get; set; } = null!;

    public string? Value { get; private set; }

    public PckItemType curPckType { get; private set; }

    public PckItem? curPckItem { get; private set; }

    /// <summary>
    /// Null for a clue or a missing picture, so only usable items can be carried.
    /// </summary>
    public RectTransform? Portable => curPckType == PckItemType.usable && !curPckItem.Gone() ? curPckItem.Rect : null;

    public void Init(string? tag, PckItem? item)
    {
        Value = tag;
        // The first letter of a tag tells what it is.
        if (tag?.StartsWith('p') == true) curPckType = PckItemType.usable;
        else if (tag?.StartsWith('c') == true) curPckType = PckItemType.clue;
        // Follows the reading of the kind, because ChangeMask shows the paper only for a usable
        // item.
        ChangeMask(string.IsNullOrEmpty(tag));
        if (string.IsNullOrEmpty(tag)) return;
        curPckItem = item;
        RecoveItem();
    }

    public void ChangeMask(bool on)
    {
        gridImg.Object.Active = on;
        pckBgImg.Object.Active = curPckType == PckItemType.usable && !on;
        clueMaskImg.Object.Active = false;
    }

    public void RecoveItem()
    {
        if (curPckItem.Gone()) return;
        ChangeMask(false);
        var isClue = curPckType == PckItemType.clue;
        var size = isClue ? CLUE_SIZE : MAX_SIZE;
        curPckItem.Object.SetParent(Object, keepPlace: false);
        curPckItem.Object.SiblingIndex = ItemIndex;
        // One factor for both axes keeps the proportions: a usable item 232 wide is scaled by 116
        // / 232 = 0.5.
        curPckItem.Rect.Scale = new Vector2(size / curPckItem.Rect.Width);
        curPckItem.Object.Active = true;
        curPckItem.ResetPosition(size, isClue ? OFFY : 0);
    }

    /// <summary>
    /// Unlike ChangeMask, this leaves frame and paper alone; a clue's mask appears and goes
    /// together with its picture.
    /// </summary>
    public void ShowPckItem(bool show)
    {
        if (!curPckItem.Gone()) curPckItem.Object.Active = show;
        if (curPckType == PckItemType.clue) clueMaskImg.Object.Active = show;
    }
}
