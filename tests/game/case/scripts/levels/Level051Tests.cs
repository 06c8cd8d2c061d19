/*
 * Starts level 051 in the real game and lists the flying figures with the animation they play and
 * the parent they hang from. The list is compared whole before and after the hint 051_wind is
 * skipped, so a figure added a second time would make it longer and fail the test.
 */
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Tests.Case.Engine.Control;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public class Level051Tests
{
    [Fact]
    public void She_flies_once_far_and_once_near_however_often_she_is_taken_along()
    {
        using var game = new CaseGame("051");
        Assert.Equal(["beimian_idle zitaFar", "beimian_idle zitaNear"], Flying());
        game.Screen.Ctrl.TriggerCtrl!.OnHintSkip("051_wind");
        Assert.Equal(["beimian_idle zitaFar", "beimian_idle zitaNear"], Flying());

        IEnumerable<string> Flying() => game.Screen.Ctrl.Object.AllBelow<TargetCtrl>().Select(figure => $"{figure.Playing} {figure.Object.Parent!.Name}").Order();
    }
}
