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
        // It may have been left in the middle of a turn.
        wheel.ChangeRaycast(true);
        if (Face(wheel) is { } face) Show(face, wheel.stateValue);
    }

    public static void Show(RawImage face, int sign) => Put(face, sign / (float)Signs);

    /// <summary>The frame round its picture takes taps even then.</summary>
    public static bool IsTurning(VoTrigger wheel) => wheel.thisGraphic is { Touch: false };

    /// <summary>Goes on to the next sign, or back to the last. The state is there at once, the picture follows, and takes no taps meanwhile.</summary>
    public static void Turn(VoTrigger wheel, bool back = false)
    {
        var step = back ? -1 : 1;
        wheel.stateValue = (wheel.stateValue + step + Signs) % Signs;
        if (Face(wheel) is not { } face) return;
        wheel.ChangeRaycast(false);
        var from = face.UvOffset.Y;
        Tween.Value(wheel.Object, from, from + (step / (float)Signs), TurnTime, place => Put(face, place)).OnComplete(() => Show(wheel));
    }

    private static RawImage? Face(VoTrigger wheel) => wheel.Object.Get<RawImage>();

    private static void Put(RawImage face, float place) => face.UvOffset = new Vector2(0, place);
}
