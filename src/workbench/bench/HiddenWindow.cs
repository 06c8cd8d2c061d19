using BrassKey.Engine.Host;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace BrassKey.Workbench.Bench;

/// <summary>A window that nobody sees, drawn by the graphics card or what stands in for it.</summary>
public sealed unsafe class HiddenWindow : IDisposable
{
    private readonly SDL_Window* window;
    private readonly OpenGlScreen? screen;
    private readonly int width;
    private readonly int height;

    private HiddenWindow(int width, int height)
    {
        (this.width, this.height) = (width, height);
        OpenGlScreen.Prepare();
        window = SDL_CreateWindow("Bench", width, height, SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        screen = window == null ? null : OpenGlScreen.Open(window);
        // What is measured must not wait for a display.
        SDL_GL_SetSwapInterval(0);
    }

    /// <summary>Null where there is no display, or none with OpenGL.</summary>
    public static HiddenWindow? Open(int width, int height)
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return null;
        var made = new HiddenWindow(width, height);
        if (made.screen is not null) return made;
        made.Dispose();
        return null;
    }

    /// <summary>Draws one picture and waits until it is there.</summary>
    public void Draw(Action<SKCanvas> draw)
    {
        var canvas = screen!.Begin(width, height);
        canvas.Clear();
        draw(canvas);
        screen.Show();
        ((GRContext)canvas.Context!).Submit(synchronous: true);
    }

    public void Dispose()
    {
        screen?.Dispose();
        if (window != null) SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
