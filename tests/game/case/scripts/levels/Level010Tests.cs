/*
 * Drives the light's mask by calling OnUpdate by hand, so each pass stands for one frame. It
 * checks that a show command given in the middle of hiding starts from full cover and not from the
 * inset reached so far.
 */
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public class Level010Tests
{
    [Fact]
    public void Light_that_is_called_back_while_it_goes_grows_from_the_floor_again()
    {
        using var scene = new TriggerScene("""{"name": "light", "rect": [0, 0, 100, 600], "mask": true, "trigger": {"id": 1}}""");
        IActionEvent<string[]> script = new Level_010();
        var light = scene["light"];
        var mask = light.Object.Get<RectMask>()!;
        void Pass(int frames)
        {
            for (; frames > 0; frames--) ((Level_010)script).OnUpdate();
        }

        script.InvokeAction(light, ["lightMaskHide"]);
        Pass(20);
        Assert.Equal(200, mask.Inset.Top, 0.1);

        script.InvokeAction(light, ["lightMaskShow"]);
        // The jump from 200 to 600, the light's whole height, must happen in the command itself,
        // before another pass.
        Assert.Equal(600, mask.Inset.Top, 0.1);
        Pass(30);
        Assert.Equal(300, mask.Inset.Top, 0.1);
        // At 10 a pass, 30 passes would be enough; the ten extra show that the inset stops at 0.
        Pass(40);
        Assert.Equal(0, mask.Inset.Top, 0.1);
    }
}
