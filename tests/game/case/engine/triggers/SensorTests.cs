/*
 * Feeds triggers with what the device and the scene report: passing time, tilt, shaking, the
 * charger, turning and contact with a walker. One more scene scrolls a picture. Each test writes
 * its objects as JSON for a TriggerScene, whose driver updates the triggers while the host steps.
 * An event that fires notes a letter, and Marks() hands out the letters and empties the list, so
 * an assertion sees only what came since the one before. Clauses take turns: a later one listens
 * only after the one before it has fired.
 */
using System.Numerics;
using BrassKey.Engine.Device;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using static BrassKey.Game.Tests.Case.Engine.Triggers.TriggerScene;

namespace BrassKey.Game.Tests.Case.Engine.Triggers;

public sealed class SensorTests
{
    [Fact]
    public void Waiting_goes_on_from_clause_to_clause()
    {
        using var scene = new TriggerScene(Thing("it", $$"""
            "clauses": [{"events": [{{Event("WaitTime", "x", ", \"waitTime\": 5")}}, {{Event("Click", "a")}}]}, {{Clause("WaitTime", "b")}}]
            """));

        // The click at 2 seconds ends the first clause before its wait of 5 is over. The second
        // wait names no time and lasts about a second from the click: nothing after 0.9, the mark
        // after 1.1.
        scene.Host.Advance(2);
        scene["it"].CheckAction_Click();
        scene.Host.Advance(0.9);
        Assert.Equal("a", scene.Marks());
        scene.Host.Advance(0.2);
        Assert.Equal("b", scene.Marks());
    }

    [Fact]
    public void The_device_is_tilted_shaken_and_plugged_in()
    {
        const string down = """, "gyroPro": {"axis": "Z", "valueMin": -1, "valueMax": -0.8}""";
        using var scene = new TriggerScene(Thing(
            "it", $"\"clauses\": [{Clause("Gyroscope", "a", down)}, {Clause("Shake", "b")}, {Clause("PhoneCharging", "c")}]"));
        var handset = Handset.Current;

        // The range includes its upper end: -0.79 lies just outside -1 to -0.8, while -0.8 itself
        // counts.
        handset.Gravity = new Vector3(0, 0, -0.79f);
        scene.Host.Step();
        Assert.Equal("", scene.Marks());
        handset.Gravity = new Vector3(0, 0, -0.8f);
        scene.Host.Step(2);
        Assert.Equal("a", scene.Marks());

        scene.IsShaken = true;
        scene.Host.Step();
        Assert.Equal("b", scene.Marks());

        // A handset that is found charging notes nothing. The change from discharging to charging
        // does, so "c" comes with the third reading.
        foreach (var (battery, marks) in new[] { (Battery.Charging, ""), (Battery.Discharging, ""), (Battery.Charging, "c") })
        {
            handset.Battery = battery;
            scene.Host.Step();
            Assert.Equal(marks, scene.Marks());
        }
    }

    [Fact]
    public void Turning_the_device_leads_an_object_from_one_end_to_the_other()
    {
        const string lead = """
            {"actionType": "GyroAttitude", "checkAxis": "Y", "gyroFactor": 0.1, "additionActions": [
                {"addActionType": "GyroAttitude", "tsfItem": "it", "minValue": [10, 0, 0], "maxValue": [110, 0, 0]},
                {"addActionType": "GyroAttitude", "tsfItem": "it", "transType": "Rotation", "maxValue": [0, 0, 90]}]}
            """;
        using var scene = new TriggerScene(Thing("it", $$"""
            "clauses": [{"events": [{{lead}}]}]
            """));

        scene.Host.Step();
        Assert.Equal(10, scene["it"].Rect.AnchoredPosition.X);
        Handset.Current.RotationRate = new Vector3(0, -1, 0);
        scene.Host.Step(5);
        // Five steps at a rate of -1 with the factor 0.1 lead half of the way: 10 + 0.5 * (110 -
        // 10) = 60, and 45 of 90 degrees, as a missing minValue counts as zero. Twenty more steps
        // would overshoot, but the object stops at its end.
        Assert.Equal((60f, 45f), (scene["it"].Rect.AnchoredPosition.X, scene["it"].Rect.Rotation));
        scene.Host.Step(20);
        Assert.Equal(110, scene["it"].Rect.AnchoredPosition.X);
    }

    [Fact]
    public void A_picture_scrolls()
    {
        using var scene = new TriggerScene("""
            {"name": "sky", "raw": "ui_kit#icon_coin", "trigger": {"clauses": [{"events": [{"actionType": "UVScroll", "USpeed": 0.5, "VSpeed": -1}]}]}}
            """);

        scene.Host.Advance(0.5);

        var offset = scene["sky"].Object.Need<RawImage>().UvOffset;
        Assert.Equal((0.25f, -0.5f), (MathF.Round(offset.X, 3), MathF.Round(offset.Y, 3)));
    }

    [Fact]
    public void Only_the_detective_is_noticed()
    {
        using var scene = new TriggerScene(Thing(
            "door", $"\"clauses\": [{Clause("OnPlayerEnter", "a")}, {Clause("OnPlayerStay", "b")}, {Clause("OnPlayerExit", "c")}]", ", \"component\": \"ContactBox\""));
        var walker = new SceneObject("walker", scene.Host.Stage.Root);
        walker.Add<ContactBox>().Mover = true;

        scene.Host.Step(5);
        Assert.Equal("", scene.Marks());
        // The walker leaves before it gets its tag, so that its return is a fresh contact.
        walker.Rect.AnchoredPosition = new Vector2(500, 0);
        scene.Host.Step(5);
        walker.Tag = "Detective";
        walker.Rect.AnchoredPosition = Vector2.Zero;
        scene.Host.Step(10);
        Assert.Equal("ab", scene.Marks());
        // Switching the walker off counts as leaving, though it never moves away.
        walker.Active = false;
        scene.Host.Step(5);
        Assert.Equal("c", scene.Marks());
    }
}
