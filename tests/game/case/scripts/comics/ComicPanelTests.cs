/*
 * Plays the comics between chapters in the real game and checks what they leave behind. Show opens
 * the comic of a chapter and gives it time to load; the tests then tap the page, skip or go back,
 * and read the result through Comic, Opened and IsUp. Closing a comic is what opens the next
 * chapter, and for the first comic the hotel is handed over in between. The other tests deal with
 * loads that finish too late, a chapter without a comic, and a conversation held inside one.
 */
using System.Numerics;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Case.Scripts.Comics;
using BrassKey.Game.Case.Scripts.Talk;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Case.Scripts.Comics;

public sealed class ComicPanelTests : IDisposable
{
    /// <summary>
    /// A point on the page away from the skip button, so a tap here turns the comic on.
    /// </summary>
    private static readonly Vector2 Page = new(540, 900);

    private readonly PanelGame game = new();

    public ComicPanelTests()
    {
        LevelListResources.LoadResources(() => LevelManager.Instance.RepairListData(LevelListResources.LevelConfigAsset!.chapters));
        // Loading ends in a callback that fills the list, so time must pass before the chapters
        // can be unlocked. They are unlocked without saving.
        game.Host.Advance(1);
        foreach (var chapter in new[] { "00", "01" }) LevelManager.Instance.ComicUnlock(chapter, save: false);
    }

    /// <summary>
    /// Null when no comic is on the canvas; tests that use it call Show first, which waits for the
    /// load.
    /// </summary>
    private static ComicCtrl? Comic => PanelGame.Panels.CanvasRoot.Object.GetBelow<ComicCtrl>();

    private static string Opened => string.Join(' ', LevelManager.Instance.LevelSaveData.ChapterOpen);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_first_comic_is_tapped_through_and_hands_over_the_hotel_before_its_chapter_opens()
    {
        Show("00");
        var taps = 0;
        // The limit keeps a comic that never ends from hanging the test: after 40 taps the loop
        // stops, and the range up to 39 fails.
        for (; IsUp(UICommon.COMIC_PANEL) && taps < 40; taps++)
        {
            game.Host.Tap(Page);
            game.Host.Advance(1);
        }

        Assert.InRange(taps, 7, 39);
        Assert.True(TutorialManager.TutorialData.hotel_enter2);
        // The hotel panel is up while the list of open chapters is still "00". Two seconds later
        // the panel has gone by itself and "01" has been added.
        Assert.Equal((true, "00"), (IsUp(UICommon.HOTEL_UNLOCK_PANEL), Opened));
        game.Host.Advance(2);
        Assert.Equal((false, "00 01"), (IsUp(UICommon.HOTEL_UNLOCK_PANEL), Opened));

        // The second time it is only a comic.
        Show("00");
        game.Host.Back();
        Assert.False(IsUp(UICommon.HOTEL_UNLOCK_PANEL));
    }

    [Fact]
    public void A_tap_completes_a_caption_before_the_next_one_turns_to_the_next_picture()
    {
        Show("01");
        game.Host.Advance(1);
        var label = Comic!.Object.Find("book/desk/caption1/tipText")!.GetBelow<Label>()!;
        // The caption is still being written, so at least one and not all of its characters show.
        // The first tap fills it up without turning the page, and the second one brings the next
        // picture.
        Assert.InRange(label.ShownUnits, 1, label.Text.Length - 1);
        game.Host.Tap(Page);
        Assert.Equal((label.Text.Length, false), (label.ShownUnits, Comic.Object.Find("book/arrival")!.Active));
        game.Host.Tap(Page);
        Assert.True(Comic.Object.Find("book/arrival")!.Active);
    }

    [Fact]
    public void A_second_tap_on_the_way_out_does_nothing()
    {
        Show("00");
        var skip = PanelGame.Find<ComicPanel>().Object.Find("topCon/skipBtn")!.Rect;
        // Both taps land before any time passes. If the second one counted, it could hand over
        // twice or open the chapter before the hotel panel is done.
        for (var taps = 0; taps < 2; taps++) game.Host.Tap(skip.WorldPosition);
        Assert.Equal((true, "00"), (IsUp(UICommon.HOTEL_UNLOCK_PANEL), Opened));
        game.Host.Advance(3);
        Assert.Equal("00 01", Opened);
    }

    /// <summary>
    /// The step counts stop the loading at different stages, from not yet begun to well on its way.
    /// Whatever arrives after the panel was closed must leave no comic, not even an inactive one,
    /// and no loading panel.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(12)]
    public void What_arrives_for_a_closed_showing_is_dropped(int steps)
    {
        PanelGame.Panels.ShowPanel(UICommon.COMIC_PANEL, "01");
        game.Host.Step(steps);
        game.Host.Back();
        game.Host.Advance(3);
        Assert.Equal((false, false), (IsUp(UICommon.COMIC_PANEL), IsUp(UICommon.LOADING_PANEL)));
        Assert.Empty(PanelGame.Panels.CanvasRoot.Object.AllBelow<ComicCtrl>(includeInactive: true));

        // Neither does it come into the next one.
        PanelGame.Panels.ShowPanel(UICommon.COMIC_PANEL, "00");
        game.Host.Step(steps);
        // The second comic is asked for while the first may still be loading. A single comic may
        // remain, and "book/desk" shows that it belongs to "01".
        PanelGame.Panels.ShowPanel(UICommon.COMIC_PANEL, "01");
        game.Host.Advance(2);
        Assert.NotNull(Assert.Single(PanelGame.Panels.CanvasRoot.Object.AllBelow<ComicCtrl>(includeInactive: true)).Object.Find("book/desk"));
    }

    [Fact]
    public void A_chapter_without_a_comic_opens_all_the_same()
    {
        // There is no comic for "99", so the panel closes by itself and the chapter after "00"
        // still opens, just as if a comic had been seen.
        Show("99");
        game.Host.Advance(1);
        Assert.Equal((false, "00 01"), (IsUp(UICommon.COMIC_PANEL), Opened));
    }

    [Fact]
    public void A_conversation_is_held_in_the_comic_and_tells_its_triggers_of_its_end()
    {
        Show("01");
        var talk = new DialogAsset { key = "talk" };
        talk.dialogs.Add(new DialogModel { keys = ["Comic_01_2"] });
        var story = Comic!.TriggerCtrl!.Triggers[0];
        // Replaces the story of the comic's first trigger with a single clause that waits for the
        // end of "talk". The logic id therefore stays 0 while the conversation runs and moves to 1
        // when the clause is met.
        story.clauses = [new Clause { events = [new VoEvent { actionType = ActionType.Dialog_EffectCall, dialogAssetKey = "talk" }] }];
        story.curentLogicID = 0;
        Comic.Invoke((int)DecodeCommand.OpenDialog, talk);
        var dialog = Comic.Object.Find("DialogContent")!.GetBelow<DialogCtrl>()!;
        game.Host.Advance(0.3);
        Assert.Equal(0, story.curentLogicID);
        // Taps the middle of the dialog, worked out from its local corners and turned into world
        // coordinates.
        game.Host.Tap(dialog.Rect.ToWorld((dialog.Rect.LocalMin + dialog.Rect.LocalMax) / 2));
        game.Host.Advance(0.3);
        Assert.Equal(1, story.curentLogicID);
    }

    private static bool IsUp(string panel) => PanelGame.Panels.CheckPanelShow(panel);

    private void Show(string chapter)
    {
        PanelGame.Panels.ShowPanel(UICommon.COMIC_PANEL, chapter);
        game.Host.Advance(1.5);
    }
}
