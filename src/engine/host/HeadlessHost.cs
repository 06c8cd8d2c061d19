using System.Numerics;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Sound;
using SkiaSharp;

namespace BrassKey.Engine.Host;

/// <summary>
/// A game without window and sound device, on the same frame loop, with clock, dice and fingers in the caller's hand. The
/// same calls always give the same game.
/// </summary>
public sealed class HeadlessHost : IDisposable
{
    private static readonly DateTime FirstDay = new(2030, 3, 4, 18, 0, 0, DateTimeKind.Local);

    private readonly GameSession session;

    public HeadlessHost(GameSetup setup, int seed = 1, DateTime? start = null)
    {
        Clock = new ManualClock(start ?? FirstDay);
        session = new GameSession(setup, new SilentSoundDevice(), clock: Clock, dice: new Dice(seed), punctual: true);
    }

    public ManualClock Clock { get; }

    public Stage Stage => session.Stage;

    public GameSession Session => session;

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Clock.Advance(TimeSpan.FromSeconds(1) / 60);
            session.Step();
        }
    }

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
        session.Fingers.ReportDown(finger, place);
        Step();
    }

    public void Move(Vector2 place, int finger = 0)
    {
        session.Fingers.ReportMove(finger, place);
        Step();
    }

    public void Lift(Vector2 place, int finger = 0)
    {
        session.Fingers.ReportUp(finger, place);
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
        session.Fingers.ReportBack();
        Step();
    }

    public void Minimise() => session.Minimise();

    public void Restore()
    {
        session.Restore();
        Step();
    }

    /// <summary>The canvas as it looks now.</summary>
    public SKBitmap Picture(float pixelsPerUnit = 1)
    {
        var bitmap = new SKBitmap((int)(Stage.Width * pixelsPerUnit), (int)(Stage.Height * pixelsPerUnit));
        using var canvas = new SKCanvas(bitmap);
        session.Draw(canvas, pixelsPerUnit, SKPoint.Empty);
        return bitmap;
    }

    public void Save(string file, float pixelsPerUnit = 1)
    {
        using var picture = Picture(pixelsPerUnit);
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    public void Dispose() => session.Dispose();
}
