/*
 * Checks what the results of a fired event do. Run builds a scene around the given result JSON,
 * clicks "it" once and returns the scene, so everything has already happened when a test looks at
 * it. Results meant for the game arrive as recorded calls of the panel, while the others change
 * triggers and objects in the scene and are read from there. The last two tests also move the
 * clock, for results that work over time.
 */
using System.Numerics;
using BrassKey.Engine;
using BrassKey.Engine.Widgets;
using static BrassKey.Game.Tests.Case.Engine.Triggers.TriggerScene;

namespace BrassKey.Game.Tests.Case.Engine.Triggers;

public sealed class ResultTests
{
    /// <summary>
    /// The caller owns the returned scene and has to dispose it. The start values matter to the
    /// tests: id 7 comes back in the monolog call, and the state, place, rotation and scale of
    /// "other" are what the changes are calculated from.
    /// </summary>
    private static TriggerScene Run(string results)
    {
        var scene = new TriggerScene(
            Thing("it", $$"""
                "id": 7, "clauses": [{"events": [{"actionType": "Click", "results": [{{results}}]}]}]
                """),
            Thing("other", "\"packItem\": true, \"stateValue\": 5", ", \"rect\": [10, 20, 200, 200], \"rot\": 30, \"scale\": 2"),
            Thing("last", ""),
            """{"name": "man", "skeleton": "detective", "trigger": {}}""");
        scene["it"].CheckAction_Click();
        return scene;
    }

