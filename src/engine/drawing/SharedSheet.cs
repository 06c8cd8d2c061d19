/*
 * Packs small pictures onto one surface. The packer picks each place, the surface takes the
 * pixels, and a snapshot made on demand serves as image and as source of the shader. Adding a
 * picture drops both, so they must be asked for anew afterwards.
 */
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Many small pictures on one.</summary>
internal sealed class SharedSheet : Sheet
{
    private readonly SKSurface surface;
    private readonly ShelfPacker packer;
    private SKImage? image;

    public SharedSheet(GRRecordingContext? context, int width, int height)
        : base(new SKSizeI(width, height), context is not null)
    {
        surface = (context is null
            ? SKSurface.Create(new SKImageInfo(width, height))
            : SKSurface.Create(context, false, new SKImageInfo(width, height, SKColorType.Rgba8888)))
            ?? throw new OutOfMemoryException($"There is no memory for pictures of {width} x {height} pixels.");
        surface.Canvas.Clear(SKColors.Transparent);
        packer = new ShelfPacker(width, height);
        using var paint = new SKPaint { Color = SKColors.White };
        // Placed before any picture, because Sheet.White points at a fixed spot in the first
        // corner.
        surface.Canvas.DrawRect(packer.Place(WhiteSize, WhiteSize)!.Value, paint);
    }

    public override SKImage Image => image ??= surface.Snapshot();

    /// <returns>Where the picture lies now. Null if it finds no place.</returns>
    public SKRectI? Add(SKImage picture)
    {
        if (packer.Place(picture.Width, picture.Height) is not { } area) return null;
        Pictures++;
        // As long as a snapshot lives, each change would copy the whole sheet.
        DropSnapshot();
        // Src also writes the transparent pixels, so nothing of a removed picture shows through.
        using var paint = new SKPaint { BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(picture, area.Left, area.Top, SKSamplingOptions.Default, paint);
        return area;
    }

    public override void Remove(SKRectI area)
    {
        base.Remove(area);
        // Only the place is given back; the old pixels stay until Add draws over them.
        packer.Free(area);
    }

    public override void Dispose()
    {
        DropSnapshot();
        surface.Dispose();
    }

    private void DropSnapshot()
    {
        // The shader is made from the image and would keep its pixels alive.
        DropShader();
        image?.Dispose();
        image = null;
    }
}
