/*
 * Draws saved pictures into a grid of fixed cells on a white bitmap, writes each one's file name
 * beneath it and stores the result as a single PNG. The sheet's size follows from the picture
 * count, and a picture's index alone decides its cell.
 */
using BrassKey.Engine.Assets;
using SkiaSharp;

namespace BrassKey.Workbench.Play;

/// <summary>All pictures of a walk on one sheet, to be looked over at a glance.</summary>
internal static class ContactSheet
{
    private const int Columns = 6;
    private const int Width = 360;
    private const int Height = 640;
    private const int Margin = 30;

    /// <param name="pictures">Their files; the sheet calls them by these names.</param>
    /// <param name="file">Where the sheet goes.</param>
    public static void Save(IReadOnlyList<string> pictures, string file)
    {
        // Rounds up, so a last row that isn't full still gets its height: 7 pictures give (7 + 5)
        // / 6 = 2 rows.
        var rows = (pictures.Count + Columns - 1) / Columns;
        using var sheet = new SKBitmap(Math.Min(pictures.Count, Columns) * (Width + Margin), rows * (Height + Margin));
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.FromFile(Path.Combine(ContentFolder.Find().Root, "fonts", "Literata-Regular.ttf")), Margin * 0.7f);
        using var ink = new SKPaint { IsAntialias = true };
        canvas.Clear(SKColors.White);
        for (var i = 0; i < pictures.Count; i++)
        {
            using var picture = SKImage.FromEncodedData(pictures[i]);
            // Fills rows from the left: picture 7 lands in column 1 of row 1, at x = 390 + 15 and
            // y = 670. Other proportions are stretched to the cell.
            var place = SKRect.Create((i % Columns * (Width + Margin)) + (Margin / 2), i / Columns * (Height + Margin), Width, Height);
            canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(Path.GetFileNameWithoutExtension(pictures[i]), place.Left, place.Bottom + (Margin * 0.75f), SKTextAlign.Left, font, ink);
        }

        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
