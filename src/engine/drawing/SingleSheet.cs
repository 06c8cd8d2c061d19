using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>One large picture, which goes to the card as it is: by way of another sheet it would take up a whole frame.</summary>
internal sealed class SingleSheet : Sheet
{
    /// <param name="context">The card, if there is one.</param>
    /// <param name="picture">A large picture's pixels. The sheet takes them over.</param>
    public SingleSheet(GRRecordingContext? context, SKImage picture)
        : base(picture.Info.Size, context is not null)
    {
        Pictures = 1;
        Image = picture;
        if (context is not GRContext card) return;
        Image = picture.ToTextureImage(card) ?? throw new OutOfMemoryException($"There is no memory for a picture of {picture.Width} x {picture.Height} pixels.");
        picture.Dispose();
    }

    public override SKImage Image { get; }

    public override void Dispose()
    {
        base.Dispose();
        Image.Dispose();
    }
}
