/*
 * Weighs the idle game without a window, in two ways. The first part races one screen through an
 * hour of game time and reads the clock. The second opens each case, begins it, lets it settle,
 * and hands one second of it at a time to Yardstick, which sets its processor time against fixed
 * drawing work. Lines come lazily: a measurement runs only when the caller asks for its line.
 */
using System.Diagnostics;
using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;
using BrassKey.Workbench.Play;
using BrassKey.Workbench.Rooms;
using SkiaSharp;

namespace BrassKey.Workbench.Bench;

/// <summary>Measures what a game costs that nobody touches.</summary>
public static class IdleBench
{
    private const int Width = 540;
    private const int Height = 960;
    /// <summary>
    /// Odd, so that the sorted rounds have one in the middle: Yardstick takes the ratio at index 20
    /// of 41.
    /// </summary>
    private const int Rounds = 41;

    /// <summary>One with few people, one with many.</summary>
    private static readonly string[] Cases = ["026", "004"];

    public static IEnumerable<(string Name, double Value, double Goal)> Run()
    {
        using (var data = new TemporaryFolder())
        {
            using var host = new HeadlessHost(RoomGame.Setup(data.Path, () => RoomGame.Open(RoomGame.Rehearsal)));
            host.Advance(10);
            var start = Stopwatch.GetTimestamp();
            host.Advance(TimeSpan.FromHours(1).TotalSeconds);
            yield return ("an hour on an idle screen without a window, seconds", Stopwatch.GetElapsedTime(start).TotalSeconds, 10);
        }

        foreach (var key in Cases) yield return ($"case {key} while nobody touches it, without a graphics card, % of a core", Rest(key), 5);
    }

    private static double Rest(string key)
    {
        using var data = new TemporaryFolder();
        using var host = new HeadlessHost(RoomGame.Setup(data.Path, () => CaseDoor.OpenFromOutside(key)));
        // Until the case has told what it is about.
        host.Advance(12);
        CaseDoor.Begin(host, marks: false);
        using var window = SKSurface.Create(new SKImageInfo(Width, Height));
        var pictures = new PicturePace();
        // Only who has looked on for a while is at rest.
        for (var seconds = 0; seconds < 12; seconds++) Second();
        return Yardstick.Percent(Second, Rounds);

        // Sixty steps count as the one second that Yardstick's percentage is based on. The game
        // steps every time, but is painted only when the pace says that a picture is due.
        void Second()
        {
            for (var step = 0; step < 60; step++)
            {
                host.Step();
                if (pictures.IsDue(1, hasCard: false)) Draw(host.Session, window.Canvas);
            }
        }
    }

    /// <summary>As the window does that has no card.</summary>
    private static void Draw(GameSession session, SKCanvas canvas)
    {
        const float scale = Width / Stage.Width;
        // Only the areas that Look names are painted again, so the surface has to keep the picture
        // before.
        foreach (var area in session.Look(new SKSizeI(Width, Height), scale, SKPoint.Empty))
            session.Redraw(canvas, area, scale, SKPoint.Empty, SKColors.Black);
    }
}
