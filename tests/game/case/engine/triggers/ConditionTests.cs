/*
 * Checks which conditions let a click event fire. The helpers build the inner fields of one
 * condition as JSON without outer braces, the table pairs them with the expected answer, and the
 * theory wraps them into a click clause of "it". A fresh scene is built for each row and clicked
 * once, so the mark "a" appears if the condition held and nothing appears if it didn't.
 */
using BrassKey.Engine.Device;
using static BrassKey.Game.Tests.Case.Engine.Triggers.TriggerScene;

namespace BrassKey.Game.Tests.Case.Engine.Triggers;

public sealed class ConditionTests
{
    private static string State(string compare, int value) => $$"""
        "conditionType": "StateCheck", "stateCheckTriggers": [{"stateTriggers": [{"target": "box", "compareType": "{{compare}}", "stateValue": {{value}}}]}]
        """;

    private static string Place(string type, string axis, string compare, float value) => $$"""
        "conditionType": "TransformCheck", "tsfTriggers": [{"tsfTriggers": [
            {"target": "box", "tsfType": "{{type}}", "axis": "{{axis}}", "compareType": "{{compare}}", "tsfValue": {{value}}}]}]
        """;

    private static string Contact(string items) => $$"""
        "conditionType": "ContactCheck", "contactTriggers": [{"contactItems": [{{items}}]}]
        """;

    /// <summary>
    /// The first group asks for p_none, which the panel is never told to know, so the answer hangs
    /// on the second group. One passing group is enough, but a group needs all its items: "known"
    /// passes, "known" with "p_none" doesn't.
    /// </summary>
    private static string Carried(string items) => $$"""
        "conditionType": "PckItemsCheck", "pckItemsTriggers": [{"pckItems": ["p_none"]}, {"pckItems": [{{items}}]}]
        """;

    /// <summary>
    /// The numbers answer to the box in the theory: state 4, x 50, y 0, rotation -90, scale 2. The
    /// box's value stands on the left, so Less 5 means 4 &lt; 5. Rotation reads -90 as 270, while
    /// RotationIn360 matches -90 itself. A contact needs two entries, and naming "away" twice
    /// counts as one.
    /// </summary>
    public static TheoryData<string, bool> Conditions => new()
    {
        { State("Less", 5), true }, { State("Less", 4), false }, { State("Greater", 3), true }, { State("Greater", 4), false },
        { State("Equals", 4), true }, { State("NoEquals", 4), false }, { State("LessEquals", 4), true }, { State("GreaterEquals", 5), false },
        { Place("Position", "X", "Equals", 50), true }, { Place("Position", "Y", "Greater", 0), false },
        { Place("Rotation", "Z", "Equals", 270), true }, { Place("RotationIn360", "Z", "Equals", -90), true },
        { Place("Scale", "X", "GreaterEquals", 2), true },
        { """ "conditionType": "TransformCheck", "tsfTriggers": [{"tsfTriggers": [{}]}, {}] """, false },
        { Contact("\"it\", \"box\""), true }, { Contact("\"it\", \"box\", \"far\""), false }, { Contact("\"it\""), false }, { Contact("\"away\", \"away\""), true },
        { """ "conditionType": "MultiTouch", "multiTouch": {"touchCount": 0} """, true },
        { """ "conditionType": "MultiTouch" """, false },
        { """ "conditionType": "SupportsGyroscope", "supportGyro": true """, true },
        { """ "conditionType": "SupportsGyroscope" """, false },
        { """ "conditionType": "HintUnlock", "hintID": "known" """, true }, { """ "conditionType": "HintUnlock", "hintID": "no" """, false },
        { """ "conditionType": "SuspectCollect", "susKey": "known" """, true }, { """ "conditionType": "SuspectCollect", "susKey": "no" """, false },
        { Carried("\"known\""), true }, { Carried("\"known\", \"p_none\""), false },
        { """ "conditionType": "VisibleFrom" """, true },
    };

    [Theory]
    [MemberData(nameof(Conditions))]
    public void A_condition_lets_the_event_fire_or_not(string condition, bool holds)
    {
        using var scene = new TriggerScene(
            Thing("it", $$"""
                "clauses": [{{Clause("Click", "a", $$""", "conditions": [{ {{condition}} }]""")}}]
                """),
            Thing("box", "\"stateValue\": 4", ", \"rect\": [50, 0, 200, 200], \"rot\": -90, \"scale\": 2"),
            Thing("far", "", ", \"rect\": [0, 700, 200, 200]"),
            Thing("away", "", ", \"rect\": [0, 3000, 200, 200]"));
        scene.Panel.Known.Add("known");
        // The handset is reached through a static property, so it is set before the click. With a
        // gyroscope present, the row that leaves out supportGyro must fail.
        Handset.Current.HasGyroscope = true;

        scene["it"].CheckAction_Click();

        Assert.Equal(holds ? "a" : "", scene.Marks());
    }
}
