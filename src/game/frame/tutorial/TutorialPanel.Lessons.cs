/*
 * Holds the tutorial panel's lessons as one table from TutMode to Lesson. Teacher opens the panel
 * with a mode and up to three targets; a step's actions then receive the panel and those targets
 * as LessonThings, and call the panel's own methods to light, tap or place something.
 * Lesson.InCase and Lesson.InHotel supply the common settings, which single entries change by a
 * with expression. The table is built once and keeps no progress, so whatever differs from one
 * showing to the next has to come in through the arguments of the actions.
 */
using static BrassKey.Game.Frame.Tutorial.Lesson;
using static BrassKey.Game.Frame.Tutorial.LessonPlace;

namespace BrassKey.Game.Frame.Tutorial;

/// <content>The lessons.</content>
public sealed partial class TutorialPanel
{
    /// <summary>Half the straight edges of the hole round a long button.</summary>
    private static readonly Vector2 ButtonCorner = new(200, 0);

    /// <summary>
    /// Puts the guide at (352, 40) and the bubble at (-140, 70). The with expression sets the flag
    /// on a copy, as AtRight leaves it off.
    /// </summary>
    private static readonly LessonPlace AboveBanner = AtRight(40) with { IsAboveBanner = true };
    /// <summary>
    /// In hotel_demand the guide stands here at 250 for the first step, stays through the second,
    /// which has no text, goes up to High for the third and comes back for the last.
    /// </summary>
    private static readonly LessonPlace InRoom = AtRight(250);
    /// <summary>
    /// AboveOption below is copied from this one and keeps its bubble at (-140, 1110) as a start,
    /// which the steps that use it then change through MoveBubble. Static fields are set in the
    /// order of the text, so this has to stand before AboveOption.
    /// </summary>
    private static readonly LessonPlace High = AtRight(1080);

    /// <summary>So low that the hand beside the price doesn't cover her face.</summary>
    private static readonly LessonPlace BelowOffer = AtRight(90);

    /// <summary>The map is announced by a notice as well.</summary>
    private static readonly LessonPlace BelowNotice = AtLeft(620);
    /// <summary>
    /// Used by the first step of hotel_display, with the guide at 720 and the bubble at 750; the
    /// later steps of that lesson lift her to High.
    /// </summary>
    private static readonly LessonPlace BelowSideButtons = AtRight(720);
    /// <summary>She looks over the edge of the bubble that points at the replies.</summary>
    private static readonly LessonPlace AboveOption = High with { Pointer = Direction.LowerRight, Guide = new Vector2(352, 510) };

    /// <summary>
    /// Two modes share this entry, which works because nothing in it depends on the mode.
    /// Teacher.Hold opens the panel with no target at all, so the step must leave its things alone:
    /// LessonThings throws as soon as a missing one is read. StaysOpen keeps the block up until
    /// Teacher.Lead puts the real lesson in its place.
    /// </summary>
    private static readonly Lesson Blocked = new(null, null, new LessonStep(null, (panel, _) => panel.Block())) { StaysOpen = true, HoldsBackKey = true };

