/*
 * Checks the bag on the case screen: its rows and places, the large picture of an item, and
 * carrying things out of it with a finger. Fill tells the panel which tags to show, and the tests
 * then press, move and lift at positions taken from the grid. What is shown and what is owned are
 * separate: using an item draws on the list in the record, so tests that use one put it there as
 * well. The table serves as target, and its stateValue goes from 0 to 1 when it receives an item.
 */
using System.Numerics;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Tests.Case.Engine.Control;

namespace BrassKey.Game.Tests.Case.Screens.Case;

public sealed class PckOptionViewTests : IDisposable
{
    private const int Desk = 5, Parrot = 7, Drawer = 45;

    private readonly CaseScreen game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A row has six places, so seven items need 12, and only then is there a button to unfold the
    /// bag.
    /// </summary>
    [Theory]
    [InlineData(0, 6, false)]
    [InlineData(6, 6, false)]
    [InlineData(7, 12, true)]
    public void Rows_are_always_whole_and_more_than_one_can_be_unfolded(int items, int places, bool unfolds)
    {
        Fill(items);
        Assert.Equal(places, game.Places.Split(' ').Length);
        var button = game.Bag.Find("sign/openBtn")!;
        Assert.Equal(unfolds, button.Active);
        if (!unfolds) return;

        var folded = game.Bag.Rect.Height;
        game.Host.Tap(button.Rect.WorldPosition);
        // Unfolding adds the height of one row, 142.
        Assert.Equal(folded + 142, game.Bag.Rect.Height);
        // Any touch on the screen folds it again.
        game.Host.Tap(new(540, 1400));
        Assert.Equal(folded, game.Bag.Rect.Height);
        game.Host.Tap(button.Rect.WorldPosition);
        // The first step back only folds the bag. It must not open the pause as well.
        game.Host.Back();
        Assert.Equal((folded, false), (game.Bag.Rect.Height, UIPanelManager._Instance.CheckPanelShow(UICommon.DECODE_PAUSE_PANEL)));
    }

    [Fact]
    public void A_new_item_takes_the_place_that_became_free_last()
    {
        // Removing b and then c leaves gaps at 1 and 2, which Tags skips. The gap made last is
        // filled first: e goes to 2, f to 1, and g, with no gap left, to the end.
        var places = new TagPlaces();
        foreach (var tag in new[] { "a", "b", "c", "d" }) places.Add(tag);
        places.Remove("b");
        places.Remove("c");
        Assert.Equal(["a", "d"], places.Tags);
        places.Add("e");
        places.Add("f");
        places.Add("g");
        Assert.Equal(["a", "f", "e", "d", "g"], places.Tags);
    }

    [Fact]
    public void An_items_large_picture_covers_nothing_that_is_said_next()
    {
        game.WalkTo(Parrot);
        Fill("p_key");
        game.Host.Tap(Place(0));
        game.Host.Advance(1);
        Assert.Single(game.Bag.AllBelow<PckItemDetail>());
        // This tap is meant for the parrot's talk, and it has to take the picture away too.
        game.Host.Tap(new(540, 500));
        game.Host.Advance(1);
        Assert.Empty(game.Bag.AllBelow<PckItemDetail>());
    }

    [Fact]
    public void Whoever_pauses_with_something_in_hand_does_nothing_behind_the_pause()
    {
        var table = game.Scene.GetVoTriggerByID(8)!;
        CaseGame.Note(table, ActionType.PckItem);
        Carry();
        game.Host.Back();
        // The finger lifts over the table, but the pause has already taken the item out of its
        // hand. The same gesture without a pause counts below, which shows that the table would
        // have accepted it.
        game.Host.Lift(game.Middle(8));
        Assert.Equal(0, table.stateValue);
        game.Host.Back();
        game.Host.Advance(1);
        Carry();
        game.Host.Lift(game.Middle(8));
        Assert.Equal(1, table.stateValue);

        game.WalkTo(Desk);
        game.Host.Press(game.Middle(Drawer));
        game.Host.Back();
        game.Host.Lift(game.Middle(Drawer) - new Vector2(0, 120));
        // The drawer would be inactive had the pull gone through.
        Assert.True(game.Scene.GetVoTriggerByID(Drawer)!.Object.ActiveInTree);
    }

    [Fact]
    public void An_item_stays_with_its_finger_and_is_let_go_only_while_it_is_there()
    {
        var table = game.Scene.GetVoTriggerByID(8)!;
        CaseGame.Note(table, ActionType.PckItem);
        Carry();
        var empty = Place(1);
        // The second finger starts at an empty place and lets go over the table. The item belongs
        // to the first finger, so nothing arrives until that one lifts.
        game.Host.Press(empty, 1);
        game.Host.Move(empty + new Vector2(0, 200), 1);
        game.Host.Lift(game.Middle(8), 1);
        Assert.Equal(0, table.stateValue);
        game.Host.Lift(game.Middle(8));
        Assert.Equal(1, table.stateValue);

        Carry();
        // The item vanishes while it is in hand, so letting go gives the table nothing and its
        // state stays 1.
        table.window!.DeletePckItems(["p_key"]);
        game.Host.Lift(game.Middle(8));
        Assert.Equal(1, table.stateValue);
    }

    [Fact]
    public void Whoever_draws_out_an_item_leaves_the_others_in_their_places()
    {
        Fill([.. Enumerable.Range(0, 7).Select(i => $"p_{i}"), "p_key"]);
        // Seven others fill places 0 to 6, so the key is at 7 and its neighbour at 6. Both are
        // measured before the key is drawn out.
        var (key, other) = (Place(7), Place(6));
        game.Host.Press(key);
        game.Host.Move(key + new Vector2(0, 60));
        game.Host.Move(game.Middle(8));
        game.Host.Advance(0.5);
        Assert.Equal(other, Place(6));
    }

    [Fact]
    public void What_was_taken_twice_is_gone_after_its_second_use()
    {
        // The record holds the key twice while the bag shows it in one place. The first use leaves
        // that place filled, the second empties it.
        CaseScreen.Record.PckItemList.AddRange(["p_key", "p_key"]);
        Fill("p_key");
        foreach (var left in new[] { "p_key - - - - -", "- - - - - -" })
        {
            game.Scene.GetVoTriggerByID(8)!.window!.UsePckItem("p_key");
            Assert.Equal(left, game.Places);
        }
    }

    /// <summary>Takes the key out of the bag and holds it over the table.</summary>
    private void Carry()
    {
        // The record has to own the key for the table to accept it. The finger stays down at the
        // end, so the caller must lift it or go back.
        CaseScreen.Record.PckItemList.Add("p_key");
        Fill("p_key");
        game.Host.Press(Place(0));
        game.Host.Move(game.Middle(8));
    }

    /// <summary>
    /// Reads the position at the moment of the call, so a value kept from earlier doesn't follow a
    /// change in the grid.
    /// </summary>
    private Vector2 Place(int index) => game.Bag.Find("scroll/grid")!.Children[index].Rect.WorldPosition;

    private void Fill(int items) => Fill([.. Enumerable.Range(0, items).Select(i => $"p_{i}")]);

    private void Fill(params string[] tags)
    {
        game.Panel.Invoke((int)DecodePanelMessage.RefreshPck, new PckItemCommand { initGrid = true, tagList = [.. tags] });
        // The grid gets a few steps to settle before anyone reads places or positions from it.
        game.Host.Step(3);
    }
}
