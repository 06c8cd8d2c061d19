/*
 * Plays the brake of level 049 in the real game, with two fingers on two pedals. ShowPedals opens
 * the way to them and has to run again after the game was left, while Move turns a string of
 * letters into presses and lifts at the pedals' places. The result is read from the item called
 * braked.
 */
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Tests.Case.Engine.Control;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level049Tests : IDisposable
{
    private readonly CaseGame game = new("049");

    public Level049Tests() => ShowPedals();

    public void Dispose() => game.Dispose();

    /// <summary>L and R are the pedals; a small letter lets go.</summary>
    [Theory]
    [InlineData("LRlr", true)]
    [InlineData("LRrl", true)]
    [InlineData("LRr", false)]
    [InlineData("LlRr", false)]
    [InlineData("LlRLlr", true)]
    public void The_brake_opens_for_two_fingers_at_the_same_time(string fingers, bool opens)
    {
        Move(fingers);
        Assert.Equal(opens, Thing("braked").Active);
    }

    [Fact]
    public void Whoever_closed_the_game_with_a_finger_on_a_pedal_may_begin_anew()
    {
        // The left finger is never lifted before leaving, so a pedal remembered as held would
        // spoil the next try.
        Move("LRr");
        game.LeaveAndReturn();
        ShowPedals();
        Move("RLrl");
        Assert.True(Thing("braked").Active);
    }

    private void ShowPedals()
    {
        foreach (var wall in new[] { "yardShut", "innerShut" }) Thing(wall).Active = false;
        game.Host.Tap(Thing("brakePlace").Rect.WorldPosition);
        game.Host.Advance(6);
    }

    private void Move(string fingers)
    {
        foreach (var finger in fingers)
        {
            var isLeft = char.ToUpperInvariant(finger) == 'L';
            var place = Thing(isLeft ? "pedalLeft" : "pedalRight").Rect.WorldPosition;
            // Each pedal has its own finger number, so that one can be lifted while the other
            // stays down.
            if (char.IsUpper(finger)) game.Host.Press(place, isLeft ? 0 : 1);
            else game.Host.Lift(place, isLeft ? 0 : 1);
            game.Host.Advance(0.1);
        }
    }

    private SceneObject Thing(string name) => game.Screen.Ctrl.Object.AllBelow<VoTrigger>(includeInactive: true).Find(trigger => trigger.Object.Name == name)!.Object;
}
