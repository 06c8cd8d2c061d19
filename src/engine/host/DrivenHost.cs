using System.Numerics;
using BrassKey.Engine.Scene;
using SkiaSharp;

namespace BrassKey.Engine.Host;

/// <summary>A game that moves on only when its caller says so, and whose fingers are the caller's.</summary>
public abstract class DrivenHost : IDisposable
{
    public abstract Stage Stage { get; }

    public abstract void Step(int frames = 1);

    public void Advance(double seconds) => Step((int)Math.Round(seconds * 60));

    /// <summary>Presses and lifts a finger as a person does, a few frames apart.</summary>
    public void Tap(Vector2 place, int finger = 0)
    {
        Press(place, finger);
        Step(3);
        Lift(place, finger);
        Step();
    }

    public void Press(Vector2 place, int finger = 0)
    {
        ReportDown(finger, place);
        Step();
    }

    public void Move(Vector2 place, int finger = 0)
    {
        ReportMove(finger, place);
        Step();
    }

    public void Lift(Vector2 place, int finger = 0)
    {
        ReportUp(finger, place);
        Step();
    }

    public void Drag(Vector2 from, Vector2 to, double seconds = 0.4, int finger = 0)
    {
        Press(from, finger);
        var steps = Math.Max(1, (int)Math.Round(seconds * 60));
        for (var i = 1; i <= steps; i++) Move(Vector2.Lerp(from, to, i / (float)steps), finger);
        Lift(to, finger);
    }

    public void Back()
    {
        ReportBack();
        Step();
    }

    /// <summary>Writes the game's picture, as it looks now, into a PNG file.</summary>
    public abstract void Save(string file);

    public abstract void Dispose();

    protected static void Write(SKBitmap picture, string file)
    {
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    protected abstract void ReportDown(int finger, Vector2 place);

    protected abstract void ReportMove(int finger, Vector2 place);

    protected abstract void ReportUp(int finger, Vector2 place);

    protected abstract void ReportBack();
}
