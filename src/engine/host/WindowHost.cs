using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Sound;
using BrassKey.Engine.Storage;
using BrassKey.Engine.Text;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace BrassKey.Engine.Host;

/// <summary>A game in a window of the desktop, with its sound, played by mouse, fingers and keys.</summary>
public sealed class WindowHost : IDisposable
{
    /// <summary>How long a resting game sleeps at most before it looks round.</summary>
    private const int RestMilliseconds = 1000;

    private const string HeightKey = "WindowHeight";

    private readonly OnlyWindow only;
    private readonly GameWindow window;
    private readonly GameSession session;
    private readonly StoreWriter writer;
    private readonly WindowFingers fingers;
    private readonly FramePacer pacer;
    private readonly PicturePace pictures = new();
    private readonly Action draw;
    private readonly string icon;

    /// <exception cref="HostException">There is no desktop to open a window on, or the player's folder is open in another one.</exception>
    public WindowHost(GameSetup setup)
    {
        only = new OnlyWindow(setup.DataFolder);
        SystemMemory.ReturnLargeBlocks();
        // Mouse and fingers are told apart here; neither shall come a second time in the other's name.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        // Some desktops would give up all their effects for as long as the window is open.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);
        setup = setup with { Content = setup.Content ?? ContentFolder.Find() };
        FontLibrary.WarmUp(setup.Content.FontFolder);
        icon = setup.Icon;
        SDL_SetAppMetadata(setup.Title, null, "brass-key-hotel");
        try
        {
            if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new HostException($"There is no desktop to play on: {SDL_GetError()}");
            RefusedCalls.Survive();
            SDL_DisableScreenSaver();
            var notes = new List<string>();
            window = new GameWindow(setup.Title, notes.Add);
            session = new GameSession(setup, new SpeakerSoundDevice(Log.Message));
            foreach (var note in notes) Log.Message(note);
            writer = new StoreWriter(session.Store);
            session.Application.Copied += text => SDL_SetClipboardText(text);
            fingers = new WindowFingers(session.Fingers);
            pacer = new FramePacer(window.OnDisplay);
            draw = () => window.Draw(session);
        }
        catch
        {
            window?.Dispose();
            SDL_Quit();
            only.Dispose();
            throw;
        }
    }

    /// <summary>Tells the terminal how long the first picture took, counted from the start of the process.</summary>
    public bool Timing { get; init; }

    /// <summary>The languages that the player's desktop is set to, the dearest first, by their usual short codes.</summary>
    public static unsafe IReadOnlyList<(string? Language, string? Region)> PreferredLanguages()
    {
        using var locales = SDL_GetPreferredLocales();
        var languages = new (string?, string?)[locales?.Count ?? 0];
        for (var i = 0; i < languages.Length; i++)
            languages[i] = (Marshal.PtrToStringUTF8((nint)locales![i].language), Marshal.PtrToStringUTF8((nint)locales[i].country));
        return languages;
    }

    /// <summary>Tells the player something before there is a window, as far as there is a desktop.</summary>
    public static unsafe void ShowProblem(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    /// <summary>Plays until the window is closed or the game wants to end.</summary>
    public void Run()
    {
        // A terminal or a desktop that ends the program, or is closed itself, closes the game as its window would.
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        try
        {
            Begin();
            while (PlayOn())
            {
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Playing");
            throw;
        }
    }

    /// <summary>Shows the first picture.</summary>
    public void Begin()
    {
        if (session.Store.GetInt(HeightKey) is > 0 and var height) window.Resize(height);
        Play(1);
        window.Open();
        if (Timing)
            Console.Error.WriteLine($"First picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms");
        AssetLibrary.Current.LoadAsync<Sprite>(icon, sprite =>
        {
            if (sprite is not null) window.SetIcon(sprite);
        });
    }

    /// <summary>Takes what the player did since, and plays as many frames as are due.</summary>
    /// <returns>False once the window was closed or the game wants to end.</returns>
    public bool PlayOn()
    {
        TakeEvents();
        if (only.TakeCall()) window.ComeToFront();
        var app = session.Application;
        if (app.QuitRequested) return false;
        if (app.IsMinimised) Rest();
        else Play(pacer.StepsDue((long)SDL_GetTicksNS()));
        return true;
    }

    /// <summary>Where the desktop finds a place of the canvas in the window, in its own points.</summary>
    public Vector2 ToWindow(Vector2 place) => window.FromCanvas(place);

    /// <summary>What the window shows, in its own pixels.</summary>
    public SKBitmap Picture() => window.Picture(session);

    public void Dispose()
    {
        writer.Dispose();
        if (window.ChosenHeight is { } height) session.Store.SetInt(HeightKey, height);
        session.Dispose();
        window.Dispose();
        SDL_Quit();
        only.Dispose();
    }

    private static unsafe void Rest() => SDL_WaitEventTimeout(null, RestMilliseconds);

    private void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        session.Application.Quit();
    }

    private void Play(int steps)
    {
        if (steps == 0)
        {
            SDL_DelayNS((ulong)pacer.Wait);
            return;
        }

        var isShown = pictures.IsDue(steps, window.HasCard);
        for (; steps > 1; steps--) session.Step();
        session.Step(isShown ? draw : null);
        writer.Write();
    }

    private unsafe void TakeEvents()
    {
        SDL_Event item;
        while (SDL_PollEvent(&item))
        {
            pictures.Wake();
            Take(item);
        }
    }

    private void Take(in SDL_Event item)
    {
        switch (item.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                session.Application.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                window.Forget();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                SDL_DisableScreenSaver();
                session.ChangeFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // Behind other windows, or minimised, it must not keep the whole machine awake.
                SDL_EnableScreenSaver();
                session.ChangeFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                fingers.LoseAll();
                session.Minimise();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                session.Restore();
                pacer.Restart();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !item.key.repeat && item.key.key is SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK:
                session.Fingers.ReportBack();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !item.key.repeat && AsksForWholeScreen(item.key):
                window.ToggleWholeScreen();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                fingers.Move(WindowFingers.Mouse, window.ToCanvas(item.motion.x, item.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                TakeButton(item.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when item.button.Button == SDLButton.SDL_BUTTON_LEFT:
                fingers.Lift(WindowFingers.Mouse, window.ToCanvas(item.button.x, item.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                session.Fingers.ReportWheel(window.ToCanvas(item.wheel.mouse_x, item.wheel.mouse_y), item.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                fingers.Press(Source(item.tfinger), window.PartsToCanvas(item.tfinger.x, item.tfinger.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                fingers.Move(Source(item.tfinger), window.PartsToCanvas(item.tfinger.x, item.tfinger.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                fingers.Lift(Source(item.tfinger), window.PartsToCanvas(item.tfinger.x, item.tfinger.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                fingers.Lose(Source(item.tfinger));
                break;
        }
    }

    private void TakeButton(in SDL_MouseButtonEvent button)
    {
        var place = window.ToCanvas(button.x, button.y);
        if (button.Button == SDLButton.SDL_BUTTON_LEFT) fingers.Press(WindowFingers.Mouse, place);
        else if (button.Button == SDLButton.SDL_BUTTON_RIGHT) fingers.TogglePin(place);
    }

    private static bool AsksForWholeScreen(in SDL_KeyboardEvent key) =>
        key.key is SDL_Keycode.SDLK_F11 || (key.key is SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    private static WindowFingers.Source Source(in SDL_TouchFingerEvent touch) => new((ulong)touch.touchID, (ulong)touch.fingerID);
}
