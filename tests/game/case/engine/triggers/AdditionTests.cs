/*
 * Feeds gesture values to the addition actions of a trigger event and checks what becomes of the
 * objects they name. Each test writes a small scene as JSON, takes the first action of the first
 * event of "it" and calls Check once per value. The state of the target is compared, not a result
 * of Check.
 */
using System.Globalization;
using static BrassKey.Game.Tests.Case.Engine.Triggers.TriggerScene;

namespace BrassKey.Game.Tests.Case.Engine.Triggers;

public sealed class AdditionTests
{
    /// <summary>What the values 60, 60 and -30 make of an object at 5, 0 that is turned by 10 degrees and 1.5 times as large.</summary>
    [Theory]
    [InlineData("\"maxValue\": [100, 0, 0]", "105 0, 10, 1.5 1.5")]
    [InlineData("\"maxValue\": [100, 0, 0], \"canBack\": true", "75 0, 10, 1.5 1.5")]
    [InlineData("\"maxValue\": [100, 0, 0], \"goValue\": true, \"speed\": 2", "100 0, 10, 1.5 1.5")]
    [InlineData("\"addActionType\": \"ChangeRotate\", \"axis\": [0, 0, 1], \"maxValue\": [0, 0, 90], \"goValue\": true", "5 0, 90, 1.5 1.5")]
    [InlineData("\"addActionType\": \"ChangeRotate\", \"axis\": [0, 0, -1], \"minValue\": [0, 0, -90], \"maxValue\": [0, 0, 90], \"goValue\": true", "5 0, 270, 1.5 1.5")]
    [InlineData("\"addActionType\": \"ChangeScale\", \"axis\": [1, 1, 0], \"speed\": 0.01, \"maxValue\": [1, 1, 0]", "5 0, 10, 2.5 2.5")]
    [InlineData("\"addActionType\": \"DoubleFingerZoom\", \"axis\": [1, 1, 0], \"speed\": 0.01", "5 0, 10, 2 2")]
    [InlineData("\"addActionType\": \"DoubleFingerZoom\", \"axis\": [1, 1, 0], \"speed\": 0.01, \"canBack\": true", "5 0, 10, 1.7 1.7")]
    [InlineData("\"addActionType\": \"DoubleFingerZoom\", \"axis\": [1, 1, 0], \"speed\": -0.1", "5 0, 10, 1 1")]
    public void A_gesture_drives_an_object_within_its_limits(string action, string end)
    {
        using var scene = new TriggerScene(
            Thing("it", $$"""
                "clauses": [{"events": [{"additionActions": [{"tsfItem": "box", {{action}}}]}]}]
                """),
            Thing("box", "", ", \"rect\": [5, 0, 200, 200], \"rot\": 10, \"scale\": 1.5"));
        var driven = scene["it"].clauses[0].events[0].additionActions[0];

        // Values are multiplied by speed, added up and held within the limits: 60, then 120 cut to
        // 100. The -30 counts only with canBack, which gives 5 + 70 = 75 instead of 5 + 100 = 105.
        // With goValue the limits hold for the value itself, start included, so 5 + 120 stops at
        // 100. A zoom given no limits stays between 1 and 2: 1.5 + 0.6 is cut to 2, and canBack
        // takes 0.3 off again.
        foreach (var value in new[] { 60, 60, -30 }) driven.Check(value);

        var rect = scene["box"].Rect;
        Assert.Equal(end, string.Create(
            CultureInfo.InvariantCulture,
            $"{rect.AnchoredPosition.X:0.##} {rect.AnchoredPosition.Y:0.##}, {rect.Rotation:0.##}, {rect.Scale.X:0.##} {rect.Scale.Y:0.##}"));
    }

    [Fact]
    public void Strokes_uncover_one_side_each()
    {
        using var scene = new TriggerScene(
            Thing("it", """
                "clauses": [{"events": [{"additionActions": [{"addActionType": "Erasure", "luErasureTri": "left", "rdErasureTri": "right"}]}]}]
                """),
            Thing("left", "", ", \"active\": false"),
            Thing("right", "", ", \"active\": false"));
        var driven = scene["it"].clauses[0].events[0].additionActions[0];

        // The sign picks the side: a negative value uncovers luErasureTri, a positive one
        // rdErasureTri.
        driven.Check(-1);
        Assert.Equal((true, false), (scene["left"].Object.Active, scene["right"].Object.Active));
        driven.Check(1);
        Assert.True(scene["right"].Object.Active);
    }
}
