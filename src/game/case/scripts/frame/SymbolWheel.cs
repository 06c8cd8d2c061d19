using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>
/// A lock's wheel: a picture with six signs one over the other, of which the trigger's state tells the one that shows. A
/// saved game knows the state alone, so a script shows its wheels anew when its scene begins.
/// </summary>
public static class SymbolWheel
{
    private const int Signs = 6;
    private const float TurnTime = 0.15f;

    public static void Show(VoTrigger wheel)
    {
        // An older game may have been closed while it was deaf.
        wheel.ChangeRaycast(true);
        if (Face(wheel) is { } face) Show(face, wheel.stateValue);
    }

    public static void Show(RawImage face, int sign) => Put(face, sign / (float)Signs);

    /// <summary>Goes on to the next sign, or back to the last. The state is there at once, and the picture follows; whoever taps on is quicker than it.</summary>
    public static void Turn(VoTrigger wheel, bool back = false)
    {
        var (from, step) = (wheel.stateValue, back ? -1 : 1);
        wheel.stateValue = (from + step + Signs) % Signs;
        if (Face(wheel) is not { } face) return;
        wheel.Object.KillTweens();
        Tween.Value(wheel.Object, from, from + step, TurnTime, place => Put(face, place / Signs)).OnComplete(() => Show(wheel));
    }

    private static RawImage? Face(VoTrigger wheel) => wheel.Object.Get<RawImage>();

    private static void Put(RawImage face, float place) => face.UvOffset = new Vector2(0, place);
}
