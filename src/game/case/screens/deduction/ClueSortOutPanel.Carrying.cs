/*
 * Tells reading from carrying on the clue tiles. A drag lifts a tile out of the grid once the
 * finger is far enough above its starting point; from then on only that finger moves it, while
 * gapMark keeps its place. On release the clue goes into an empty slot, or the tile returns to the
 * gap.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <content>Clues are read with a tap, and carried upwards to the question.</content>
public sealed partial class ClueSortOutPanel : IDragHandler
{
    /// <summary>How far up a finger has to go before a clue follows it.</summary>
    private const float DragLimit = 50;

    /// <summary>The clue that is being carried.</summary>
    private ClueSortGridOption? dragged;

    /// <summary>The finger that carries it. Others do nothing meanwhile.</summary>
    private int carrier;

    /// <summary>
    /// Nothing is lifted yet; OnDrag does that once the finger has gone far enough.
    /// </summary>
    public void OnBeginDrag(PointerEvent pointer)
    {
    }

    public void OnDrag(PointerEvent pointer)
    {
        // With empty hands a pointer may lift a tile; otherwise only the carrier gets through. A
        // successful Lift has set dragged for the next line.
        if (dragged.Gone() ? !Lift(pointer) : pointer.Id != carrier) return;
        dragged!.Rect.WorldPosition = pointer.Position;
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (dragged.Gone())
        {
            // A finger that only trembled wanted to read.
            if (!pointer.IsTakenAway && TileOf(pointer) is { } read) ShowDetail(read);
            return;
        }

        if (pointer.Id != carrier) return;
        var tile = dragged;
        dragged = null;
        var slot = pointer.IsTakenAway ? null : Utils.UiHitted<ClueSortOption>(pointer.Position);
        if (slot is not null && slot.Init(tile.curItem))
        {
            // Has to come before Park, which blanks the tile's Key.
            resultTags.Add(tile.Key);
            tiles.Remove(tile);
            Park(tile);
            gapMark.SetParent(tempTran, keepPlace: false);
            RepairGrid();
            TutorialPanel.Did(TutMode.clueSortDrag);
            // An answer that lacks a clue can't be confirmed yet.
            Teacher.Ask(TutMode.clueSortConfirm, okBtn.Rect, isDue: () => IsFull);
            return;
        }

        slot?.Nudge();
        // Read before the gap leaves the grid, so that the tile can take over exactly this place.
        var place = gapMark.SiblingIndex;
        gapMark.SetParent(tempTran, keepPlace: false);
        tile.Object.SetParent(grid.Object, keepPlace: false);
        tile.Object.SiblingIndex = place;
        tile.Rect.Scale = Vector2.One;
        RepairGrid();
    }

    private static ClueSortGridOption? TileOf(PointerEvent pointer) =>
        pointer.Pressed is { Tag: DecodeCommon.PCK_ITEM_TAG } pressed && pressed.Get<ClueSortGridOption>() is { curItem: not null } tile ? tile : null;

    private bool Lift(PointerEvent pointer)
    {
        // Only the way up counts, and it must exceed the limit: from 300 to 350 is too little, to
        // 351 is enough.
        if (!Lessons.decodeLevel_clueSortDetail || pointer.Position.Y - pointer.PressPosition.Y <= DragLimit) return false;
        // A tile without its picture can't be lifted, nor one that has left the table.
        if (TileOf(pointer) is not { } tile || !tiles.Contains(tile)) return false;
        (dragged, carrier) = (tile, pointer.Id);
        clueDetail.Hide();
        var place = tile.Object.SiblingIndex;
        tile.Object.SetParent(Object);
        tile.Object.ToFront();
        tile.Rect.Scale = Vector2.One;
        gapMark.SetParent(grid.Object, keepPlace: false);
        gapMark.SiblingIndex = place;
        grid.Rebuild();
        return true;
    }

    private void ShowDetail(ClueSortGridOption tile)
    {
        TutorialPanel.Did(TutMode.clueSortDetil);
        clueDetail.Init(tile.Key, new Vector2(0, Rect.ToLocal(tile.Rect.WorldPosition).Y), tile.Rect);
        Teacher.Ask(TutMode.clueSortDrag, grid.Rect, slots[0].Rect, isDue: () => !IsFull);
    }
}
