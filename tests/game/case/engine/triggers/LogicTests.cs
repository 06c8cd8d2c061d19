/*
 * Checks how a trigger walks through its clauses. The current clause is held in curentLogicID; a
 * fired event runs its results and moves it on by one, and after the last clause the trigger stops
 * or, with loopLogic, starts over. The tests drive this by clicks, passing time, showing and
 * hiding, dropped items and scene events. They read the order of events from marks such as
 * "abcxd", and reading the marks clears them.
 */
using static BrassKey.Game.Tests.Case.Engine.Triggers.TriggerScene;

namespace BrassKey.Game.Tests.Case.Engine.Triggers;

public sealed class LogicTests
{
    /// <summary>
    /// A state check without any group has nothing that could pass, so it fails.
    /// </summary>
    private const string Fails = """, "conditions": [{"conditionType": "StateCheck"}]""";
    private const string Waits = """, "conditions": [{"dTime": 0.5}]""";

    /// <summary>
    /// Neither group states a demand, so both would pass. The first one wins and its result "b"
    /// runs before the event's own "a"; "c" is never reached.
    /// </summary>
    private const string TwoGroups = """
        , "conditions": [{"conditionType": "StateCheck", "stateCheckTriggers": [
            {"results": [{"resultType": "TutorialNextStep", "turMark": "b"}]},
            {"results": [{"resultType": "TutorialNextStep", "turMark": "c"}]}]}]
        """;

    /// <summary>
    /// The target text is put directly before "logicid", so a non-empty one has to bring its own
    /// comma.
    /// </summary>
    private static string Jump(string target, int clause) =>
        $$"""{"events": [{"actionType": "Click", "results": [{"resultType": "ChangeLogicID", {{target}} "logicid": {{clause}}}]}]}""";

    /// <summary>
    /// The last column is curentLogicID after one click from 0. A jump sets it first and the
    /// event's own step comes on top: a jump to 3 ends at 4. A jump to 0 means the next clause, so
    /// 0 becomes 1 and then 2. The number may exceed the count of clauses. In the last row the
    /// first click event fails and the second isn't tried, so nothing moves.
    /// </summary>
    public static TheoryData<string, string, string, int> Clicks => new()
    {
        { "each event moves the logic on", $"{Clause("Click", "a")}, {Clause("Click", "b")}", "a", 1 },
        { "a jump is followed by the step that every event makes", Jump("", 3), "", 4 },
        { "jumping to 0 goes to the next one", Jump("", 0), "", 2 },
        { "failed conditions hold the clause", Clause("Click", "a", Fails), "", 0 },
        { "or break it", $$"""{"failBreak": true, "events": [{{Event("Click", "a", Fails)}}]}""", "", 1 },
        { "a click doesn't wait for times", Clause("Click", "a", Waits), "a", 1 },
        { "the first group that passes speaks before the event", Clause("Click", "a", TwoGroups), "ba", 1 },
        { "of several events for a click only the first counts", $$"""{"events": [{{Event("Click", "a", Fails)}}, {{Event("Click", "b")}}]}""", "", 0 },
    };

    [Theory]
    [MemberData(nameof(Clicks))]
    public void A_click_runs_the_current_clause(string rule, string clauses, string marks, int clause)
    {
        using var scene = new TriggerScene(Thing("it", $"\"clauses\": [{clauses}]"));

        scene["it"].CheckAction_Click();

        // The pairs are compared inside Assert.True because it takes a message, which names the
        // broken rule.
        Assert.True((marks, clause) == (scene.Marks(), scene["it"].curentLogicID), rule);
    }

    /// <summary>
    /// Three clicks on each give one mark from "once" and three from "ever".
    /// </summary>
    [Fact]
    public void A_trigger_ends_or_begins_anew_after_its_last_clause()
    {
        var clauses = $"\"clauses\": [{Clause("Click", "a")}]";
        using var scene = new TriggerScene(Thing("once", clauses), Thing("ever", $"\"loopLogic\": true, {clauses}"));

        for (var i = 0; i < 3; i++)
        {
            scene["once"].CheckAction_Click();
            scene["ever"].CheckAction_Click();
        }

        Assert.Equal("aaaa", scene.Marks());
        // Here 0 also asks for the next clause. In a looping trigger with a single clause that is
        // clause 0 again, while "once" stays at 1, past its end.
        scene["ever"].ChangeLogicID(0);
        Assert.Equal((1, 0), (scene["once"].curentLogicID, scene["ever"].curentLogicID));
    }

