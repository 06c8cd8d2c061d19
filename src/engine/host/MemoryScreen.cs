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

    public SKCanvas Begin(int width, int height, ref SKRectI changed)
    {
        if (surface is null || picture->w != width || picture->h != height)
        {
            changed = SKRectI.Create(width, height);
            Dispose();
            picture = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
            if (picture == null) throw new InvalidOperationException($"No memory for a picture of {width} x {height} pixels: {SDL_GetError()}");
            var info = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
            surface = SKSurface.Create(info, picture->pixels, picture->pitch);
        }

        return surface.Canvas;
    }

    public void Show(SKRectI changed)
    {
        // The window gives out a new surface after each change of its size.
        var shown = SDL_GetWindowSurface(window);
        var area = new SDL_Rect { x = changed.Left, y = changed.Top, w = changed.Width, h = changed.Height };
        if (shown != null && SDL_BlitSurface(picture, &area, shown, &area)) SDL_UpdateWindowSurfaceRects(window, &area, 1);
    }

    public void Dispose()
    {
        surface?.Dispose();
        surface = null;
        SDL_DestroySurface(picture);
        picture = null;
    }
}
