namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>Which way a finger has turned what it was set down on; all is 0 after a mere tap.</summary>
/// <param name="Round">A dial or a ring, seen from the front: 1 clockwise, -1 against the clock.</param>
/// <param name="Down">A wheel of which only the rim is seen: 1 down, -1 up.</param>
public readonly record struct WheelPull(int Round, int Down)
{
    /// <summary>A finger that taps may slip so far.</summary>
    private const float Slip = 30;

    public static WheelPull Of(PointerEvent finger)
    {
        if (finger.Pressed?.Rect is not { } rect || Vector2.Distance(finger.PressPosition, finger.Position) < Slip) return default;
        var middle = rect.ToWorld((rect.LocalMin + rect.LocalMax) / 2);
        var (from, to) = (finger.PressPosition - middle, finger.Position - middle);
        return new WheelPull(MathF.Sign((from.Y * to.X) - (from.X * to.Y)), MathF.Sign(from.Y - to.Y));
    }
}
