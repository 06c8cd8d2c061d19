/*
 * Runs a GameSession frame by frame at the caller's word. The inherited gestures report a finger
 * to the session's Fingers and then call Step, whose frame takes the report up. No frame draws by
 * itself; a picture is made only when Picture or Save is called.
 */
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
public sealed class HeadlessHost : DrivenHost
{
    /// <summary>
    /// Fixed, so that runs given no start of their own read the same time.
    /// </summary>
    private static readonly DateTime FirstDay = new(2030, 3, 4, 18, 0, 0, DateTimeKind.Local);

    private readonly GameSession session;

    public HeadlessHost(GameSetup setup, int seed = 1, DateTime? start = null)
    {
        SystemMemory.ReturnLargeBlocks();
        Clock = new ManualClock(start ?? FirstDay);
        session = new GameSession(setup, new SilentSoundDevice(), clock: Clock, dice: new Dice(seed), punctual: true);
    }

    public ManualClock Clock { get; }

    public override Stage Stage => session.Stage;

    public GameSession Session => session;

    public override void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            // The clock moves first, so the frame already sees its new time. A step is rounded to
            // 166,667 ticks, so 60 frames make 2 microseconds more than a second.
            Clock.Advance(TimeSpan.FromSeconds(1) / 60);
            session.Step();
        }
    }

    public void Minimise() => session.Minimise();

    public void Restore()
    {
        session.Restore();
        // This frame runs even if the game was not minimised, so the clock moves on regardless.
        Step();
    }

    /// <summary>The canvas as it looks now.</summary>
    public SKBitmap Picture(float pixelsPerUnit = 1)
    {
        // Fractions of a pixel are cut off. The caller owns the bitmap and has to dispose it.
        var bitmap = new SKBitmap((int)(Stage.Width * pixelsPerUnit), (int)(Stage.Height * pixelsPerUnit));
        using var canvas = new SKCanvas(bitmap);
        session.Draw(canvas, pixelsPerUnit, SKPoint.Empty);
        return bitmap;
    }

    public override void Save(string file) => Save(file, 1);

    public void Save(string file, float pixelsPerUnit)
    {
        using var picture = Picture(pixelsPerUnit);
        Write(picture, file);
    }

    public override void Dispose() => session.Dispose();

    protected override void ReportDown(int finger, Vector2 place) => session.Fingers.ReportDown(finger, place);

    protected override void ReportMove(int finger, Vector2 place) => session.Fingers.ReportMove(finger, place);

    protected override void ReportUp(int finger, Vector2 place) => session.Fingers.ReportUp(finger, place);

    protected override void ReportBack() => session.Fingers.ReportBack();
}
