/*
 * Serves suppers through Level_030 and checks the plate, the dish on it and the answer, which
 * comes with the fourth serving. The wanted object's stateValue names the dish, here 2 for the
 * cake, and the answer is the trigger passed with each call.
 */
using System.Numerics;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public class Level030Tests
{
    [Fact]
    public void Serves_what_was_asked_for_and_answers_the_fourth_supper_once()
    {
        using var scene = new TriggerScene(
            """
            {"name": "plate", "rect": [-50, -200, 100, 100], "scale": 0, "trigger": {"id": 1}, "children": [{"name": "Food", "children": [
              {"name": "fish", "active": false, "trigger": {"id": 2, "stateValue": 1}},
              {"name": "cake", "active": false, "trigger": {"id": 3, "stateValue": 2}}
            ]}]}
            """,
            """{"name": "wanted", "trigger": {"id": 4, "stateValue": 2}}""",
            """{"name": "answer", "active": false, "trigger": {"id": 5}}""");
        var script = new Level_030();
        var (plate, answer) = (scene["plate"], scene["answer"]);
        var (fish, cake) = (scene["plate/Food/fish"].Object, scene["plate/Food/cake"].Object);
        void Serve() => script.InvokeAction(answer, [new AnyReference(plate.Object), new AnyReference(scene["wanted"].Object)]);

        Serve();
        scene.Host.Advance(0.3);
        // The plate starts at height -200 with scale 0, and 0.3 seconds are enough for it to rise
        // to 172 at full size.
        Assert.Equal((new Vector2(-50, 172), Vector2.One), (plate.Rect.AnchoredPosition, plate.Rect.Scale));
        // The cake was second below Food, so index 0 means that it was moved to the front of its
        // siblings.
        Assert.Equal((false, true, 0), (fish.Active, cake.Active, cake.SiblingIndex));

        // These are the second and third servings, still without an answer.
        Serve();
        Serve();
        Assert.False(answer.Object.Active);
        Serve();
        Assert.True(answer.Object.Active);
        // Hiding the answer lets the fifth serving show that it is not given again.
        answer.HideItem();
        Serve();
        Assert.False(answer.Object.Active);
    }
}
