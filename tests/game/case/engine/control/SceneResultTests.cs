/*
 * Runs single trigger results in the practice scene and checks their effect on the detective, the
 * close-ups, the bag and the record. Run wraps a result in an event and fires it at once, so no
 * gesture is needed to set it off. Many results take time, so the tests advance the clock and
 * often look both before and after the end.
 */
using System.Numerics;
using BrassKey.Engine.Device;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Frame.Services;
using BrassKey.Game.Frame.Shared;

namespace BrassKey.Game.Tests.Case.Engine.Control;

/// <summary>What results do to a scene that is being played, as far as it is seen there.</summary>
public sealed class SceneResultTests : IDisposable
{
    private const int Books = 4, Desk = 5, Table = 8, DeskView = 40, Key = 44;

    private readonly CaseGame game = new("practice");

    private TargetCtrl Detective => game.Screen.Detective;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_detective_is_placed_dressed_and_turned()
    {
        Run(new() { resultType = ResultType.PlayerPosition, playerPos = new Vector3(100, -350, 0), playerPosDir = SceneTargetDir.Left });
        Assert.Equal((new Vector2(100, -350), "cemian_idle"), (game.Feet, Detective.Playing));
        // No animation is named, so this plays the result's default one.
        Run(new() { resultType = ResultType.PlayerAnimation });
        Assert.Equal("zhengmian_tiaowu", Detective.Playing);
        Run(new() { resultType = ResultType.PlayerAlphaTrans, playerAlphaTransDua = 1 });
        game.Host.Advance(0.5);
        // Half of a fade that lasts 1 has passed, so the alpha is 0.5, compared to one decimal;
        // after 2 more it has to be full.
        Assert.Equal(0.5f, Body.Color.A, 1);
        Run(new() { resultType = ResultType.ChangePlayerScale, changePlayerScale = 0.6f });
        game.Host.Advance(2);
        Assert.Equal((1f, 0.6f), (Body.Color.A, Body.Rect.Scale.X));
        Run(new() { resultType = ResultType.ChangeDetictiveSkin, detectiveSkin = DetectiveSkin.wutou });
        game.LeaveAndReturn();
        // The skin is read after a return, so it has to come from the saved record.
        Assert.Equal(DetectiveSkin.wutou, Detective.CurSkin);
    }

    /// <summary>
    /// The thing given as moveCb stays hidden on the way and appears on arrival.
    /// </summary>
    [Fact]
    public void The_detective_is_sent_and_stopped()
    {
        var shown = game.Trigger(Books);
        shown.Object.Active = false;
        Run(new() { resultType = ResultType.PlayerMove, playerMovePos = new Vector3(0, -390, 0), moveCb = shown });
        game.Host.Advance(0.5);
        Assert.False(shown.Object.Active);
        game.Host.Advance(4);
        Assert.True(shown.Object.Active);
        Assert.InRange(Vector2.Distance(game.Feet, new Vector2(0, -390)), 0, 30);

        game.Host.Tap(game.Middle(Desk));
        game.Host.Advance(0.5);
        // Stops her in mid-walk and forbids further walks: the next walk to the desk leaves her
        // feet where they are.
        Run(new() { resultType = ResultType.SwitchPlayerMove, killAction = true });
        var place = game.Feet;
        game.WalkTo(Desk);
        Assert.Equal(place, game.Feet);
        // Whoever was stopped doesn't march on the spot.
        Assert.EndsWith("_idle", Detective.Playing, StringComparison.Ordinal);
    }

    /// <summary>
    /// The placing breaks off the walk to (0, -390). She must not go on towards it afterwards, yet
    /// the thing waiting for her arrival still has to appear, or it would stay hidden.
    /// </summary>
    [Fact]
    public void Whoever_is_put_elsewhere_on_a_walk_stays_there_and_what_she_was_to_show_appears()
    {
        var (shown, place) = (game.Trigger(Books), new Vector2(100, -350));
        shown.Object.Active = false;
        Run(new() { resultType = ResultType.PlayerMove, playerMovePos = new Vector3(0, -390, 0), moveCb = shown });
        game.Host.Advance(0.5);
        Run(new() { resultType = ResultType.PlayerPosition, playerPos = new Vector3(place, 0) });
        game.Host.Advance(4);
        Assert.Equal((place, true), (game.Feet, shown.Object.Active));
    }

