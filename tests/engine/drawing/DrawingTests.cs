/*
 * Checks how SVG drawings are loaded and split into named pictures, and that these can be painted
 * from sprite sheets. Some tests read the real drawings in the content folder, so a change to
 * those files can call for new numbers here. Others write a small drawing to a temporary file,
 * through Picture or by themselves, and delete it afterwards.
 */
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using SkiaSharp;

namespace BrassKey.Engine.Tests.Drawing;

public sealed class DrawingTests
{
    private static readonly string Folder = Path.Combine(ContentFolder.Find().Root, "drawings");

    [Fact]
    public void Names_its_pictures_and_says_where_they_stand()
    {
        // The long name is needed because inside this namespace Drawing alone means the namespace
        // of the tests.
        var kit = Engine.Drawing.Drawing.Load(Path.Combine(Folder, "ui_kit.svg"));

        Assert.Equal(new SKSize(1080, 2130), kit.Size);
        Assert.Equal(SKRect.Create(30, 200, 560, 420), kit.Find("panel_card")!.Bounds);
        Assert.Equal(new Borders(90, 90, 90, 100), kit.Find("panel_card")!.Slice);
        Assert.Equal(SKRect.Create(630, 200, 420, 114), kit.Find("button_leaf_face")!.Bounds);
        Assert.Null(kit.Find("icon_coin")!.Slice);
        // A shape among the definitions is nothing to show.
        Assert.Null(kit.Find("gear_shape"));
        Assert.Contains("icon_coin", kit.Ids);
    }

    [Fact]
    public void Pictures_hang_by_their_joints()
    {
        // The unpainted rect counts towards the bounds and makes the picture 40 by 20. The pivot
        // at x 10 is then 10 / 40 = 0.25, and y 0, the upper edge, becomes 1, as pivots count from
        // the bottom. The translation does not matter, since the pivot is given in the group's own
        // coordinates.
        const string Lamp = """
            <svg viewBox="0 0 99 99"><g id="lamp" data-pivot="10 0" transform="translate(20 30)">
            <rect width="40" height="20" fill="none"/><path d="M0 0H9V9"/></g></svg>
            """;
        Assert.Equal(new Vector2(0.25f, 1), Picture(Lamp, "lamp").Pivot);
    }

    [Fact]
    public void What_is_drawn_by_reference_has_room_for_the_outline_it_is_given()
    {
        // The outline is set on the group, not on the path it refers to. Half of its width, 2,
        // goes on each side, so 10 to 20 by 10 to 30 grows to 8 to 22 by 8 to 32.
        const string Hat = """
            <svg viewBox="0 0 99 99"><defs><path id="felt" d="M10 10H20V30H10Z"/></defs>
            <g id="hat" stroke="#000" stroke-width="4"><use href="#felt"/></g></svg>
            """;
        Assert.Equal(SKRect.Create(8, 8, 14, 24), Picture(Hat, "hat").Bounds);
    }

    [Theory]
    [InlineData(null, "cannot be read")]
    [InlineData("no drawing", "cannot be read")]
    [InlineData("<svg viewBox='0 0 9 9'><g id='a'></svg>", "cannot be read")]
    [InlineData("<svg viewBox='0 0 9 9'><g id='a' data-slice='1 2 x 4'><path d='M0 0H9V9'/></g></svg>", "left top right bottom")]
    public void Refuses_what_it_cannot_read_by_name(string? text, string reason)
    {
        var file = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.svg");
        // For null no file is written, which tests a missing one. The delete at the end does not
        // mind, as File.Delete lets a missing file pass.
        if (text is not null) File.WriteAllText(file, text);
        try
        {
            var error = Assert.Throws<DrawingException>(() => Engine.Drawing.Drawing.Load(file));
            Assert.Contains(file, error.Message, StringComparison.Ordinal);
            Assert.Contains(reason, error.Message, StringComparison.Ordinal);
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>Each picture, packed beside others and drawn from there, looks as it does in the whole drawing.</summary>
    [Theory]
    [InlineData("ui_kit.svg", 1f)]
    [InlineData("hotel_furniture.svg", 1f)]
    [InlineData("hotel_building.svg", 0.5f)]
    public void Pictures_make_up_the_drawing_again(string file, float scale)
    {
        var drawing = Engine.Drawing.Drawing.Load(Path.Combine(Folder, file));
        // At scale 0.5 both bitmaps are 540 by 960.
        var info = new SKImageInfo((int)(1080 * scale), (int)(1920 * scale));
        using var whole = new SKBitmap(info);
        using (var canvas = new SKCanvas(whole))
        using (var svg = new Svg.Skia.SKSvg())
        {
            canvas.Scale(scale);
            canvas.DrawPicture(svg.Load(Path.Combine(Folder, file)));
        }

        using var sheets = new SpriteSheets();
        using var painter = new Painter(sheets);
        // Lips and faces of buttons have ids of their own, as button_leaf_face shows, and are kept
        // out of the repainting.
        var sprites = drawing.Ids.Select(id => new Sprite(id, drawing.Find(id)!)).Where(IsNoPartOfButton).ToArray();
        // The sprites are packed before the painter asks for them.
        sheets.Prepare(sprites);
        using var parts = new SKBitmap(info);
        using (var canvas = new SKCanvas(parts))
        {
            painter.Begin(canvas, scale, SKPoint.Empty);
            foreach (var sprite in sprites) painter.Draw(sprite, sprite.Place, Rgba.White);
            painter.End();
        }

        var (ours, theirs) = (parts.Pixels, whole.Pixels);
        // Small differences at soft edges are let pass: a pixel counts when its channels differ by
        // more than 120 in sum.
        var different = ours.Zip(theirs).Count(pair => Distance(pair.First, pair.Second) > 120);
        // At most one pixel in 200 may differ: 10368 of 2073600 at full scale.
        Assert.InRange(different, 0, ours.Length / 200);
    }

    /// <summary>
    /// The file is gone by the time the caller looks at the part, so what the tests read must have
    /// been loaded by then. A name that is not found comes back as null in spite of the mark, and
    /// the test fails where it uses it.
    /// </summary>
    private static DrawingPart Picture(string drawing, string name)
    {
        var file = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.svg");
        File.WriteAllText(file, drawing);
        try
        {
            return Engine.Drawing.Drawing.Load(file).Find(name)!;
        }
        finally
        {
            File.Delete(file);
        }
    }

    private static bool IsNoPartOfButton(Sprite sprite) =>
        !sprite.Name.EndsWith("_lip", StringComparison.Ordinal) && !sprite.Name.EndsWith("_face", StringComparison.Ordinal);

    /// <summary>
    /// Sums the differences in red, green and alpha, from 0 for equal to 765.
    /// </summary>
    private static int Distance(SKColor a, SKColor b) =>
        Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Alpha - b.Alpha);
}
