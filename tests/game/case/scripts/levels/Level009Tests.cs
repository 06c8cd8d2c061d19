/*
 * Plays two piano clips through Level_009 on a simulated clock and checks which sounds the panel
 * is asked for, and when. Init hands over the recording panel, and a call without a trigger hands
 * over the piano before any clip is played. Time moves only through the host's Advance, so each
 * wait is counted from the end of the one before it.
 */
using BrassKey.Engine.Sound;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public class Level009Tests
{
    [Fact]
    public void Four_keys_sound_each_in_its_time_and_then_all_of_them_once()
    {
        using var scene = new TriggerScene(
            """{"name": "piano", "component": {"type": "ClipPlayer", "Clips": [{"Name": "piano_anjian_anim", "Seconds": 3}, {"Name": "piano_alldown_anim", "Seconds": 3}]}}""",
            """{"name": "played", "active": false, "trigger": {"id": 1}}""",
            """{"name": "ended", "active": false, "trigger": {"id": 2}}""");
        var script = new Level_009();
        script.Init((IVoTriggerAdapter)(object)scene.Panel);
        script.InvokeAction(null, [new AnyReference(scene.Root.Find("piano"))]);

        script.InvokeAction(scene["played"], [new[] { "piano_anjian_anim" }, Sounds("g", "d", "a", "f")]);
        Assert.Equal("", HeardWithin(0.3));
        Assert.Equal("g", HeardWithin(0.1));
        Assert.Equal("d a f", HeardWithin(2));
        // Only 0.3 + 0.1 + 2 = 2.4 of the clip's 3 seconds have passed here, so its trigger must
        // still wait; the next 0.7 carries the clock past the end.
        Assert.False(scene["played"].Object.Active);
        scene.Host.Advance(0.7);
        Assert.True(scene["played"].Object.Active);

        script.InvokeAction(scene["ended"], [new[] { "piano_alldown_anim" }, Sounds("all")]);
        Assert.Equal("all", HeardWithin(3.1));
        Assert.True(scene["ended"].Object.Active);

        string HeardWithin(double seconds)
        {
            scene.Host.Advance(seconds);
            // PlaySound has nine letters, so skipping ten characters also drops the one after the
            // name, and cutting at the first comma leaves the clip's name alone.
            var heard = string.Join(' ', scene.Panel.Calls.Where(call => call.StartsWith("PlaySound", StringComparison.Ordinal)).Select(call => call[10..].Split(',')[0]));
            scene.Panel.Calls.Clear();
            return heard;
        }
    }

    private static AnyReference[] Sounds(params string[] names) => [.. names.Select(name => new AnyReference(new SoundClip(name, new short[2], 32000, 1)))];
}
