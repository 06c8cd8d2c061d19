/*
 * Measures how the furnished hotel opens, scrolls and draws, after the evening in the real window.
 * Measure opens a hidden window of one size and calls Play for each round; Play starts a new game,
 * furnishes and opens the hotel, then scrolls it four times. The rounds share the arrays of the
 * bench, where each scroll position keeps its best time over all rounds. Only then does Measure
 * yield the figures, so a disturbance in a single round hardly shows, while a position that is
 * slow every time does.
 */
using System.Diagnostics;
using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Sound;
using BrassKey.Game.Hotel.View.Screen;
using BrassKey.Workbench.Rooms;
using SkiaSharp;

namespace BrassKey.Workbench.Bench;

/// <summary>Opens the full hotel and scrolls from the street to the roof, in a small window and in a large one.</summary>
public sealed class HouseBench
{
    private const int SmallWidth = 540;
    private const int Frames = 150;
    private const int Rounds = 3;
    private const int Warming = 600;
    private const double Megabyte = 1024 * 1024;

    private readonly int width;
    private readonly int height;
    private readonly HiddenWindow window;
    private readonly double[] first = Slowest();
    private readonly double[] later = Slowest();
    private readonly double[] calls = Slowest();
    private double opening = double.MaxValue;
    /// <summary>
    /// Unlike the times, this and the sheets are overwritten by each round, so the last one counts.
    /// </summary>
    private double garbage;
    private double sheets;

    private HouseBench(HiddenWindow window, int width, int height) => (this.window, this.width, this.height) = (window, width, height);

    /// <summary>
    /// The evening comes first because it reports the peak memory of the process, which the hotel
    /// measurements would otherwise raise.
    /// </summary>
    public static IEnumerable<(string Name, double Value, double Goal)> Run() =>
        Evening.Run().Concat(Measure(SmallWidth, 960)).Concat(Measure(1080, 1920));

    private static IEnumerable<(string Name, double Value, double Goal)> Measure(int width, int height)
    {
        using var window = HiddenWindow.Open("the full hotel", width, height);
        if (window is null) yield break;
        var bench = new HouseBench(window, width, height);
        for (var round = 0; round < Rounds; round++) bench.Play();

        // The goals are those of the small window; a large one is only told.
        double Goal(double small) => width == SmallWidth ? small : double.PositiveInfinity;
        var name = $"the full hotel at {width} x {height}";
        yield return ($"{name}, ms from its request to its first picture", bench.opening, Goal(1500));
        yield return ($"{name}, ms of a frame on the first way up, middle", Middle(bench.first), Goal(16));
        yield return ($"{name}, ms of a frame on the first way up, worst", bench.first.Max(), Goal(16));
        yield return ($"{name}, ms of a frame later, middle", Middle(bench.later), Goal(16));
        yield return ($"{name}, ms of a frame later, worst", bench.later.Max(), Goal(16));
        yield return ($"{name}, ms of the drawing calls alone, middle", Middle(bench.calls), Goal(16));
        yield return ($"{name}, ms of the drawing calls alone, worst", bench.calls.Max(), Goal(16));
        // This goal holds in the large window too, since it does not pass through Goal.
        yield return ($"{name}, bytes of garbage a frame", bench.garbage, 0);
        yield return ($"{name}, MB of sheets", bench.sheets, Goal(80));
    }

    private static double[] Slowest()
    {
        // One place for each scroll position, filled with the largest value so that the first
        // measured time replaces it.
        var times = new double[Frames];
        Array.Fill(times, double.MaxValue);
        return times;
    }

    /// <summary>
    /// With 150 times this is the one at index 75 in order, the upper of the two in the middle.
    /// </summary>
    private static double Middle(double[] times) => times.Order().ElementAt(Frames / 2);

    private void Play()
    {
        // Drawings that the round before has read would help this one.
        GC.Collect();
        using var data = new TemporaryFolder();
        // A new game on an empty folder for each round, so the first way up really meets a hotel
        // that this game has not yet shown.
        using var session = new GameSession(RoomGame.Setup(data.Path, () => { }), new SilentSoundDevice());
        var scale = width / Stage.Width;
        Action<SKCanvas> draw = canvas =>
        {
            // Look goes before Redraw, in the same picture, and gets the card that the window
            // draws with.
            session.Look(new SKSizeI(width, height), scale, SKPoint.Empty, window.Card);
            session.Redraw(canvas, SKRectI.Create(width, height), scale, SKPoint.Empty, SKColors.Black);
        };
        var picture = () => window.Draw(draw);
        var frame = () => session.Step(picture);
        // The game gets a few frames to start before its records are filled.
        for (var i = 0; i < 3; i++) frame();
        HotelHouse.Furnish(frame);

        var start = Stopwatch.GetTimestamp();
        var house = HotelHouse.Open(frame);
        // Open returns once the roof exists; this further frame brings the hotel's picture into
        // the measured time.
        frame();
        opening = double.Min(opening, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        // People come into the street.
        for (var i = 0; i < Warming; i++) frame();

        Scroll(house, frame, first);
        // The same way again, now with everything loaded by the first pass. The third pass lowers
        // the same times and also notes the bytes, so later has two tries in each round and first
        // only one.
        Scroll(house, frame, later);
        var left = new double[Frames];
        Scroll(house, frame, later, left);
        // Now and then the game notes how it stands, which no frame can do without garbage.
        garbage = Middle(left);
        // Reckons four bytes for each pixel: 10,485,760 pixels make 40 MB.
        sheets = session.Sheets.PixelCount * 4 / Megabyte;

        // Comes last, because it takes the loop's steps apart and drives them by hand.
        ScrollCalls(house, session, scale);
    }

    private static void Scroll(ScrollRectHotel house, Action frame, double[] best, double[]? left = null)
    {
        for (var i = 0; i < Frames; i++)
        {
            // Runs from 0 at the first frame to exactly 1 at the last, 149 / 149, so both ends are
            // shown.
            house.VerticalPosition = i / (Frames - 1f);
            var before = GC.GetAllocatedBytesForCurrentThread();
            // Passes the array element by reference, so a slower time leaves the earlier best in
            // place.
            Time(frame, ref best[i]);
            if (left is not null) left[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>What the engine asks of the card in the same frames, without the engine.</summary>
    private void ScrollCalls(ScrollRectHotel house, GameSession session, float scale)
    {
        for (var i = 0; i < Frames; i++)
        {
            house.VerticalPosition = i / (Frames - 1f);
            // Step and End enclose the frame by hand here, so that recording and replay can happen
            // between them and only the replay is timed.
            session.Loop.Step();
            using var recorder = new SKPictureRecorder();
            var written = recorder.BeginRecording(new SKRect(0, 0, width, height));
            // The calls go to the recorder, not to the window, whose canvas only supplies the
            // context.
            window.Draw(canvas => session.Draw(written, scale, SKPoint.Empty, canvas.Context));
            using var recorded = recorder.EndRecording();
            // Times the replay at the same scroll position as the whole frames, so calls[i] can be
            // set against first[i] and later[i].
            Time(() => window.Draw(canvas => canvas.DrawPicture(recorded)), ref calls[i]);
            session.Loop.End();
        }
    }

    private static void Time(Action work, ref double best)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        best = double.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}
