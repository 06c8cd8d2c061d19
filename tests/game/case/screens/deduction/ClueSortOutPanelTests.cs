/*
 * Checks the panel on which found clues are dragged from a grid into the slots of a question.
 * MurderGame supplies the panel and a record that holds the answers to all questions. The tests
 * move fingers on its host and then look at where a tile hangs: directly below the panel while it
 * is carried, elsewhere when it is at rest.
 */
using System.Numerics;
using BrassKey.Game.Case.Screens.Deduction;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Game.Tests.Case.Screens.Deduction;

public sealed class ClueSortOutPanelTests : IDisposable
{
    private readonly MurderGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Going up 60 lifts the tile and 40 does not. A move of 200 sideways or down leaves it in the
    /// grid, and so does going up 200 while the lesson on clue details is still open.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 60, true)]
    [InlineData(true, 0, 40, false)]
    [InlineData(true, 200, 10, false)]
    [InlineData(true, 0, -200, false)]
    [InlineData(false, 0, 200, false)]
    public void A_clue_follows_a_finger_that_goes_up(bool taught, float right, float up, bool lifted)
    {
        TutorialManager.TutorialData.decodeLevel_clueSortDetail = taught;
        var panel = game.Sort();
        UIPanelManager._Instance.HidePanel(UICommon.TUTORIAL_PANEL);
        var tile = panel.grid.Object.AllBelow<ClueSortGridOption>()[0];
        var start = tile.Rect.WorldPosition;
        game.Game.Host.Press(start);
        game.Game.Host.Move(start + new Vector2(right, up));
        Assert.Equal(lifted, tile.Object.Parent == panel.Object);
    }

    [Fact]
    public void A_clue_stays_with_its_finger()
    {
        var panel = game.Sort();
        var tiles = panel.grid.Object.AllBelow<ClueSortGridOption>();
        var (first, second) = (tiles[0].Rect.WorldPosition, tiles[1].Rect.WorldPosition);
        var up = new Vector2(0, 200);
        var host = game.Game.Host;
        host.Press(first);
        host.Move(first + up);
        // A second finger, number 1, makes the same move on another tile. Neither its movement nor
        // its lift may disturb the tile under the first.
        host.Press(second, 1);
        host.Move(second + up, 1);
        host.Lift(second + up, 1);
        Assert.Equal((panel.Object, first + up), (tiles[0].Object.Parent, tiles[0].Rect.WorldPosition));
        host.Lift(first + up);
        Assert.NotEqual(panel.Object, tiles[0].Object.Parent);
    }

    [Fact]
    public void Whoever_has_carried_a_clue_needs_no_lesson_about_it()
    {
        // MurderGame has marked this lesson as done, so it is taken back before the panel opens.
        TutorialManager.TutorialData.decodeLevel_clueSortDrag = false;
        var panel = game.Sort();
        game.Game.Host.Advance(1);
        var slot = panel.Object.AllBelow<ClueSortOption>().First(slot => slot.Object.ActiveInTree);
        game.Game.Host.Drag(panel.grid.Object.AllBelow<ClueSortGridOption>()[0].Rect.WorldPosition, slot.Rect.WorldPosition, 0.2);
        Assert.True(TutorialManager.TutorialData.decodeLevel_clueSortDrag);
    }

    [Fact]
    public void The_next_question_leaves_out_what_answered_the_last()
    {
        // MurderGame starts at step 20, the first question; 21 is the second, so the grid must
        // offer exactly the keys of QADatas[1].
        game.Record.clueStep = 21;
        var panel = game.Sort();
        Assert.Equal(game.Asset.QADatas[1].AKeys.Order(), panel.grid.Object.AllBelow<ClueSortGridOption>().Select(tile => tile.Key).Order());
        // The slots are still empty, so the button must not lead to a result.
        game.Tap(panel.okBtn);
        Assert.False(UIPanelManager._Instance.CheckPanelShow(UICommon.CLUE_RESULT_PANEL));
    }

    [Fact]
    public void A_wrong_answer_is_off_the_table_when_the_case_opens_again()
    {
        var panel = game.Sort();
        game.Game.Host.Advance(1);
        foreach (var slot in panel.Object.AllBelow<ClueSortOption>().Where(slot => slot.IsEmpty && slot.Object.ActiveInTree))
        {
            // The tiles are read anew for each slot, because one that was dropped into a slot has
            // left the grid.
            var wrong = Tiles().First(tile => !game.Asset.QADatas[0].AKeys.Contains(tile.Key));
            game.Game.Host.Drag(wrong.Rect.WorldPosition, slot.Rect.WorldPosition, 0.2);
            game.Game.Host.Advance(0.1);
        }

        game.Tap(panel.okBtn);
        game.Game.Host.Advance(1);
        Assert.True(UIPanelManager._Instance.CheckPanelShow(UICommon.CLUE_RESULT_PANEL));

        // With no cold time left the result closes by itself, and the wrongly placed clues are
        // back in the grid.
        MurderGame.Data.timeCold = 0;
        game.Game.Host.Advance(1);
        Assert.False(UIPanelManager._Instance.CheckPanelShow(UICommon.CLUE_RESULT_PANEL));
        Assert.Equal(game.Record.ClueItemList.Order(), Tiles().Select(tile => tile.Key).Order());

        IReadOnlyList<ClueSortGridOption> Tiles() => [.. panel.grid.Object.AllBelow<ClueSortGridOption>()];
    }
}