    /// <summary>
    /// Must stay below the places, ButtonCorner and Blocked: static fields are set in the order of
    /// the text, and an entry built earlier would store null or zero. A with expression after
    /// InCase or InHotel replaces only what it names, so tips changes its Report but keeps its mark
    /// and IsThrownAway. InHotel sets no mark; a hotel lesson has one only where Known is added.
    /// Marks are functions of the record because TutorialManager.Init replaces that record. An
    /// entry that reads things.Second, such as hotel_demand, must be asked for with a second
    /// target.
    /// </summary>
    private static readonly Dictionary<TutMode, Lesson> Lessons = new()
    {
        [TutMode.none] = Blocked,
        [TutMode.hotel_unlockRoom_Mask] = Blocked,

        [TutMode.winPanel] = new(
            EventManager.TutorialShow_level_1, null,
            new LessonStep("5_1", NoMask, "Case_guide_text_step18", AtRight(0) with { Bubble = new Vector2(-140, 60) })) { StaysOpen = true },
        [TutMode.tips] = InCase(
            data => ref data.decodeLevel_tips,
            new LessonStep("6_1", Hole(100, new Vector2(80, 0)), "Case_guide_text_step21", AtRight(330)),
            new LessonStep(
                "6_2", (panel, _) => panel.Spotlight(panel.things.Second, 100, new Vector2(40)),
                "Case_guide_text_step22", AtRight(330)),
            new LessonStep("6_3", (panel, _) => panel.ShowTip(panel.things.Third))) with { Report = EventManager.TutorialShow_level_2 },
        [TutMode.openMap] = InCase(
            data => ref data.decodeLevel_map,
            new LessonStep("12_1", Hole(100), "Case_guide_text_map", BelowNotice)),
        [TutMode.capture] = InCase(
            data => ref data.decodeLevel_capture,
            new LessonStep(
                // A hand would lie on the clue, and on what she says below it.
                "7_1", (panel, things) => panel.Spotlight(things.First, 150), "Case_guide_murder_text_step1", AboveBanner)) with { CanSkip = true },
        [TutMode.clueTarget] = InCase(
            data => ref data.decodeLevel_clueTarget,
            new LessonStep("8_1", Hole(100), "Case_guide_murder_text_step2", AtLeft(900))) with { CanSkip = true },
        [TutMode.suspectCapture] = InCase(
            data => ref data.decodeLevel_suspectCapture,
            // Below the person, the hand would lie on the words.
            new LessonStep("9_1", Hole(100), "Case_guide_identity_text_step1", AtLeft(900))) with { CanSkip = true },
        [TutMode.suspectTarget] = InCase(
            data => ref data.decodeLevel_suspectTarget,
            new LessonStep(
                "9_2", Hole(100), "Case_guide_identity_text_step2",
                AtLeft(900) with { Bubble = new Vector2(140, 1200), Edge = SceneTargetDir.Up })) with { CanSkip = true },
        [TutMode.clueReady] = InCase(
            data => ref data.decodeLevel_clueReady,
            new LessonStep(
                "10_1", Hole(80, ButtonCorner),
                "Case_guide_identity_text_step4", AtRight(560) with { IsAboveBanner = true })) with { CanSkip = true, HoldsBackKey = true },
        [TutMode.clueSortDetil] = InCase(
            data => ref data.decodeLevel_clueSortDetail,
            new LessonStep("10_2", ShowRow, "Case_guide_identity_text_step5", AboveBanner)) with { CanSkip = true },
        [TutMode.clueSortDrag] = InCase(
            data => ref data.decodeLevel_clueSortDrag,
            new LessonStep("10_3", ShowDrag, "Case_guide_identity_text_step6", AboveBanner)) with { CanSkip = true },
        [TutMode.clueSortConfirm] = InCase(
            data => ref data.decodeLevel_clueSortConfirm,
            new LessonStep("10_4", OfferButton)) with { CanSkip = true },
        [TutMode.interrogate] = InCase(
            data => ref data.decodeLevel_inter,
            new LessonStep(
                "11_2", ShowRow, "Case_guide_murder_text_step6",
                AtLeft(40) with { IsAboveBanner = true })),
        [TutMode.interClue] = InCase(
            data => ref data.decodeLevel_interClue,
            new LessonStep("11_1", Hole(120), "Case_guide_murder_text_step5", AtLeft(760))),
        [TutMode.decode_apGuide] = InCase(
            data => ref data.decodeLevel_apGuide,
            new LessonStep(
                "13_1", (panel, things) => panel.ShowButton(things.First),
                "Case_guide_text_energy", High)) with { IsThrownAway = false },

        [TutMode.tavg_normal_option] = new(
            null, data => ref data.tavg_normal_option,
            new LessonStep(null, (panel, things) => panel.ShowOption(things.First), "Casechat_guide_step1", AboveOption)
            {
                MoveBubble = (panel, things) => panel.tutorialText.Rect.WorldPosition = things.First.WorldPosition + new Vector2(0, 40),
            }) { CanSkip = true },
        [TutMode.tavg_special_option] = new(
            null, data => ref data.tavg_special_option, ExplainOption("Casechat_guide_step2"), ExplainOption("Casechat_guide_step3")),

        [TutMode.hotel_unlockRoom] = InHotel(new LessonStep("2_1", ShowSign, "Hotel_guide_text_step1", InRoom)) with { StaysOpen = true },
        [TutMode.hotel_unlockRoom2] = InHotel(new LessonStep("2_2", ShowRoom, "Hotel_guide_text_step2", InRoom)) with { StaysOpen = true },
        [TutMode.hotel_unlockFurniture] = InHotel(new LessonStep("2_3", ShowRoom, "Hotel_guide_text_step13", InRoom)) with
        {
            Known = data => ref data.hotel_unlockFurniture,
        },
        [TutMode.hotel_unlockFurniture2] = InHotel(new LessonStep("2_4", ShowPrice, "Hotel_guide_text_table", BelowOffer)) with
        {
            Known = data => ref data.hotel_unlockFurniture2,
        },
        [TutMode.hotel_demand] = InHotel(
            new LessonStep(
                "3_1", (panel, things) => panel.ShowWish(things.First, things.Second), "Hotel_guide_text_step3", InRoom),
            new LessonStep(null, (panel, _) => panel.hollowMask.targetRect = null),
            new LessonStep("3_2", TapOnly, "Hotel_guide_text_step4", High),
            new LessonStep(
                "3_3", (panel, things) => panel.ShowArea(things.Second, things.First, new Vector2(450, 180)),
                "Hotel_guide_text_step5", InRoom)),
        [TutMode.hotel_offline] = InHotel(
            new LessonStep(
                "4_1", (panel, things) => panel.ShowInHotel(things.First, 100, 20),
                "Hotel_guide_text_step14", High)) with
        {
            Known = data => ref data.hotel_offline,
        },
        [TutMode.hotel_publicity_click] = InHotel(
            new LessonStep("5_1", (panel, things) => panel.ShowPublicity(things.First), "Hotel_guide_text_guest", High)) with
        {
            Known = data => ref data.hotel_publicity_click,
        },
        [TutMode.hotel_waiter] = InHotel(
            new LessonStep(
                "4_2", (panel, things) => panel.ShowInHotel(things.First, 100),
                "Hotel_guide_text_service", High)),
        [TutMode.hotel_enter] = InHotel(
            new LessonStep("1_1", NoMask, "Hotel_guide_text_tohotel", new LessonPlace(new Vector2(-127, 190), Direction.LowerLeft))),
        [TutMode.hotel_task] = InHotel(
            new LessonStep("6_1", NoMask, "Main_text_test2", new LessonPlace(new Vector2(40, 0), Direction.Right) { Edge = SceneTargetDir.Up })
            {
                // The place names no guide, so only the bubble has to follow the target. Its
                // height is the target's world Y plus 200 as FixRectWithCanvas turns it; the zero
                // height in the place above would ignore where the target is.
                MoveBubble = (panel, things) => panel.LiftBubble(things.First.WorldPosition.Y + UIPanelManager._Instance.FixRectWithCanvas(200)),
            }) with
        {
            Known = data => ref data.hotel_task,
        },
        [TutMode.hotel_display] = InHotel(
            new LessonStep("7_1", Hole(120), "Hotel_guide_text_gift2", BelowSideButtons),
            new LessonStep(
                "7_2", (panel, things) => panel.ShowInHotel(things.First, 120, 50),
                "Hotel_guide_text_gift3", High),
            new LessonStep("7_3", TapOnly, "Hotel_guide_text_gift4", High)),
        [TutMode.hotel_decodeEnter] = InHotel(
            new LessonStep(
                "8_1", Hole(100, new Vector2(20)),
                "Case_text_guideconnect", new LessonPlace(new Vector2(143, 214), Direction.LowerLeft))),
    };

