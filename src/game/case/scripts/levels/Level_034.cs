using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Thirty birthdays: a box with five wheels, which wants the presents in the order in which two girls grew up.</summary>
public sealed class Level_034 : CaseScript, IActionEvent<AnyReference[]>, IActionEvent
{
    private const int Wheels = 5;

    /// <summary>Umbrella, horse, moon, spoon, mask: from two candles to six.</summary>
    private readonly int[] correct = [0, 3, 4, 1, 2];

    private VoTrigger[] wheels = [];
    private SceneObject? open;

    /// <summary>The same wheels, as they are seen on the box from the room.</summary>
    [Group, Count(Wheels)] private RawImage[] boxSigns = [];

    private bool IsOpen => open is { Active: true };

    /// <param name="five">"Mima_1" to "Mima_5", in the order of the code.</param>
    /// <param name="openedBox">Shown when they stand right.</param>
    [Call]
    private void TakeWheels([Count(Wheels)] VoTrigger[] five, SceneObject openedBox)
    {
        (wheels, open) = (five, openedBox);
        Array.ForEach(five, SymbolWheel.Show);
        ShowOnBox();
    }

    [Call]
    private void TurnWheel([Caller] VoTrigger wheel)
    {
        if (IsOpen) return;
        SymbolWheel.Turn(wheel, back: Pull.Down < 0);
        ShowOnBox();
        if (open is not null && wheels.Select(each => each.stateValue).SequenceEqual(correct)) open.Active = true;
    }

    private void ShowOnBox()
    {
        foreach (var (wheel, sign) in wheels.Zip(boxSigns)) SymbolWheel.Show(sign, wheel.stateValue);
    }
}
