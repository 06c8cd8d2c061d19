/*
 * Steps and draws the crowded room in a hidden window and compares whole frames with a replay of
 * their recorded drawing calls. Run warms the scene up, records one frame, times both kinds in
 * turns, then counts allocated bytes and finally times a look at an unchanged scene. All parts
 * share one window and one headless game, so each starts from the state that the part before left.
 */
using System.Diagnostics;
using BrassKey.Engine.Host;
using SkiaSharp;

namespace BrassKey.Workbench.Bench;

/// <summary>Measures whole frames of a crowded room in a small window.</summary>
public static class FrameBench
{
    private const int Width = 540;
    private const int Height = 960;
    private const int Rounds = 20;
    private const int Frames = 10;

    public static IEnumerable<(string Name, double Value, double Goal)> Run()
    {
        using var window = HiddenWindow.Open("frames", Width, Height);
        if (window is null) yield break;
        using var data = new TemporaryFolder();
        using var host = new HeadlessHost(new GameSetup { Start = CrowdedRoom.Build, DataFolder = data.Path });
        // The scene is laid out 1080 wide, so a width of 540 gives a scale of 0.5.
        const float scale = Width / 1080f;
        Action<SKCanvas> draw = canvas => host.Session.Draw(canvas, scale, SKPoint.Empty);
        var play = () => window.Draw(draw);
        var frame = () => host.Session.Step(play);
        // Warms up first, so that loading and first compilation stay out of the figures.
        for (var i = 0; i < 120; i++) frame();

        using var calls = Record(window, host, scale);
        Action<SKCanvas> replay = canvas => canvas.DrawPicture(calls);
        var repeat = () => window.Draw(replay);
        var (best, bare) = (double.MaxValue, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            // In turns, so that a busy machine slows both.
            best = double.Min(best, Milliseconds(frame));
            bare = double.Min(bare, Milliseconds(repeat));
        }

        yield return ("a frame of 600 pictures, 12 walkers and 40 texts, ms", best, 16);
        // A ratio of 1.5 means that the engine's own work adds half of what the bare drawing calls
        // cost.
        yield return ("that frame, times its drawing calls alone", best / bare, 1.5);

        var garbage = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 60; i++) frame();
        // An average over 60 frames, for this thread only: a single allocation of 600 bytes would
        // show as 10.
        yield return ("that frame, bytes of garbage", (GC.GetAllocatedBytesForCurrentThread() - garbage) / 60.0, 0);

        var idle = double.MaxValue;
        // Look needs the graphics context, so it is timed inside a window drawing. No game step
        // runs between these calls, which is why nothing has moved.
        Action<SKCanvas> look = canvas =>
            idle = double.Min(idle, Milliseconds(() => host.Session.Look(new SKSizeI(Width, Height), scale, SKPoint.Empty, canvas.Context)));
        for (var round = 0; round < Rounds; round++) window.Draw(look);
        yield return ("that frame when nothing has moved, ms", idle, 1);
    }

    /// <summary>What the engine asks of the card in one frame.</summary>
    private static SKPicture Record(HiddenWindow window, HeadlessHost host, float scale)
    {
        using var recorder = new SKPictureRecorder();
        var written = recorder.BeginRecording(new SKRect(0, 0, Width, Height));
        // The scene is drawn into the recorder; the window's canvas only lends its context.
        window.Draw(canvas => host.Session.Draw(written, scale, SKPoint.Empty, canvas.Context));
        return recorder.EndRecording();
    }

    private static double Milliseconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++) work();
        // The mean of ten runs, so one call gives milliseconds for a single frame.
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
    }
}