    /// <summary>
    /// An event of type None needs no call from outside and fires between 0.4 and 0.6, once its
    /// time of 0.5 is over.
    /// </summary>
    [Fact]
    public void A_time_holds_back_what_happens_by_itself()
    {
        using var scene = new TriggerScene(Thing("late", $"\"clauses\": [{Clause("None", "a", Waits)}, {Clause("SceneStart", "b", Waits)}]"));

        scene.Host.Advance(0.4);
        Assert.Equal("", scene.Marks());
        scene.Host.Advance(0.2);
        Assert.Equal("a", scene.Marks());

        // Unlike a click, a scene start respects the time: the second clause has only just begun,
        // so the call fires nothing.
        scene["late"].CheckAction_OnSceneStart();
        Assert.Equal("", scene.Marks());
    }

    /// <summary>
    /// While the state is wrong the clause keeps failing, so the 2 that pass first don't count
    /// towards its 0.5. After the state changes, 0.4 is too short and 0.6 is enough. The waits of
    /// 0.5 and 0.3 are thus not added up, which would take 0.8.
    /// </summary>
    [Fact]
    public void A_failure_starts_the_clauses_time_anew_and_holds_later_times()
    {
        const string conditions = """
            , "conditions": [{"dTime": 0.5}, {"conditionType": "StateCheck", "stateCheckTriggers": [{"stateTriggers": [{"target": "it", "stateValue": 1}]}]},
                             {"conditionType": "DurationTimePro", "durTime": 0.3}]
            """;
        using var scene = new TriggerScene(Thing("it", $"\"clauses\": [{Clause("None", "a", conditions)}]"));

        scene.Host.Advance(2);
        scene["it"].stateValue = 1;
        scene.Host.Advance(0.4);
        Assert.Equal("", scene.Marks());
        scene.Host.Advance(0.2);
        Assert.Equal("a", scene.Marks());
    }

    [Fact]
    public void Showing_and_hiding_answer_each_other_inside_the_result_that_asked_for_them()
    {
        const string swap = """{"resultType": "ChangeSprite", "showItems": ["shown"], "hideItems": ["hidden"]}""";
        // Both hide events use this list, which makes a circle: hiding "hidden" hides "it", and
        // hiding "it" asks for "hidden" again. It ends because an object that is already hidden
        // doesn't answer a second time.
        const string ring = """{"resultType": "ChangeSprite", "hideItems": ["it", "hidden"]}""";
        using var scene = new TriggerScene(
            Thing("it", $$"""
                "clauses": [{"events": [{"actionType": "Click", "results": [{{Mark("a")}}, {{swap}}, {{Mark("d")}}]},
                                        {"actionType": "Hide", "results": [{{Mark("x")}}, {{ring}}]}]}], "loopLogic": true
                """),
            Thing("shown", $"\"clauses\": [{Clause("Show", "b")}]", ", \"active\": false"),
            Thing("hidden", $$"""
                "loopLogic": true, "clauses": [{"events": [{"actionType": "Hide", "results": [{{Mark("c")}}, {{ring}}]}]}]
                """));

        scene["it"].CheckAction_Click();

        // The click gives "a", then the swap shows first ("b") and hides second ("c"). The ring in
        // "hidden" hides "it", which gives "x", and only then does the click go on to "d",
        // although its object is inactive by now.
        Assert.Equal("abcxd", scene.Marks());
        Assert.Equal((false, true, false), (scene["it"].Object.Active, scene["shown"].Object.Active, scene["hidden"].Object.Active));
    }

    /// <summary>
    /// Showing one object hides and shows the other, which does the same in return without end.
    /// ShowItem must still come back, with exactly one failure in the log that names "sun".
    /// </summary>
    [Fact]
    public void Things_that_show_each_other_for_ever_are_named()
    {
        static string Swapping(string name, string other) => Thing(name, $$"""
            "loopLogic": true, "clauses": [{"events": [{"actionType": "Show", "results": [
              {"resultType": "ChangeSprite", "hideItems": ["{{other}}"]}, {"resultType": "ChangeSprite", "showItems": ["{{other}}"]}]}]}]
            """, ", \"active\": false");
        using var scene = new TriggerScene(Swapping("sun", "moon"), Swapping("moon", "sun"));

        scene["sun"].ShowItem();

        Assert.Contains("sun", Assert.Single(scene.Log, entry => entry.IsFailure).Text, StringComparison.Ordinal);
    }

