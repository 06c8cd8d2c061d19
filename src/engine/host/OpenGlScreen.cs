using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace BrassKey.Engine.Host;

/// <summary>Draws with the graphics card.</summary>
public sealed unsafe class OpenGlScreen : IScreen
{
    private const uint Rgba8 = 0x8058;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* state;
    private readonly GRGlInterface calls;
    private readonly GRContext card;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    private OpenGlScreen(SDL_Window* window, SDL_GLContextState* state, GRGlInterface calls, GRContext card)
    {
        this.window = window;
        this.state = state;
        this.calls = calls;
        this.card = card;
        int interval;
        SDL_GL_SetSwapInterval(1);
        OnDisplay = SDL_GL_GetSwapInterval(&interval) && interval != 0;
    }

    public bool OnDisplay { get; }

    /// <summary>To be called before the window is made.</summary>
    public static void Prepare() => SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);

    /// <summary>Null where the machine has no OpenGL that can be drawn with.</summary>
    public static OpenGlScreen? Open(SDL_Window* window)
    {
        var state = SDL_GL_CreateContext(window);
        if (state == null) return null;
        var calls = GRGlInterface.Create(Find);
        var card = calls is null ? null : GRContext.CreateGl(calls);
        if (card is not null) return new OpenGlScreen(window, state, calls!, card);
        calls?.Dispose();
        SDL_GL_DestroyContext(state);
        return null;
    }

    public SKCanvas Begin(int width, int height)
    {
        if (surface is null || target!.Width != width || target.Height != height)
        {
            surface?.Dispose();
            target?.Dispose();
            target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            surface = SKSurface.Create(card, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
                ?? throw new InvalidOperationException($"The graphics card gives no picture of {width} x {height} pixels.");
        }

        return surface.Canvas;
    }

    public void Show()
    {
        card.Flush();
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        card.Dispose();
        calls.Dispose();
        SDL_GL_DestroyContext(state);
    }

    /// <summary>Skia takes any answer to an EGL name as a promise that EGL is in use, and dies where it isn't.</summary>
    private static nint Find(string name) => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);
}
