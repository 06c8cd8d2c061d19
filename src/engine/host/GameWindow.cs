using System.Numerics;
using BrassKey.Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace BrassKey.Engine.Host;

/// <summary>The window on the desktop: its size, its surface, and where the canvas lies in it.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private const SDL_WindowFlags Flags =
        SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    /// <summary>Room for the frame of most desktops, who tell its size only once the window is seen.</summary>
    private const int LikelyFrame = 48;

    private const int IconSize = 128;

    /// <summary>What lies beside the canvas in a window of another shape.</summary>
    private static readonly SKColor Surround = new(0x2b, 0x1d, 0x26);

    private readonly SDL_Window* window;
    private readonly IScreen screen;
    private bool isForgotten;
    private (int Width, int Height) opened;

    /// <param name="notes">Hears what the player's machine lacks.</param>
    public GameWindow(string title, Action<string> notes)
    {
        var (width, height) = LargestSize(0, LikelyFrame);
        // The processor is quicker when it doesn't play a card, where the desktop takes pictures straight from the memory.
        var takesPictures = SDL_GetCurrentVideoDriver() is "x11" or "windows";
        var lack = takesPictures && !OpenGlScreen.MayHaveCard ? "the machine has none" : null;
        IScreen? onCard = null;
        if (lack is null)
        {
            OpenGlScreen.Prepare();
            window = SDL_CreateWindow(title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            onCard = window == null ? null : OpenGlScreen.Open(window);
            lack = onCard is null ? SDL_GetError() : takesPictures ? OpenGlScreen.StandIn() : null;
        }

        if (lack is not null)
        {
            notes($"The game is drawn without a graphics card: {lack}");
            onCard?.Dispose();
            onCard = null;
            if (takesPictures) SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
            if (window != null) SDL_DestroyWindow(window);
            window = SDL_CreateWindow(title, width, height, Flags);
            if (window == null) throw new HostException($"No window opens: {SDL_GetError()}");
        }

        screen = onCard ?? new MemoryScreen(window);
        SDL_SetWindowMinimumSize(window, 180, 320);
    }

    public bool OnDisplay => screen.OnDisplay;

    public bool HasCard => screen.Card is not null;

    /// <summary>
    /// How high the player has made the picture since the window opened; null where he left it alone, or fills the display.
    /// </summary>
    public int? ChosenHeight
    {
        get
        {
            const SDL_WindowFlags elsewhere =
                SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;
            var (width, height) = Size();
            return (width, height) == opened || (SDL_GetWindowFlags(window) & elsewhere) != 0 ? null : Math.Min(height, width * 16 / 9);
        }
    }

    /// <summary>Makes the picture as high as the player likes it, where the display has the room. To be called before it opens.</summary>
    public void Resize(int height)
    {
        var (width, most) = Size();
        if (height < most) SDL_SetWindowSize(window, width * height / most, height);
    }

    /// <summary>Brings the window to the desktop. Before its first picture was drawn it would be a black hole there.</summary>
    public void Open()
    {
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
        SDL_ShowWindow(window);
        SDL_SyncWindow(window);
        FitFrame();
        SDL_SyncWindow(window);
        opened = Size();
        Forget();
    }

    public void SetIcon(Sprite sprite)
    {
        using var picture = new SKBitmap(new SKImageInfo(IconSize, IconSize, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(picture))
        {
            var scale = IconSize / Math.Max(sprite.Size.X, sprite.Size.Y);
            canvas.Clear();
            canvas.Translate(IconSize / 2f, IconSize / 2f);
            canvas.Scale(scale);
            canvas.Translate(-sprite.Place.MidX, -sprite.Place.MidY);
            canvas.DrawPicture(sprite.Part.Picture);
        }

        var surface = SDL_CreateSurfaceFrom(
            picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, picture.GetPixels(), picture.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    public void ComeToFront()
    {
        if (SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    public void ToggleWholeScreen() =>
        SDL_SetWindowFullscreen(window, !SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));

    public void Draw(GameSession session)
    {
        if (Paint(session, out var changed) is not null && changed.Count > 0) screen.Show(changed);
    }

    /// <summary>The desktop no longer shows what was drawn last.</summary>
    public void Forget() => isForgotten = true;

    public SKBitmap Picture(GameSession session)
    {
        Forget();
        var canvas = Paint(session, out _) ?? throw new HostException("The window has no size.");
        Forget();
        using var picture = canvas.Surface!.Snapshot();
        return SKBitmap.FromImage(picture);
    }

    /// <summary>The canvas position of a place that the desktop counts in its own points.</summary>
    public Vector2 ToCanvas(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window);
        return Place().ToCanvas(x * density, y * density);
    }

    public Vector2 FromCanvas(Vector2 place) => Place().FromCanvas(place) / SDL_GetWindowPixelDensity(window);

    /// <summary>The canvas position of a place that is told as parts of the window's size.</summary>
    public Vector2 PartsToCanvas(float x, float y)
    {
        var (width, height) = PixelSize();
        return Place().ToCanvas(x * width, y * height);
    }

    public void Dispose()
    {
        screen.Dispose();
        SDL_DestroyWindow(window);
    }

    /// <summary>Shrinks the window by the frame that the desktop has drawn round it, where that no longer fits.</summary>
    private void FitFrame()
    {
        int top, left, bottom, right;
        if (!SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right) || top + left + bottom + right == 0) return;
        var (width, height) = LargestSize(left + right, top + bottom);
        var (nowWidth, nowHeight) = Size();
        if (nowWidth <= width && nowHeight <= height) return;
        SDL_SetWindowSize(window, width, height);
        // The desktop counts from the picture, not from its frame, whose buttons must not leave the display.
        var room = Room();
        SDL_SetWindowPosition(
            window, room.x + left + ((room.w - left - right - width) / 2), room.y + top + ((room.h - top - bottom - height) / 2));
    }

    /// <summary>The largest size with the canvas's proportions that leaves room for the desktop's bars and the window's frame.</summary>
    private static (int Width, int Height) LargestSize(int frameWidth, int frameHeight)
    {
        var room = Room();
        var part = Math.Min((room.w - frameWidth) / 9f, (room.h - frameHeight) / 16f);
        return ((int)(part * 9), (int)(part * 16));
    }

    /// <summary>What the desktop's bars leave of the display.</summary>
    private static SDL_Rect Room()
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room) ? room : new SDL_Rect { w = 540, h = 960 };
    }

    /// <summary>Null while the window has no size.</summary>
    private SKCanvas? Paint(GameSession session, out IReadOnlyList<SKRectI> changed)
    {
        changed = [];
        var (width, height) = PixelSize();
        if (width == 0 || height == 0) return null;
        var place = Letterbox.Of(width, height);
        changed = session.Look(new SKSizeI(width, height), place.PixelsPerUnit, place.Origin, screen.Card);
        if (isForgotten) changed = [SKRectI.Create(width, height)];
        isForgotten = false;
        var canvas = screen.Begin(width, height, ref changed);
        for (var i = 0; i < changed.Count; i++) session.Redraw(canvas, changed[i], place.PixelsPerUnit, place.Origin, Surround);
        return canvas;
    }

    private Letterbox Place()
    {
        var (width, height) = PixelSize();
        return Letterbox.Of(Math.Max(1, width), Math.Max(1, height));
    }

    /// <summary>In the desktop's own points.</summary>
    private (int Width, int Height) Size()
    {
        int width, height;
        return SDL_GetWindowSize(window, &width, &height) ? (width, height) : (0, 0);
    }

    private (int Width, int Height) PixelSize()
    {
        int width, height;
        return SDL_GetWindowSizeInPixels(window, &width, &height) ? (width, height) : (0, 0);
    }
}