    /// <summary>
    /// The first click on a packItem hands it to the panel before the GoalItemFound event fires,
    /// and takes away its touch. Being shown again doesn't bring it back for good, as collecting it
    /// leaves it inactive.
    /// </summary>
    [Fact]
    public void An_item_is_taken_once_and_then_answers_clicks()
    {
        using var scene = new TriggerScene(Thing("key", $"\"packItem\": true, \"clauses\": [{Clause("GoalItemFound", "a")}, {Clause("Click", "b")}]"));
        var key = scene["key"];

        key.CheckAction_Click();
        Assert.Equal("ClickGoalItemHandle(key) TutorialNextStep(a)", scene.Calls);
        Assert.False(key.thisGraphic!.Touch);

        key.HideItem();
        key.ShowItem();
        key.CallCollectPckItem();
        Assert.False(key.Object.Active);
        // Read only to clear the "a" of the first click, so that the next check sees "b" alone.
        scene.Marks();
        key.CheckAction_Click();
        Assert.Equal("b", scene.Marks());
    }

    /// <summary>
    /// The return value tells whether the item is used up. A wrong item returns false and leaves
    /// the clause at 0. The first key also returns false because ReturnPckItem hands it back, yet
    /// the clause moves to 1. The second key is used up, and the third finds no clause left.
    /// </summary>
    [Fact]
    public void A_dropped_item_is_used_up_unless_the_trigger_hands_it_back()
    {
        const string handsBack = """{"events": [{"actionType": "PckItem", "packItemTag": "p_key", "results": [{"resultType": "ReturnPckItem"}]}]}""";
        using var scene = new TriggerScene(Thing(
            "lock", $"\"clauses\": [{handsBack}, {Clause("PckItem", "a", ", \"packItemTag\": \"p_key\"")}]"));
        var box = scene["lock"];

        Assert.False(box.CheckAction_PckItem("p_coin"));
        Assert.Equal(0, box.curentLogicID);
        Assert.False(box.CheckAction_PckItem("p_key"));
        Assert.Equal(1, box.curentLogicID);
        Assert.True(box.CheckAction_PckItem("p_key"));
        Assert.False(box.CheckAction_PckItem("p_key"));
        Assert.Equal("a", scene.Marks());
    }

    /// <summary>
    /// The coin fits no tag and falls to the event without one, giving "b". The key is claimed by
    /// the earlier event with its tag, giving "a" and no second "b".
    /// </summary>
    [Fact]
    public void An_event_without_a_tag_takes_what_no_event_before_it_asks_for()
    {
        var events = $"{Event("PckItem", "a", ", \"packItemTag\": \"p_key\"")}, {Event("PckItem", "b")}";
        using var scene = new TriggerScene(Thing("lock", $$"""
            "loopLogic": true, "clauses": [{"events": [{{events}}]}]
            """));

        scene["lock"].CheckAction_PckItem("p_coin");
        scene["lock"].CheckAction_PckItem("p_key");
        Assert.Equal("ba", scene.Marks());
    }

    /// <summary>
    /// Twelve calls leave eleven marks. The clause loops, so it is ready again after each event.
    /// </summary>
    [Fact]
    public void What_happens_in_the_scene_reaches_the_event_that_waits_for_it()
    {
        using var scene = new TriggerScene(Thing("it", $$"""
            "loopLogic": true, "clauses": [{"events": [
                {{Event("SceneStart", "a")}}, {{Event("TriggerEventTimeOut", "b")}}, {{Event("OperateReset", "c")}}, {{Event("OnFocusShow", "d")}},
                {{Event("OnFocusHide", "e")}}, {{Event("Dialog_FocusChanged", "f")}}, {{Event("Dialog_EffectCall", "g", ", \"dialogAssetKey\": \"talk\"")}},
                {{Event("OnHintSkip", "x", ", \"tarHintID\": \"1\"")}}, {{Event("OnHintSkip", "h", ", \"tarHintID\": \"2\"")}},
                {{Event("OnSuspectCollect", "i")}}, {{Event("PlayerComeIn", "j")}}, {{Event("OnTargetMoveCompleted", "k")}}]}]
            """));
        var it = scene["it"];

        it.CheckAction_OnSceneStart();
        it.CheckAction_OnTriggerEventTimeOut();
        it.CheckAction_OnOperateReset();
        it.CheckAction_OnFocusShow();
        it.CheckAction_OnFocusHide();
        it.CheckAction_OnDialogFocusChanged();
        // The empty key doesn't match "talk", so this call leaves no mark; the next one gives "g".
        it.CheckAction_OnDialogEffectEnd("");
        it.CheckAction_OnDialogEffectEnd("talk");
        // Only the event whose tarHintID is "2" may answer. An "x" among the marks would mean that
        // the hint's ID was ignored.
        it.CheckAction_OnHintSkip("2");
        it.CheckAction_OnSuspectCollect();
        it.CheckAction_OnPlayerComeIn();
        it.CheckAction_OnTargetMoveCompleted();

        Assert.Equal("abcdefghijk", scene.Marks());
    }
}
