using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Somebody has to ring: the last door has five wheels, and what lies behind it has a tune of its own.</summary>
public sealed class Level_039 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const int Wheels = 5;

    /// <summary>Umbrella, spoon, mask, horse, moon: what the key reads from its ring to its tip. The wheels have another order.</summary>
    private readonly int[] mimaCorrect = [2, 4, 0, 3, 1];

    private VoTrigger[] mimaList = [];
    private VoTrigger? mimaCompleteCb;

    /// <summary>The same wheels, as they are seen on the door from the room.</summary>
    [Group, Count(Wheels)] private RawImage[] doorSigns = [];

    /// <summary>The detective at the table, in what she wears on this day.</summary>
    [Group] private Skeleton feastZita = null!;

    /// <param name="solved">Shown when the wheels stand right.</param>
    /// <param name="wheels">In the order of the code.</param>
    [Call("t2Init")]
    private void TakeWheels([Caller] VoTrigger solved, [Count(Wheels)] VoTrigger[] wheels)
    {
        (mimaCompleteCb, mimaList) = (solved, wheels);
        Array.ForEach(wheels, SymbolWheel.Show);
        ShowOnDoor();
    }

    [Call("t2Mima")]
    private void TurnOn(VoTrigger wheel) => TurnWheel(wheel, Pull.Down < 0);

    [Call("t2Back")]
    private void TurnBack(VoTrigger wheel) => TurnWheel(wheel, Pull.Down <= 0);

    private void TurnWheel(VoTrigger wheel, bool back)
    {
        SymbolWheel.Turn(wheel, back);
        ShowOnDoor();
        if (mimaList.Select(each => each.stateValue).SequenceEqual(mimaCorrect)) mimaCompleteCb?.ShowItem();
    }

    private void ShowOnDoor()
    {
        foreach (var (wheel, sign) in mimaList.Zip(doorSigns)) SymbolWheel.Show(sign, wheel.stateValue);
    }

    /// <summary>From the moment the bell rings, and again for whoever comes back after it.</summary>
    [Call("finale")]
    private void PlayFinale()
    {
        AudioManager.PlayBGM(AudioCommon.Finale);
        feastZita.Data = Detective.Outfit;
    }
}
