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
    private readonly SKRectI[] everything;
    private readonly int width;
    private readonly int height;

    private HiddenWindow(int width, int height)
    {
        (this.width, this.height, everything) = (width, height, [SKRectI.Create(width, height)]);
        OpenGlScreen.Prepare();
        window = SDL_CreateWindow("Bench", width, height, SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        screen = window == null ? null : OpenGlScreen.Open(window);
        // What is measured must not wait for a display.
        if (screen is not null) SDL_GL_SetSwapInterval(0);
    }

    /// <param name="purpose">What is left out where there is no display, or none with OpenGL; a line tells so.</param>
    /// <param name="width">Pixels across.</param>
    /// <param name="height">Pixels down.</param>
    public static HiddenWindow? Open(string purpose, int width, int height)
    {
        var made = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) ? new HiddenWindow(width, height) : null;
        if (made?.screen is not null) return made;
        Console.WriteLine($"Not measured without a display: {purpose} ({SDL_GetError()})");
        made?.Dispose();
        return null;
    }

    public GRContext Card => screen!.Card;

    /// <summary>Draws one picture and waits until it is there.</summary>
    public void Draw(Action<SKCanvas> draw)
    {
        IReadOnlyList<SKRectI> whole = everything;
        var canvas = screen!.Begin(width, height, ref whole);
        canvas.Clear();
        draw(canvas);
        screen.Show(whole);
        screen.Card.Submit(synchronous: true);
    }

    public void Dispose()
    {
        screen?.Dispose();
        if (window != null) SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