    /// <summary>
    /// The table, made 1200 wide, bars the room, so the first tap at y -400 leaves her above -300.
    /// Once it is hidden and the floor is read again, the same tap brings her below -370.
    /// </summary>
    [Fact]
    public void A_way_opens_when_the_floor_is_read_again()
    {
        game.Trigger(Table).rbSize = new Vector2(1200, 60);
        Run(new() { resultType = ResultType.RefreshRoadBlock });
        game.Host.Tap(game.Screen.Ctrl.GetSceneContent().ToWorld(new Vector2(0, -400)));
        game.Host.Advance(4);
        Assert.True(game.Feet.Y > -300);
        game.Trigger(Table).HideItem();
        Run(new() { resultType = ResultType.RefreshRoadBlock });
        game.Host.Tap(game.Screen.Ctrl.GetSceneContent().ToWorld(new Vector2(0, -400)));
        game.Host.Advance(4);
        Assert.True(game.Feet.Y < -370);
    }

    [Fact]
    public void Close_ups_items_and_hints()
    {
        game.WalkTo(Desk);
        Run(new() { resultType = ResultType.CtrlContent, showCtrlContent = false });
        Assert.False(game.Trigger(DeskView).Object.ActiveInTree);
        Run(new() { resultType = ResultType.CtrlContent });
        Assert.True(game.Trigger(DeskView).Object.ActiveInTree);

        Run(new() { resultType = ResultType.CollectPckItem, collect_pck_item = game.Trigger(Key) });
        Assert.Equal(["p_key"], game.Record.PckItemList);
        // An id that is not in the bag is passed over, and the key after it is still removed from
        // both the record and the cells.
        Run(new() { resultType = ResultType.DeletePckItems, delete_pckItems = ["p_none", "p_key"] });
        Assert.Empty(game.Record.PckItemList);
        Assert.Empty(game.Screen.Cells);

        // The mark came with collecting the key, and deleting the key does not take it away; that
        // needs its own result.
        Assert.Equal(["key"], game.Record.TipMarks);
        Run(new() { resultType = ResultType.RemoveTipMark, tipMarkKey = "key" });
        Assert.Empty(game.Record.TipMarks);
        Run(new() { resultType = ResultType.ChangePass_Exit, pass_exit = game.Trigger(Books) });
        Assert.Equal(Books, game.Record.pass_Exit);
        Run(new() { resultType = ResultType.MobileVibration, vibCount = 2 });
        game.Host.Advance(1);
        Assert.Equal(2, Handset.Current.Vibrations);
    }

    /// <summary>
    /// After 3 the film is not over and the thing stays hidden; after 9 it has been shown.
    /// </summary>
    [Fact]
    public void A_film_that_was_watched_shows_what_it_promised()
    {
        SDKManager.Init();
        game.Trigger(Books).Object.Active = false;
        Run(new() { resultType = ResultType.IncentiveVideo, incentiveTrigger = game.Trigger(Books) });
        game.Host.Advance(3);
        Assert.False(game.Trigger(Books).Object.Active);
        game.Host.Advance(6);
        Assert.True(game.Trigger(Books).Object.Active);
    }

    private Skeleton Body => Detective.Object.Find("zhentan")!.Need<Skeleton>();

    private void Run(TriggerResult result)
    {
        // Trigger 1 serves as the carrier. Its clauses are replaced and the current one set back
        // to the first, so a result runs regardless of what an earlier call left there.
        var trigger = game.Trigger(1);
        (trigger.curentLogicID, trigger.clauses) = (0, [new Clause { events = [new VoEvent { actionType = ActionType.OperateReset, results = [result] }] }]);
        trigger.CheckAction_OnOperateReset();
    }
}
