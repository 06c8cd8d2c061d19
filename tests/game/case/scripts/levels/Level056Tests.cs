/*
 * Follows the ghost of level 056 in the real game, once on its rounds and once on the hunt.
 * MeetGhost goes to the stairs and steps until the ghost appears, so the times in both tests count
 * from that moment. Whether it hunts depends on the stateValue of asleep, which the first test
 * therefore sets before the meeting.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Tests.Case.Engine.Control;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level056Tests : IDisposable
{
    private const int Stairs = 2;

    private readonly CaseGame game = new("056");

    private SceneObject Ghost => Find("ghost").Object;

    public void Dispose() => game.Dispose();

    [Fact]
    public void On_its_rounds_it_visits_three_places_in_turn_and_rests_after_each()
    {
        Find("asleep").stateValue = 1;
        MeetGhost();
        // The first place comes again at the end to show that the round starts over. One pass
        // takes 2.9 + 3.4 + 5.75 = 12.05 seconds, and any drift from the ghost's own rhythm adds
        // up over the four passes.
        foreach (var place in new Vector2[] { new(305, 50), new(305, -310), new(-400, -130), new(305, 50) })
        {
            game.Host.Advance(2.9);
            // The ghost needs to be only within 30 of the place, since the time is not measured to
            // the frame.
            Assert.InRange(Vector2.Distance(place, Ghost.Rect.AnchoredPosition), 0, 30);
            game.Host.Advance(3.4);
            Assert.Equal((false, 1), (Ghost.Active, Find("resting").stateValue));
            game.Host.Advance(5.75);
            Assert.Equal((true, 0), (Ghost.Active, Find("resting").stateValue));
        }
    }

    [Fact]
    public void Whoever_is_awake_is_hunted_and_wakes_in_the_linen_room()
    {
        MeetGhost();
        var way = Away();
        game.Host.Advance(0.5);
        // It comes about 60 closer in half a second, so roughly 120 a second.
        Assert.InRange(way - Away(), 55, 65);
        game.Host.Advance(6);
        Assert.True(Find("zita_tucked").Object.ActiveInTree);
        game.Host.Advance(3);
        Assert.False(Find("zita_tucked").Object.ActiveInTree);

        // The distance is measured to the middle of her figure, half its height above her feet.
        float Away() => Vector2.Distance(Ghost.Rect.AnchoredPosition, game.Feet + new Vector2(0, game.Screen.Detective.Rect.Height / 2));
    }

    private void MeetGhost()
    {
        Find("asleep").window!.SwitchLevels(Stairs);
        // At most 300 frames are waited, so a ghost that stays away fails the assertion below
        // instead of hanging the test.
        for (var steps = 0; steps < 300 && !Ghost.Active; steps++) game.Host.Step();
        Assert.True(Ghost.Active);
    }

    private VoTrigger Find(string name) => game.Screen.Ctrl.Object.AllBelow<VoTrigger>(includeInactive: true).Single(trigger => trigger.Object.Name == name);
}