    /// <summary>Lights one thing that is to be touched.</summary>
    private static Action<TutorialPanel, LessonThings> Hole(float radius, Vector2 corner = default) => (panel, things) =>
    {
        // Radius and corner are fixed when the table is built, panel and things come in when the
        // step runs, so the table holds on to no object of a screen. With no corner given it is
        // zero; ButtonCorner adds 200 to either side for a wide button.
        panel.Spotlight(things.First, radius, corner);
        // Takes the same target as the spotlight, so that what is lit and what is to be tapped
        // can't differ. A step that should only light something, such as the one of capture, calls
        // Spotlight by itself instead.
        panel.Tap(things.First);
    };

    /// <summary>Says something about a reply, from the left edge of the screen and above a certain thing.</summary>
    private static LessonStep ExplainOption(string text) =>
        new(null, (panel, things) => panel.ShowReply(things.First), text, AboveOption)
        {
            MoveBubble = (panel, things) =>
            {
                // This step uses two targets: ShowReply gets the first, and the second only gives
                // the height of the bubble. Both must be given, or reading the missing one throws.
                var bubble = panel.tutorialText.Rect;
                // Sets both coordinates in the world, 0 across and 30 above the second target, so
                // it has to come before the shift below, which it would otherwise wipe out.
                bubble.WorldPosition = new Vector2(0, things.Second.WorldPosition.Y + 30);
                // Moves the bubble right by half its width, in its own layout units: one 600 wide
                // goes 300 to the right, which brings a bubble placed by its middle fully inside
                // the left edge. The width is read at this moment, so a text that changes it later
                // needs the move again.
                bubble.AnchoredPosition += new Vector2(bubble.Width / 2, 0);
            },
        };
}
