/*
 * Plays through a long session in one process and reports how fast a case closes and how much
 * memory the process holds. The constructor prepares the saves without a window and then opens the
 * real one on them; Run plays the cases, reads the memory, visits the hotel and reads it again.
 * The figures depend on that order, because each reading includes what the steps before it left
 * behind.
 */
using System.Diagnostics;
using BrassKey.Engine.Host;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Start;
using BrassKey.Workbench.Play;
using BrassKey.Workbench.Rooms;

namespace BrassKey.Workbench.Bench;

/// <summary>Three cases in the real window, then the full hotel, and the memory that they take.</summary>
internal sealed class Evening : IDisposable
{
    private const double Megabyte = 1024 * 1024;
    private const double Stay = 6;

    private static readonly string[] Cases = ["001", "002", "004"];

    private readonly TemporaryFolder data = new();
    private readonly DrivenWindow window;

    private Evening()
    {
        // The headless game furnishes the hotel and is disposed of before the window opens on the
        // same data folder, so two games never use the folder at once and the second one begins
        // with the furnished hotel.
        using (var host = new HeadlessHost(RoomGame.Setup(data.Path, () => { }))) HotelHouse.Furnish(() => host.Step());
        window = new DrivenWindow(BrassKeyGame.Setup(data.Path) with { LogSink = RoomGame.Complain });
    }

    public static IEnumerable<(string Name, double Value, double Goal)> Run()
    {
        using var evening = Open();
        if (evening is null) yield break;
        yield return ("an evening, ms back from a case", evening.PlayCases(), 500);
        yield return ("an evening, MB after three cases", Environment.WorkingSet / Megabyte, 400);
        evening.VisitHotel();
        yield return ("an evening, MB in the full hotel after them", Environment.WorkingSet / Megabyte, 400);
        // The peak covers the whole life of the process, including whatever ran before this
        // evening.
        using var self = Process.GetCurrentProcess();
        yield return ("an evening, MB at most", self.PeakWorkingSet64 / Megabyte, 400);
    }

    public void Dispose()
    {
        // The window goes first, since its game works in the folder that is deleted next.
        window.Dispose();
        data.Dispose();
    }

    private static Evening? Open()
    {
        try
        {
            // A HostException turns into null and a printed line, so Run yields nothing and other
            // measurements can go on.
            return new Evening();
        }
        catch (HostException exception)
        {
            Console.WriteLine($"Not measured without a display: an evening ({exception.Message})");
            return null;
        }
    }

    /// <returns>How many milliseconds passed at least from the end of a case to the list's first picture.</returns>
    private double PlayCases()
    {
        var (panels, best) = (UIPanelManager._Instance, double.MaxValue);
        while (!panels.CheckPanelShow(UICommon.MAIN_PANEL)) window.Step();
        window.Advance(Stay);
        LevelListResources.LoadResources(null);
        foreach (var key in Cases)
        {
            CaseDoor.Open(key);
            while (!panels.CheckPanelShow(UICommon.DECODE_PANEL) || panels.CheckPanelShow(UICommon.LOADING_PANEL)) window.Step();
            window.Advance(Stay);
            // Progress is saved before the clock starts, so this request is not part of the
            // measured time.
            panels.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.SaveProgress);
            var start = Stopwatch.GetTimestamp();
            panels.DecodeExit(showLevel: true);
            // The two steps belong to the measured time, as the list has to be drawn before the
            // wait is over.
            window.Step(2);
            // Keeps the quickest of the three returns: 480, 350 and 390 ms would give 350.
            best = double.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            window.Advance(Stay);
        }

        return best;
    }

    private void VisitHotel()
    {
        HotelHouse.Open(() => window.Step());
        window.Advance(Stay);
    }
}