    /// <summary>
    /// The third column is the recorded call, with triggers and sounds written by name and null as
    /// "-". Rows with few or no fields pin the defaults, such as SwitchLevels(-1), UnlockMap(True)
    /// or the animation dance. In the monolog row, 7 is the id of the trigger named by tarTrigger;
    /// without anchor and target no call is made at all.
    /// </summary>
    [Theory]
    [InlineData("PlaySound", "\"soundClip\": \"sfx_button\", \"soundLoop\": true, \"volume\": 0.5", "PlaySound(sfx_button, True, 0.5)")]
    [InlineData("PlaySound", "\"soundClip\": \"sfx_button\", \"soundOpeType\": \"Stop\"", "StopSound(sfx_button)")]
    [InlineData("PlaySound", "\"soundClip\": \"sfx_button\", \"soundOpeType\": \"Pause\"", "PauseSound(sfx_button)")]
    [InlineData("PlaySound", "\"soundClip\": \"sfx_button\", \"soundOpeType\": \"Resume\"", "ResumeSound(sfx_button)")]
    [InlineData("PlaySound", "\"soundClip\": \"sfx_button\", \"soundOpeType\": \"Kill\"", "KillSound(sfx_button)")]
    [InlineData("MobileVibration", "", "PlayVibrate()")]
    [InlineData("IncentiveVideo", "\"incentiveTrigger\": \"other\"", "OpenDecodeIncentiveVideo(other)")]
    [InlineData("OpenDialog", "\"dialogAsset\": {\"key\": \"talk\"}", "OpenDialog(talk)")]
    [InlineData("OpenMonolog", "\"monoAnchorTri\": \"other\", \"monologAsset\": {\"tarTrigger\": \"it\", \"keys\": [\"hm\"]}", "OpenMonolog(other, hm/7)")]
    [InlineData("OpenMonolog", "\"monologAsset\": {\"keys\": [\"hm\"]}", "")]
    [InlineData("CloseMonolog", "", "CloseMonolog()")]
    [InlineData("RefreshRoadBlock", "", "RefreshRoadBlocks()")]
    [InlineData("LevelCompleted", "", "LevelCompleted()")]
    [InlineData("SwitchLevels", "", "SwitchLevels(-1)")]
    [InlineData("PlayerComeIn", "\"playerColor\": \"#000000\"", "PlayerComeIn(1, Down, #000000FF)")]
    [InlineData("ChangeDetictiveSkin", "\"detectiveSkin\": \"wutou\"", "ChangeDetectiveSkin(wutou)")]
    [InlineData("LevelFreeze", "", "LevelFreeze()")]
    [InlineData("DisplayCtrlFadeImg", "\"displayCtrlFadeImg\": true", "DisplayCtrlFadeImg(True)")]
    [InlineData("SwitchPlayerMove", "\"PlayerCanMove\": true", "SwitchPlayerMove(True, False)")]
    [InlineData("PlayerMove", "\"playerMovePos\": [1, 2, 0], \"moveCb\": \"other\"", "PlayerMove(<1, 2, 0>, other)")]
    [InlineData("ChangePlayerScale", "\"changePlayerScale\": 0.5", "ChangePlayerScale(0.5, True)")]
    [InlineData("DramaFinish", "", "DramaFinish()")]
    [InlineData("DramaCtrlMask", "", "DramaCtrlMask(True)")]
    [InlineData("TipMark", "\"tipMarkKey\": \"k\"", "TipMark(k)")]
    [InlineData("RemoveTipMark", "\"tipMarkKey\": \"k\"", "RemoveTipMark(k)")]
    [InlineData("TipMarkStep", "\"tipID\": \"t\", \"tipStep\": 2", "TipMarkStep(t, 2)")]
    [InlineData("PlayCapture", "", "PlayCapture()")]
    [InlineData("PlayerAnimation", "\"playerAnimFilpX\": true", "PlayerAnimation(dance, True)")]
    [InlineData("PlayerPosition", "\"playerPos\": [1, 2, 0]", "PlayerPosition(<1, 2, 0>, Down)")]
    [InlineData("PlayerAlphaTrans", "", "PlayerAlphaTrans(1)")]
    [InlineData("CollectPckItem", "\"collect_pck_item\": \"other\"", "ClickGoalItemHandle(other)")]
    [InlineData("DeletePckItems", "\"delete_pckItems\": [\"a\", \"b\"]", "DeletePckItems(a+b)")]
    [InlineData("ComicsFinish", "", "ComicFinish()")]
    [InlineData("CtrlContent", "\"showCtrlContent\": false", "CtrlContent(False)")]
    [InlineData("UnlockMap", "", "UnlockMap(True)")]
    [InlineData("DialogMarkCtrl", "\"dialogMarkTrigger\": \"other\", \"dialogMarkShow\": true", "DialogMarkCtrl(other, True)")]
    [InlineData("TutorialNextStep", "", "TutorialNextStep(-)")]
    [InlineData("DoorMark", "\"doorMarkTrigger\": \"other\"", "DoorMarkCtrl(other, False)")]
    [InlineData("FocusMarkHide", "", "FocusMarkHide()")]
    [InlineData("ChangeDoor", "\"door_entrance\": \"it\", \"door_exit\": \"other\"", "ChangeDoor(it, other)")]
    [InlineData("ChangePass_Exit", "\"pass_exit\": \"other\"", "ChangePassExit(other)")]
    public void A_result_leaves_through_the_panel(string type, string fields, string call)
    {
        // The comma is written only when fields follow, so a result without fields doesn't end in
        // a stray one.
        using var scene = Run($$"""{"resultType": "{{type}}" {{(fields.Length > 0 ? "," : "")}} {{fields}} }""");

        // The whole text is compared, so an additional call fails the test as well as a wrong one.
        Assert.Equal(call, scene.Calls);
    }

