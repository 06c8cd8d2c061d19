/*
 * Plays the practice case to see which hint CheckTip offers, whether it costs, and where the
 * arrows lead once it is opened. Progress is the list of tip marks in the record, which tests fill
 * directly or by TipMark on a trigger's window. Buy asks for a hint and opens it, and Arrows turns
 * the arrows in the scene into text to compare. One test picks from a handmade list of hints
 * instead, and the last one drives the hint box alone.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Tests.Case.Engine.Control;

namespace BrassKey.Game.Tests.Case.Engine.Hints;

public sealed class HintTests : IDisposable
{
    /// <summary>
    /// Trigger ids of the practice case. WayOn leads to the room of Trunk and WayBack returns from
    /// it; Drawer lies in the close-up of Desk and Lock in that of Trunk.
    /// </summary>
    private const int WayOn = 3, Books = 4, Desk = 5, Parrot = 7, WayBack = 22, Trunk = 24, Drawer = 45, Lock = 53;

    private readonly CaseGame game = new("practice");

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_hint_leads_to_its_place_and_on_in_the_close_up()
    {
        game.Record.TipMarks.Add("talked");
        Buy("practice_2");
        Assert.Equal($"waves {Desk}", Arrows());
        game.WalkTo(Books);
        Assert.Equal($"rests {Desk}", Arrows());

        game.WalkTo(Desk);
        Assert.Contains("ShowTipText practice_2", game.Screen.Told);
        Assert.Equal($"rests {Desk}, waves {Drawer}", Arrows());

        // Still open: it is shown again and costs nothing.
        Assert.Null(game.Screen.Ctrl.CheckTip(out var pays));
        Assert.False(pays);

        game.Screen.Told.Clear();
        game.Trigger(Drawer).window!.TipMark("key");
        Assert.Equal("", Arrows());
        Assert.Contains("CloseTipText", game.Screen.Told);
    }

    [Fact]
    public void A_hint_for_another_room_first_leads_to_the_door()
    {
        game.Record.TipMarks.AddRange(["talked", "key"]);
        game.Trigger(WayOn).stateValue = 1;
        Buy("practice_3");
        Assert.Equal($"waves {WayOn}", Arrows());
        game.WalkTo(WayOn);
        Assert.Equal($"waves {Trunk}", Arrows());
        game.WalkTo(Trunk);
        Assert.Equal($"rests {Trunk}, waves {Lock}", Arrows());

        // The paid hint outlives leaving the case: CheckTip hands it out again free of charge,
        // whereas it gives null as long as the hint is on show.
        game.LeaveAndReturn();
        Assert.Equal("practice_3", game.Screen.Ctrl.CheckTip(out var pays)!.id);
        Assert.False(pays);
    }

    [Fact]
    public void Whoever_has_done_all_and_left_is_led_back_to_where_the_case_ends()
    {
        game.Record.TipMarks.AddRange(["talked", "key", "open"]);
        Assert.Null(game.Screen.Ctrl.CheckTip(out var pays));
        Assert.Equal((false, $"waves {WayOn}"), (pays, Arrows()));
    }

    [Fact]
    public void A_hint_gives_way_once_what_it_builds_on_was_undone()
    {
        game.Record.TipMarks.AddRange(["talked", "key"]);
        game.Trigger(WayOn).stateValue = 1;
        game.WalkTo(WayOn);
        Buy("practice_3");
        // The third hint builds on "key": without that mark it no longer counts as the open one,
        // and practice_2, which "key" had settled, is offered again.
        game.Record.TipMarks.Remove("key");
        Assert.Equal("practice_2", game.Screen.Ctrl.CheckTip(out _)?.id);
    }

    [Fact]
    public void An_arrow_is_gone_once_its_aim_was_reached_in_the_next_room()
    {
        Buy("practice_1");
        game.Trigger(WayOn).stateValue = 1;
        game.WalkTo(WayOn);
        game.Trigger(Trunk).window!.TipMark("talked");
        game.WalkTo(WayBack);
        Assert.Equal("", Arrows());
    }

    [Fact]
    public void A_hint_still_leads_whoever_followed_another_one_in_the_next_room()
    {
        game.Record.TipMarks.Add("talked");
        Buy("practice_2");
        game.Trigger(WayOn).stateValue = 1;
        game.WalkTo(WayOn);
        // Written straight into the record, the mark makes practice_3 the next hint but leaves the
        // arrow of practice_2 standing. TipMark on a window, as in the test before, takes the
        // arrow away.
        game.Record.TipMarks.Add("key");
        Buy("practice_3");
        game.Trigger(Trunk).window!.TipMark("open");
        game.WalkTo(WayBack);
        Assert.Equal($"waves {Desk}", Arrows());
    }

    /// <summary>
    /// A hint for the focused object beats one for the current sub-scene, which beats the others.
    /// With "free" set in sub-scene 1, "other" wins over "locked" though it stands later in the
    /// list. "locked" is passed over until its key mark "free" is there.
    /// </summary>
    [Theory]
    [InlineData("", null, 0, "free")]
    [InlineData("free", null, 0, "locked")]
    [InlineData("free", null, 1, "other")]
    [InlineData("free other", "desk", 1, "locked")]
    [InlineData("", "desk", 1, "inside")]
    [InlineData("free other locked inside", "desk", 1, null)]
    public void The_next_hint_fits_what_the_player_does(string marks, string? focusKey, int subScene, string? hint)
    {
        // Splitting an empty text yields one empty mark, which closes none of the hints below.
        var record = new DecodeLevelSaveData { tipMarks = [.. marks.Split(' ')] };
        var asset = new SceneObject("tips").Add<TipAsset>();
        // "inside" aims at the desk only in rows without marks or without an expected hint. In the
        // row "free other" its focus key differs, so the choice falls back to "locked" although
        // the desk is in focus.
        asset.Tips =
        [
            new() { id = "locked", closeMark = "locked", isLock = true, keyMarks = ["free"] },
            new() { id = "free", closeMark = "free" },
            new() { id = "other", closeMark = "other", sceneID = 1 },
            new() { id = "inside", closeMark = "inside", sceneID = 2, focusKey = marks.Length == 0 || hint is null ? "desk" : "elsewhere" },
        ];
        Assert.Equal(hint, new TipCtrl(record, asset).PopTip(focusKey, subScene)?.id);
    }

    [Fact]
    public void The_box_grows_with_its_text_and_offers_to_skip_a_puzzle()
    {
        I18n.Instance.AddExt("DECODE", AssetLibrary.Current.Load<byte[]>("LvCommon/Language/practice.bytes")!);
        var box = AssetLibrary.Current.Load<Template>("case/hint_box")!.Create(game.Screen.Object).Need<TipTextCtrl>();
        var skipped = new List<string>();
        box.OnStart();
        box.OkClickCall = skipped.Add;

        box.Init("talk", new TipInfo { tipType = TipType.text, textKey = "practice_hint_trunk" });
        Assert.Equal(300, box.Rect.Height);
        Assert.StartsWith("The brass key", box.Object.GetBelow<Label>()!.Text);
        Press("okBtn");
        box.Init("talk", new TipInfo { tipType = TipType.contents, textKey = "practice_hint_trunk", contents = ["1", "2", "P-none", "3"] });
        Assert.True(box.Rect.Height > 350);
        Press("closeBtn");
        // How the puzzle goes stands above the offer to skip it.
        box.Init("lock", new TipInfo { tipType = TipType.text, textKey = "practice_hint_trunk" });
        // The id is the same as before, so the offer joins the text already there. The change from
        // "talk" to "lock" had started afresh, which leaves two texts on show.
        box.Init("lock", new TipInfo { tipType = TipType.skip });
        Assert.Equal(2, box.Object.Find("content")!.Children.Count(text => text.Active));
        Press("okBtn");
        Assert.Equal(["lock"], skipped);
        Assert.False(box.Object.Active);

        void Press(string button)
        {
            game.Host.Step();
            game.Host.Tap(box.Object.Find(button)!.Rect.WorldPosition);
        }
    }

    /// <summary>
    /// Works only for a hint that still costs: one already paid for comes back with pays false, or
    /// as null, and fails here.
    /// </summary>
    private void Buy(string id)
    {
        var hint = game.Screen.Ctrl.CheckTip(out var pays);
        Assert.Equal((id, true), (hint!.id, pays));
        game.Screen.Ctrl.OpenTip(hint);
    }

    /// <summary>What the arrows in the scene point at, and how.</summary>
    private string Arrows()
    {
        // An arrow that points at none of these makes First throw, so a stray one fails the test.
        // Sorting by id keeps the text independent of the order in the scene.
        int[] targets = [WayOn, Books, Desk, Parrot, WayBack, Trunk, Drawer, Lock];
        var arrows = game.Screen.Object.AllBelow<TipArrowCtrl>();
        return string.Join(", ", arrows
            .Select(arrow => (arrow, id: targets.First(id => PointsAt(arrow, id))))
            .OrderBy(pair => pair.id)
            .Select(pair => $"{(pair.arrow.Object.Find("moveArrow")!.Active ? "waves" : "rests")} {pair.id}"));
    }

    private bool PointsAt(TipArrowCtrl arrow, int id)
    {
        var trigger = game.Trigger(id);
        return arrow.Object.Parent == trigger.Object.Parent && arrow.Rect.LocalPosition == trigger.Rect.LocalPosition + trigger.tipOffSet;
    }
}
