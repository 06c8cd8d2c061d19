using System.Numerics;
using BrassKey.Engine.Input;

namespace BrassKey.Engine.Host;

/// <summary>
/// Numbers the fingers on a window, the first one down being 0, whether it is the mouse or a real one. The right mouse
/// button sets down a second finger that stays until its next click, where some riddle may need two: a mouse is only one.
/// </summary>
public sealed class WindowFingers(Fingers fingers)
{
    public static readonly Source Mouse = new(0, 0);

    private static readonly Source Pin = new(0, 1);

    private readonly Dictionary<Source, (int Id, Vector2 Position)> down = [];

    public void Press(Source source, Vector2 position) => Press(source, position, lowestId: 0);

    public void Move(Source source, Vector2 position)
    {
        if (!down.TryGetValue(source, out var finger)) return;
        down[source] = finger with { Position = position };
        fingers.ReportMove(finger.Id, position);
    }

    public void Lift(Source source, Vector2 position)
    {
        if (down.Remove(source, out var finger)) fingers.ReportUp(finger.Id, position);
    }

    public void TogglePin(Vector2 position)
    {
        // What opened over it may have taken it away.
        if (down.TryGetValue(Pin, out var pin) && fingers.Touches.Any(touch => touch.Id == pin.Id)) Lift(Pin, pin.Position);
        else if (fingers.TakesTwo) Press(Pin, position, lowestId: 1);
    }

    /// <summary>The desktop has taken the finger away.</summary>
    public void Lose(Source source)
    {
        if (down.Remove(source, out var finger)) fingers.ReportLost(finger.Id, finger.Position);
    }

    /// <summary>Nobody touches a window that is out of sight.</summary>
    public void LoseAll()
    {
        foreach (var source in down.Keys.ToArray()) Lose(source);
    }

    private void Press(Source source, Vector2 position, int lowestId)
    {
        // Its release may have been lost with the window's focus.
        Lose(source);
        var id = lowestId;
        while (down.Values.Any(finger => finger.Id == id)) id++;
        down[source] = (id, position);
        fingers.ReportDown(id, position);
    }

    /// <summary>A finger as the machine tells it apart.</summary>
    /// <param name="Device">The touch screen's number; 0 for the mouse.</param>
    public readonly record struct Source(ulong Device, ulong Finger);
}
