/*
 * Scrolls a paper in a view and checks at which positions Level_038 lets its two lines take taps.
 * Each position is followed by one simulated frame before the Touch flags are read. The view's own
 * stateValue decides whether the paper counts as read.
 */
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public class Level038Tests
{
    /// <summary>
    /// The two positions lie 0.01 to either side of where taps begin: 0.2 for t5Init and 0.8 for
    /// t7Init.
    /// </summary>
    [Theory]
    [InlineData("t5Init", 0.19f, 0.21f)]
    [InlineData("t7Init", 0.79f, 0.81f)]
    public void Lines_take_taps_where_they_are_near_until_the_paper_is_read(string call, float before, float near)
    {
        using var scene = new TriggerScene(
            """
            {"name": "view", "rect": [0, 0, 100, 100], "fill": "#FFFFFF00", "scroll": "paper", "trigger": {"id": 1}, "children": [
              {"name": "paper", "rect": [0, 450, 100, 1000], "children": [
                {"name": "upper", "rect": [0, 400, 100, 50], "fill": "#FFFFFF", "trigger": {"id": 2}},
                {"name": "lower", "rect": [0, 300, 100, 50], "fill": "#FFFFFF", "trigger": {"id": 3}}
              ]}
            ]}
            """);
        var (view, upper, lower) = (scene["view"], scene["view/paper/upper"], scene["view/paper/lower"]);
        var scroll = view.Object.Need<ScrollView>();
        var script = new Level_038();
        // Init runs twice, as when the view is opened again, and the results must be the same as
        // after one.
        for (var i = 0; i < 2; i++)
            script.InvokeAction(view, [new[] { call }, new[] { new AnyReference(view.Object), new AnyReference(upper.Object), new AnyReference(lower.Object) }]);

        (bool Upper, bool Lower) Taps(float position)
        {
            scroll.VerticalPosition = position;
            scene.Host.Step();
            return (upper.thisGraphic!.Touch, lower.thisGraphic!.Touch);
        }

        Assert.Equal((false, false), Taps(before));
        Assert.Equal((true, true), Taps(near));
        // Scrolling back has to switch the taps off again.
        Assert.Equal((false, false), Taps(before));
        view.stateValue = 1;
        // The same position took taps a moment ago, so only the state of 1 can have stopped them.
        Assert.Equal((false, false), Taps(near));
        view.stateValue = 0;
        Assert.Equal((false, false), Taps(1));
    }
}
