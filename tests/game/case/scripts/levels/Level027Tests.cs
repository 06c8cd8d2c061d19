/*
 * Checks the order in which Level_027 fades its figures: the lady first, then the room and the
 * mist together, while the window stays. Four graphics are built directly on the stage, and the
 * same call without arguments is made once before and once after they are handed over.
 */
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public class Level027Tests
{
    [Fact]
    public void First_the_lady_goes_then_the_room_and_its_mist()
    {
        using var scene = new TriggerScene();
        T Make<T>(string name)
            where T : Graphic, new() => new SceneObject(name, scene.Host.Stage.Root).Add<T>();
        var lady = Make<Skeleton>("lady");
        var (window, room, mist) = (Make<Image>("window"), Make<Image>("room"), Make<Image>("mist"));
        lady.Flip = true;
        var script = new Level_027();
        float[] Shown() => [lady.Color.A, room.Color.A, mist.Color.A, window.Color.A];

        // Comes before the figures are known, and must not start a fade later, when they are;
        // three seconds on, all are still opaque.
        script.InvokeAction(null);
        script.InvokeAction(null, [new[] { lady.Object, window.Object, room.Object, mist.Object }.Select(item => new AnyReference(item)).ToArray()]);
        scene.Host.Advance(3);
        Assert.Equal([1, 1, 1, 1], Shown());

        script.InvokeAction(null);
        scene.Host.Advance(1.9);
        Assert.False(lady.Flip);
        // At 1.9 seconds the lady is almost gone and the others are untouched; at 3.1 all three
        // have reached 0.
        Assert.InRange(lady.Color.A, 0, 0.2f);
        Assert.Equal((1, 1), (room.Color.A, mist.Color.A));
        scene.Host.Advance(1.2);
        Assert.Equal([0, 0, 0, 1], Shown());
    }
}
