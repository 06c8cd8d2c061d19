using System.Diagnostics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Sound;
using BrassKey.Engine.Templates;
using BrassKey.Workbench.Rooms;
using SkiaSharp;

namespace BrassKey.Workbench.Bench;

/// <summary>Measures how soon a screen stands that nobody has opened yet, from its request to its first picture.</summary>
public static class ScreenBench
{
    private const int Width = 540;
    private const int Height = 960;
    private const int Rounds = 3;

    public static IEnumerable<(string Name, double Value, double Goal)> Run()
    {
        using var window = HiddenWindow.Open("the opening of a screen", Width, Height);
        if (window is null) yield break;
        var best = double.MaxValue;
        for (var round = 0; round < Rounds; round++) best = double.Min(best, Open(window));
        yield return ("a new screen of 40 pictures, ms until it is seen", best, 300);
    }

    private static double Open(HiddenWindow window)
    {
        // Drawings that the round before has read would help this one.
        GC.Collect();
        using var data = new TemporaryFolder();
        var setup = RoomGame.Setup(data.Path) with { Start = () => { } };
        using var session = new GameSession(setup, new SilentSoundDevice());
        Action<SKCanvas> draw = canvas => session.Draw(canvas, Width / Stage.Width, SKPoint.Empty);
        var play = () => window.Draw(draw);

        // The first drawing of a process starts the library that reads them.
        AssetLibrary.Current.Load<Drawing>("splash");
        session.Step(play);
        var start = Stopwatch.GetTimestamp();
        var isAnswered = false;
        SceneObject? screen = null;
        AssetLibrary.Current.LoadAsync<Template>(RoomGame.Gallery, template =>
        {
            isAnswered = true;
            screen = template?.Create(session.Stage.Root);
        });
        while (!isAnswered) session.Step(play);
        return screen is null ? double.PositiveInfinity : Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
