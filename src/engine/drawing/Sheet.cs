using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Many pictures on one, on the graphics card where there is one. Drawn together they cost little.</summary>
internal sealed class Sheet : IDisposable
{
    private const int WhiteSize = 4;

    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKSurface surface;
    private readonly ShelfPacker packer;
    private readonly SKRectI white;
    private SKImage? image;
    private SKShader? shader;

    public Sheet(GRRecordingContext? context, int width, int height)
    {
        Pixels = (long)width * height;
        IsOnCard = context is not null;
        surface = (context is null
            ? SKSurface.Create(new SKImageInfo(width, height))
            : SKSurface.Create(context, false, new SKImageInfo(width, height, SKColorType.Rgba8888)))
            ?? throw new OutOfMemoryException($"There is no memory for pictures of {width} x {height} pixels.");
        surface.Canvas.Clear(SKColors.Transparent);
        packer = new ShelfPacker(width, height);
        white = packer.Place(WhiteSize, WhiteSize)!.Value;
        using var paint = new SKPaint { Color = SKColors.White };
        surface.Canvas.DrawRect(white, paint);
    }

    /// <summary>What a sheet is larger than the one picture that it is made for.</summary>
    public static int Extra => WhiteSize;

    public long Pixels { get; }

    public bool IsOnCard { get; }

    public int Pictures { get; private set; }

    /// <summary>A spot in plain white, so that areas of one colour are drawn together with the pictures.</summary>
    public SKPoint White => new(white.MidX, white.MidY);

    public SKImage Image => image ??= surface.Snapshot();

    public SKShader Shader => shader ??= Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth);

    public SKRectI? Add(SKImage picture)
    {
        if (packer.Place(picture.Width, picture.Height) is not { } area) return null;
        Pictures++;
        // As long as a snapshot lives, each change would copy the whole sheet.
        DropSnapshot();
        using var paint = new SKPaint { BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(picture, area.Left, area.Top, SKSamplingOptions.Default, paint);
        return area;
    }

    public void Remove(SKRectI area)
    {
        Pictures--;
        packer.Free(area);
    }

    public void Dispose()
    {
        DropSnapshot();
        surface.Dispose();
    }

    private void DropSnapshot()
    {
        shader?.Dispose();
        image?.Dispose();
        (shader, image) = (null, null);
    }
}
