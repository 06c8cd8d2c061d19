using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace BrassKey.Engine.Host;

/// <summary>Draws with the graphics card.</summary>
public sealed unsafe class OpenGlScreen : IScreen
{
    private const uint Rgba8 = 0x8058;
    private const uint RendererName = 0x1F01;

    /// <summary>In the names of those who answer OpenGL's calls where there is no graphics card.</summary>
    private static readonly string[] StandIns = ["llvmpipe", "softpipe", "Software", "SwiftShader", "GDI Generic", "Basic Render"];

    /// <summary>Where Linux has its graphics cards: most of them, Nvidia's, and those of Windows around it.</summary>
    private static readonly string[] CardPlaces = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

    /// <summary>How long the card keeps its copies of what was drawn once, such as a picture on its way to a sheet.</summary>
    private const int KeptMilliseconds = 2000;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* state;
    private readonly GRGlInterface calls;
    private readonly GRContext card;
    private readonly SKPaint copy = new() { BlendMode = SKBlendMode.Src };
    private GRBackendRenderTarget? target;
    private SKSurface? shown;
    private SKSurface? picture;
    private SKRectI[] whole = [];

    /// <summary>Whether the last picture was drawn in the window itself.</summary>
    private bool isDirect;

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

    /// <summary>False where only the processor could answer. Whoever stands in for a card is large, and stays in memory once asked.</summary>
    public static bool MayHaveCard => !OperatingSystem.IsLinux() || CardPlaces.Any(Path.Exists);

    public bool OnDisplay { get; }

    public GRContext Card => card;

    /// <summary>Who draws, if it is the processor after all.</summary>
    public static string? StandIn()
    {
        var ask = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        var name = ask == null ? null : Marshal.PtrToStringUTF8((nint)ask(RendererName));
        return name is not null && StandIns.Any(known => name.Contains(known, StringComparison.OrdinalIgnoreCase)) ? name : null;
    }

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

    public SKCanvas Begin(int width, int height, ref IReadOnlyList<SKRectI> changed)
    {
        if (picture is null || target!.Width != width || target.Height != height)
        {
            Forget();
            target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            shown = SKSurface.Create(card, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
            picture = SKSurface.Create(card, false, new SKImageInfo(width, height, SKColorType.Rgba8888));
            if (shown is null || picture is null) throw new InvalidOperationException($"The graphics card gives no picture of {width} x {height} pixels.");
            whole = [SKRectI.Create(width, height)];
            (changed, isDirect) = (whole, true);
        }

        if (changed.Count == 0) return (isDirect ? shown : picture)!.Canvas;
        // What the window's own picture holds once it was shown is anybody's guess, so parts are drawn on another one and
        // copied. That isn't worth while where nearly everything moves.
        var wasDirect = isDirect;
        var pixels = 0L;
        for (var i = 0; i < changed.Count; i++) pixels += (long)changed[i].Width * changed[i].Height;
        isDirect = pixels * 4 > (long)width * height * 3;
        if (isDirect || wasDirect) changed = whole;
        return (isDirect ? shown : picture)!.Canvas;
    }

    public void Show(IReadOnlyList<SKRectI> changed)
    {
        if (!isDirect) picture!.Draw(shown!.Canvas, 0, 0, copy);
        card.Flush();
        card.PurgeUnusedResources(KeptMilliseconds);
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        Forget();
        copy.Dispose();
        card.Dispose();
        calls.Dispose();
        SDL_GL_DestroyContext(state);
    }

    private void Forget()
    {
        picture?.Dispose();
        shown?.Dispose();
        target?.Dispose();
    }

    /// <summary>Skia takes any answer to an EGL name as a promise that EGL is in use, and dies where it isn't.</summary>
    private static nint Find(string name) => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);
}