    /// <summary>
    /// All results run in order within one click. Those that name no target act on "it", the
    /// trigger that was clicked.
    /// </summary>
    [Fact]
    public void Results_change_other_triggers_or_their_own()
    {
        using var scene = Run("""
            {"resultType": "ChangeState", "stateValue": 3}, {"resultType": "ChangeState", "stateTargetGo": "other", "operationType": "Minus", "stateValue": 7},
            {"resultType": "ChangeColor", "targetColor": "#00FF00"}, {"resultType": "ChangeRayCast", "raycastItem": "other"},
            {"resultType": "ChangePosition", "tsfItem": "other", "endValue": [10, -5, 99], "increment": true},
            {"resultType": "ChangeScale", "tsfItem": "other", "endValue": [3, 1, 1]},
            {"resultType": "ChangeRotate", "tsfItem": "other", "endValue": [0, 0, -40], "increment": true},
            {"resultType": "ChangeSibling"}, {"resultType": "ChangeSibling", "sibingItem": "last", "sibingindex": 0},
            {"resultType": "SkeletonAnimation", "skeleton": "man", "skeletonAnimationName": "cemian"},
            {"resultType": "InvokeAction"}, {"resultType": "ChangeLogicID", "logicItem": "last"}
            """);
        var (it, other) = (scene["it"], scene["other"]);

        // Without an operationType the value is set, so "it" has 3. Minus works on the 5 that
        // "other" starts with: 5 - 7 = -2, so a state may be negative.
        Assert.Equal((3, -2), (it.stateValue, other.stateValue));
        Assert.Equal((new Rgba(0, 1, 0), Rgba.White), (it.GetCurrentColor(), other.GetCurrentColor()));
        Assert.Equal((true, false), (it.thisGraphic!.Touch, other.thisGraphic!.Touch));
        // With increment the values are added: (10, 20) + (10, -5) = (20, 15), and the 99 for z
        // has no effect. The scale is replaced, not multiplied. The rotation 30 - 40 = -10 is read
        // as 350.
        Assert.Equal((new Vector2(20, 15), new Vector2(3, 1), 350f), (other.Rect.AnchoredPosition, other.Rect.Scale, other.Rect.Rotation));
        // The order begins as it, other, last, man. ChangeSibling without an item moves "it" to
        // the end, then "last" goes to index 0.
        Assert.Equal(["last", "other", "man", "it"], scene.Root.Children.Select(child => child.Name));
        Assert.Equal("cemian", scene["man"].Object.Need<Skeleton>().Puppet.Playing);
        // A missing logicid means the next clause, so 0 becomes 1. No event of "last" fired, so
        // there is no further step as there is when a trigger jumps in its own event.
        Assert.Equal(1, scene["last"].curentLogicID);
    }

    /// <summary>
    /// Two of the three vibrations have come after 0.7. Hiding the object cancels the third, which
    /// would otherwise fall within the following 1.
    /// </summary>
    [Fact]
    public void Vibrations_follow_each_other_while_the_object_is_there()
    {
        using var scene = Run("""{"resultType": "MobileVibration", "vibCount": 3}""");

        scene.Host.Advance(0.7);
        Assert.Equal(2, scene.Panel.Calls.Count);
        scene["it"].HideItem();
        scene.Host.Advance(1);
        Assert.Equal(2, scene.Panel.Calls.Count);
    }

    /// <summary>
    /// The wait of 1 is reset at 0.8. Another 0.8 makes 1.6 in all but only 0.8 since the reset, so
    /// nothing fires yet; 0.3 more brings it to 1.1 and the mark appears.
    /// </summary>
    [Fact]
    public void AnotherTriggerStartsAWaitAnew()
    {
        using var scene = new TriggerScene(
            Thing("bomb", $"\"clauses\": [{Clause("None", "a", """, "conditions": [{"conditionType": "DurationTimePro", "durTime": 1}]""")}]"),
            Thing("it", """
                "clauses": [{"events": [{"actionType": "Click", "results": [{"resultType": "ResetDurTimmer", "durTarItem": "bomb"}]}]}]
                """));

        scene.Host.Advance(0.8);
        scene["it"].CheckAction_Click();
        scene.Host.Advance(0.8);
        Assert.Equal("", scene.Marks());
        scene.Host.Advance(0.3);
        Assert.Equal("a", scene.Marks());
    }
}
