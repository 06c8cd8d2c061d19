using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>Pictures to draw with, on the graphics card where there is one. Those of one sheet cost little together.</summary>
internal abstract class Sheet(SKSizeI size, bool isOnCard) : IDisposable
{
    /// <summary>The side of the white spot that each sheet has in its first corner.</summary>
    public const int WhiteSize = 4;

    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private SKShader? shader;

    public long Pixels { get; } = (long)size.Width * size.Height;

    public bool IsOnCard => isOnCard;

    public int Pictures { get; protected set; }

    /// <summary>A spot in plain white, so that areas of one colour are drawn together with the pictures.</summary>
    public static SKPoint White => new(WhiteSize / 2f, WhiteSize / 2f);

    public abstract SKImage Image { get; }

    public SKShader Shader => shader ??= Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth);

    public virtual void Remove(SKRectI area) => Pictures--;

    public virtual void Dispose() => DropShader();

    protected void DropShader()
    {
        shader?.Dispose();
        shader = null;
    }
}
