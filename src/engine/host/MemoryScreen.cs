using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace BrassKey.Engine.Host;

/// <summary>Draws with the processor alone and hands finished pictures to the window.</summary>
internal sealed unsafe class MemoryScreen(SDL_Window* window) : IScreen
{
    private SDL_Surface* picture;
    private SKSurface? surface;

    public bool OnDisplay => false;

    public GRContext? Card => null;

    public SKCanvas Begin(int width, int height, ref IReadOnlyList<SKRectI> changed)
    {
        if (surface is null || picture->w != width || picture->h != height)
        {
            changed = [SKRectI.Create(width, height)];
            Dispose();
            picture = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
            if (picture == null) throw new InvalidOperationException($"No memory for a picture of {width} x {height} pixels: {SDL_GetError()}");
            var info = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
            surface = SKSurface.Create(info, picture->pixels, picture->pitch);
        }

        return surface.Canvas;
    }

    public void Show(IReadOnlyList<SKRectI> changed)
    {
        // The window gives out a new surface after each change of its size.
        var shown = SDL_GetWindowSurface(window);
        if (shown == null) return;
        var areas = stackalloc SDL_Rect[changed.Count];
        for (var i = 0; i < changed.Count; i++)
        {
            areas[i] = new SDL_Rect { x = changed[i].Left, y = changed[i].Top, w = changed[i].Width, h = changed[i].Height };
            // The window's surface is cut to size by the copy, and so is the area.
            var place = areas[i];
            SDL_BlitSurface(picture, &areas[i], shown, &place);
        }

        SDL_UpdateWindowSurfaceRects(window, areas, changed.Count);
    }

    public void Dispose()
    {
        surface?.Dispose();
        surface = null;
        SDL_DestroySurface(picture);
        picture = null;
    }
}
