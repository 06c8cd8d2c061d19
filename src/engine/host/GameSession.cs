using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Input;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Sound;
using BrassKey.Engine.Storage;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Text;
using SkiaSharp;

namespace BrassKey.Engine.Host;

/// <summary>
/// A game that runs: what both hosts share. Closing it flushes the store and throws the run away, so that the same
/// process can start the next one.
/// </summary>
public sealed class GameSession : IDisposable
{
    /// <summary>How many frames pass between two notes of the game, so that a crash costs less than a second of it.</summary>
    private const int FramesBetweenNotes = 40;

    private readonly SynchronizationContext? outerContext = SynchronizationContext.Current;
    private readonly GameRun run;
    private readonly Action drawStage;

    /// <summary>Until then Skia draws as the oldest processors have to.</summary>
    static GameSession() => SKGraphics.Init();

    /// <param name="setup">The game.</param>
    /// <param name="sound">Where it is heard.</param>
    /// <param name="clock">The machine's clock, unless another one is given.</param>
    /// <param name="dice">Thrown by chance, unless given.</param>
    /// <param name="punctual">Makes loads end in the same frame each time.</param>
    public GameSession(GameSetup setup, ISoundDevice sound, IClock? clock = null, Dice? dice = null, bool punctual = false)
    {
        run = GameRun.Begin(clock, dice);
        drawStage = () => StagePainter.Draw(Stage, Painter);
        try
        {
            if (setup.LogSink is { } sink) run.Need<LogHub>().Sink = sink;
            var mainThread = new MainThread();
            run.Set(mainThread);
            SynchronizationContext.SetSynchronizationContext(mainThread);

            var content = setup.Content ?? ContentFolder.Find();
            foreach (var problem in content.Problems) Log.Error(problem);
            Store = new KeyValueStore(setup.DataFolder);
            run.Set(Store);
            Sound = sound;
            run.Set(sound);
            run.Set(new FontLibrary(content.FontFolder));
            Sheets = new SpriteSheets();
            run.Set(Sheets);
            var library = MakeLibrary(setup, content, punctual);
            // A game in somebody's hand is seldom looked at: pictures are made when one is wanted.
            if (!punctual) library.Sheets = Sheets;
            run.Set(library);

            Painter = new Painter(Sheets);
            run.Set(Painter);
            Loop = new GameLoop();
            setup.Start();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public GameLoop Loop { get; } = null!;

    public Painter Painter { get; } = null!;

    public SpriteSheets Sheets { get; } = null!;

    public ISoundDevice Sound { get; }

    public KeyValueStore Store { get; } = null!;

    public Application Application => Application.Current;

    public Stage Stage => Stage.Current;

    public Fingers Fingers => Fingers.Current;

    /// <summary>One whole frame; the picture is drawn between its steps and its end, when it is due.</summary>
    public void Step(Action? draw = null)
    {
        Loop.Step();
        draw?.Invoke();
        Loop.End();
        if (Stage.Frame % FramesBetweenNotes == 0) Note();
    }

    /// <summary>The player turned to another window, or back to this one.</summary>
    public void ChangeFocus(bool focused)
    {
        Application.ReportFocus(focused);
        if (!focused) Save();
    }

    /// <summary>Sends the game to rest, after one more frame for what its listeners handed to the main thread.</summary>
    public void Minimise()
    {
        if (Application.IsMinimised) return;
        Application.ReportMinimised(true);
        Step();
        Sound.Paused = true;
        Save();
    }

    public void Restore()
    {
        if (!Application.IsMinimised) return;
        Sound.Paused = false;
        Application.ReportMinimised(false);
    }

    /// <param name="canvas">The window's or a picture's canvas.</param>
    /// <param name="pixelsPerUnit">How large a canvas unit is shown.</param>
    /// <param name="origin">Where the upper left corner of the game lies.</param>
    /// <param name="card">The graphics card, for canvases that only write down what one of its own is to show later.</param>
    public void Draw(SKCanvas canvas, float pixelsPerUnit, SKPoint origin, GRRecordingContext? card = null)
    {
        Painter.Begin(canvas, pixelsPerUnit, origin, card);
        StagePainter.Draw(Stage, Painter);
        Painter.End();
    }

    /// <inheritdoc cref="Painter.Look"/>
    public IReadOnlyList<SKRectI> Look(SKSizeI size, float pixelsPerUnit, SKPoint origin, GRRecordingContext? card = null) =>
        Painter.Look(size, pixelsPerUnit, origin, card, drawStage);

    /// <inheritdoc cref="Painter.Redraw"/>
    public void Redraw(SKCanvas canvas, SKRectI area, float pixelsPerUnit, SKPoint origin, SKColor ground) =>
        Painter.Redraw(canvas, area, pixelsPerUnit, origin, ground, drawStage);

    public void Dispose()
    {
        if (GameRun.IsRunning && GameRun.Current == run)
        {
            Application.ReportQuitting();
            Application.ReportSaving();
        }

        run.Dispose();
        SynchronizationContext.SetSynchronizationContext(outerContext);
    }

    /// <summary>Puts everything into the store as it stands between two frames; the writer brings it to the disk.</summary>
    private void Note()
    {
        Application.ReportSaving();
        Store.Note();
    }

    private void Save()
    {
        Note();
        Store.Write();
    }

    private static AssetLibrary MakeLibrary(GameSetup setup, ContentFolder content, bool punctual)
    {
        var library = new AssetLibrary(content) { Punctual = punctual };
        library.Register(new DrawingReader());
        library.Register(new ParsedDrawingReader());
        library.Register(new SpriteReader(library));
        library.Register(new MotionReader());
        library.Register(new PuppetReader(library));
        library.Register(new SoundReader());
        library.Register(new BytesReader());
        library.Register(new TemplateReader(library, new ComponentCatalogue(setup.Components), setup.Shorthand));
        return library;
    }
}
