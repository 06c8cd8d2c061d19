/*
 * Drives a WindowHost for the walk-throughs: positions on the stage become window coordinates, and
 * fingers and the back key become SDL events pushed into the queue. Such an event has no effect
 * until the window's loop takes it up, so Step has to run frames after it. Step and Save work on
 * the same window, which this class owns and disposes of.
 */
using System.Numerics;
using BrassKey.Engine.Host;
using BrassKey.Engine.Scene;
using SDL;
using static SDL.SDL3;

namespace BrassKey.Workbench.Play;

/// <summary>The game in its real window, at its real pace, played by a mouse and a keyboard that nobody holds.</summary>
public sealed unsafe class DrivenWindow : DrivenHost
{
    private readonly WindowHost window;

    /// <exception cref="HostException">There is no desktop to open a window on.</exception>
    public DrivenWindow(GameSetup setup)
    {
        window = new WindowHost(setup);
        window.Begin();
    }

    public override Stage Stage => Stage.Current;

    /// <exception cref="PlayFailure">The window was closed.</exception>
    public override void Step(int frames = 1)
    {
        // Counts by the stage's own frame number, not by calls to PlayOn: from frame 100, Step(3)
        // goes on until 103. Zero frames run nothing.
        for (var end = Stage.Frame + frames; Stage.Frame < end;)
        {
            if (!window.PlayOn()) throw new PlayFailure("the window was closed.");
        }
    }

    public override void Save(string file)
    {
        using var picture = window.Picture();
        Write(picture, file);
    }

    public override void Dispose() => window.Dispose();

    protected override void ReportDown(int finger, Vector2 place) => Click(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, finger, place);

    protected override void ReportUp(int finger, Vector2 place) => Click(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, finger, place);

    protected override void ReportMove(int finger, Vector2 place)
    {
        var point = Point(finger, place);
        // SDL_Event is a union, so the type set inside the motion part is also the type of the
        // whole event.
        Send(new SDL_Event { motion = new SDL_MouseMotionEvent { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = point.X, y = point.Y } });
    }

    protected override void ReportBack() =>
        Send(new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_ESCAPE } });

    /// <summary>
    /// SDL copies the event into its queue, so the address of this parameter needs to hold only
    /// during the call.
    /// </summary>
    private static void Send(SDL_Event item) => SDL_PushEvent(&item);

    private void Click(SDL_EventType type, int finger, Vector2 place)
    {
        var point = Point(finger, place);
        Send(new SDL_Event { button = new SDL_MouseButtonEvent { type = type, button = (byte)SDLButton.SDL_BUTTON_LEFT, x = point.X, y = point.Y } });
    }

    /// <summary>
    /// Only finger 0 has a counterpart in the mouse; another one fails here, before an event is
    /// pushed.
    /// </summary>
    private Vector2 Point(int finger, Vector2 place) =>
        finger == 0 ? window.ToWindow(place) : throw new PlayFailure("a mouse is only one finger.");
}
