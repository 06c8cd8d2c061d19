/*
 * Checks that a wheel of six signs keeps its state and its picture together: the state counts from
 * 0 to 5, and the picture is shifted by a sixth for each sign.
 */
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Scripts.Frame;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Frame;

public class SymbolWheelTests
{
    [Fact]
    public void Turns_by_a_sign_for_each_tap_however_hasty()
    {
        using var scene = new TriggerScene("""{"name": "wheel", "rect": [0, 0, 100, 600], "raw": "chapter_badges#logo_00", "touch": true, "trigger": {"id": 1, "stateValue": 4}}""");
        var wheel = scene["wheel"];
        var face = wheel.Object.Need<RawImage>();
        SymbolWheel.Show(wheel);
        Assert.Equal(4 / 6f, face.UvOffset.Y, 3);

        // The second turn comes while the first is still moving, yet both count: 4 goes to 5 and
        // then round to 0.
        SymbolWheel.Turn(wheel);
        scene.Host.Advance(0.05);
        SymbolWheel.Turn(wheel);
        Assert.Equal((0, true), (wheel.stateValue, face.Touch));
        scene.Host.Advance(0.3);
        Assert.Equal(0f, face.UvOffset.Y);

        // Turning back from 0 wraps round to 5, so the offset is 5/6.
        SymbolWheel.Turn(wheel, back: true);
        scene.Host.Advance(0.3);
        Assert.Equal(5 / 6f, face.UvOffset.Y, 3);
    }
}
