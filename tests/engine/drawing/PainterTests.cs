/*
 * Draws small SVG pictures with a Painter into a 1080 by 1920 bitmap and checks single pixels of
 * the result. A test hands its calls to Draw, which clears the canvas and puts them between Begin
 * and End; Letters then turns chosen pixels into a string such as "RG..", with a dot where nothing
 * is. Two tests look at costs instead: the memory a frame allocates, and the pixels the sprite
 * sheets hold.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using BrassKey.Engine.Drawing;
using SkiaSharp;

namespace BrassKey.Engine.Tests.Drawing;

public sealed class PainterTests : IDisposable
{
    /// <summary>Red, green, blue and yellow squares of 50 units.</summary>
    private const string Squares = """
        <svg viewBox="0 0 200 100">
          <g id="squares"><path d="M0 0H50V50H0Z" fill="#f00"/><path d="M50 0H100V50H50Z" fill="#0f0"/>
            <path d="M0 50H50V100H0Z" fill="#00f"/><path d="M50 50H100V100H50Z" fill="#ff0"/></g>
          <g id="framed" data-slice="10 10 10 10"><rect x="100" width="100" height="100" fill="#f00"/>
            <rect x="110" y="10" width="80" height="80" fill="#fff"/></g>
          <g id="large"><rect width="900" height="700" fill="none"/><path d="M0 0H900V20H0Z" fill="#f00"/><path d="M500 400H503V403H500Z" fill="#00f"/></g>
        </svg>
        """;

    private readonly SpriteSheets sheets = new();
    private readonly Painter painter;
    private readonly Engine.Drawing.Drawing drawing = Load(Squares);
    private readonly SKBitmap bitmap = new(1080, 1920);
    private readonly SKCanvas canvas;

    public PainterTests()
    {
        painter = new Painter(sheets);
        canvas = new SKCanvas(bitmap);
    }

    private Sprite Picture => new("squares", drawing.Find("squares")!);

    public void Dispose()
    {
        painter.Dispose();
        sheets.Dispose();
        canvas.Dispose();
        bitmap.Dispose();
    }

    /// <summary>The colours in the middles of the four squares of a picture at (100, 100); a dot where nothing is.</summary>
    [Theory]
    [InlineData(FillKind.Whole, 0, "RGBY")]
    [InlineData(FillKind.FromLeft, 0.5, "R.B.")]
    [InlineData(FillKind.FromRight, 0.5, ".G.Y")]
    [InlineData(FillKind.FromTop, 0.5, "RG..")]
    [InlineData(FillKind.FromBottom, 0.8, "RGBY")]
    [InlineData(FillKind.FromBottom, 0.7, "..BY")]
    [InlineData(FillKind.Clockwise, 0, "....")]
    [InlineData(FillKind.Clockwise, 0.25, ".G..")]
    [InlineData(FillKind.Clockwise, 0.4, ".G.Y")]
    [InlineData(FillKind.CounterClockwise, 0.5, "R.B.")]
    [InlineData(FillKind.CounterClockwise, 1, "RGBY")]
    public void Shows_the_filled_part(FillKind kind, float amount, string seen)
    {
        // The picture covers 100 to 200 both ways. FromBottom at 0.8 reaches up to y 120 and
        // includes the upper points at 125; 0.7 stops at 130 and misses them. The round kinds
        // start at the top: 0.4 clockwise is 144 degrees, just past the lower right point at 135.
        Draw(() => painter.Draw(Picture, At(100, 100, 100), Rgba.White, new SpriteLook { Fill = kind, FillAmount = amount }));
        Assert.Equal(seen, Letters((125, 125), (175, 125), (125, 175), (175, 175)));
    }

    [Fact]
    public void Repeats_a_texture_beyond_its_edges()
    {
        // From the middle of one picture to the middle of the next: the squares change places.
        Draw(() => painter.Texture(Picture, At(0, 0, 200), new SKRect(-0.5f, 0.5f, 0.5f, 1.5f), Rgba.White));
        // The left half shows u from -0.5 to 0, which wraps to 0.5 to 1. Pixel (50, 50) has u
        // -0.25 and v 0.75, so it shows the lower right square, yellow.
        Assert.Equal("YBGR", Letters((50, 50), (150, 50), (50, 150), (150, 150)));
        Assert.Equal("YB", Letters((97, 50), (102, 50)));
    }

    [Fact]
    public void Keeps_sliced_borders_in_their_size()
    {
        Draw(() => painter.Draw(new Sprite("framed", drawing.Find("framed")!), new SKRect(0, 0, 600, 300), Rgba.White));
        // Stretched as a whole, the left border would be 60 wide and the lower one 30 high, and
        // (15, 150) and (300, 285) would be red.
        Assert.Equal("RWRWR", Letters((5, 150), (15, 150), (300, 5), (300, 285), (595, 295)));
    }

    /// <summary>Only the parts in which it shows anything are drawn.</summary>
    [Fact]
    public void Leaves_nothing_of_a_large_picture_out()
    {
        Draw(() => painter.Draw(new Sprite("large", drawing.Find("large")!), new SKRect(0, 0, 900, 700), Rgba.White));
        Assert.Equal("RRR.B.", Letters((5, 10), (450, 10), (895, 10), (450, 300), (501, 401), (895, 695)));
    }

    [Fact]
    public void Clips_to_a_turned_rectangle_and_forgets_it_again()
    {
        Draw(() =>
        {
            // The left matrix acts first: the square turns about its own middle and then moves to
            // (500, 500).
            painter.Place(Matrix3x2.CreateRotation(MathF.PI / 4) * Matrix3x2.CreateTranslation(500, 500), 1);
            painter.PushClip(At(-100, -100, 200));
            // The clip keeps the place it was pushed with, though the red fill is drawn under
            // another one.
            painter.Place(Matrix3x2.Identity, 1);
            painter.Fill(At(0, 0, 1000), Rgba.Parse("#ff0000"));
            painter.PopClip();
            painter.Fill(At(0, 0, 10), Rgba.Parse("#0000ff"));
        });
        // Corners of the turned square lie 141 from the middle, so (500, 370) at 130 is inside.
        // (410, 410) is outside, though both the unturned square and the box round the turned one
        // contain it.
        Assert.Equal("RR..B", Letters((500, 370), (370, 500), (410, 410), (590, 590), (5, 5)));
    }

    [Fact]
    public void Changes_colours_as_the_look_says()
    {
        Draw(() =>
        {
            painter.Place(Matrix3x2.Identity, 0.5f);
            painter.Draw(Picture, At(0, 0, 100), Rgba.White.WithAlpha(0.5f));
            painter.Place(Matrix3x2.Identity, 1);
            painter.Draw(Picture, At(200, 0, 100), Rgba.White, new SpriteLook { Solid = 1, SolidColour = Rgba.Parse("#0000ff") });
            painter.Draw(Picture, At(400, 0, 100), Rgba.White, new SpriteLook { Grey = 1 });
            var outline = new SpriteLook { OutlineColour = Rgba.Parse("#ffff00"), OutlineDistance = new Vector2(5, -5) };
            painter.Draw(Picture, At(600, 20, 100), Rgba.White, outline);
        });
        // Both alphas multiply: 0.5 * 0.5 * 255 is about 64.
        Assert.InRange(bitmap.GetPixel(25, 25).Alpha, 62, 66);
        Assert.Equal("BB", Letters((225, 25), (275, 75)));
        var grey = bitmap.GetPixel(475, 25);
        Assert.True(grey.Red == grey.Green && grey.Green == grey.Blue && grey.Red > 100, grey.ToString());
        // The picture begins at x 600 and y 20. The outline shows 3 units outside on the left and
        // above, lies beneath the picture at (605, 25) and is gone 8 units out.
        Assert.Equal("YYR.", Letters((597, 60), (650, 17), (605, 25), (592, 60)));
    }

    [Fact]
    public void Draws_a_much_enlarged_picture_sharp()
    {
        // One small frame comes first, then three at eight times the size, of which the last is
        // judged. The edge between red and green falls at 50 * 8 = 400, and a blend there would
        // give neither letter.
        for (var frame = 0; frame < 4; frame++) Draw(() => painter.Draw(Picture, At(0, 0, frame == 0 ? 100 : 800), Rgba.White));
        Assert.Equal("RG", Letters((399, 100), (400, 100)));
    }

    [Fact]
    public void A_steady_frame_makes_no_garbage()
    {
        var sprite = Picture;
        var look = new SpriteLook { Grey = 0.5f, Fill = FillKind.Clockwise, FillAmount = 0.6f, Shine = 0.5f };
        // Begin and End are called directly, since a capturing lambda for Draw would itself
        // allocate.
        void Frame()
        {
            painter.Begin(canvas, 1, SKPoint.Empty);
            for (var i = 0; i < 50; i++) painter.Draw(sprite, At(i * 10, i * 10, 100), Rgba.White);
            painter.PushClip(At(0, 0, 300));
            painter.Draw(sprite, At(0, 0, 200), Rgba.White, look);
            painter.PopClip();
            painter.Fill(At(0, 0, 20), Rgba.Black);
            painter.End();
        }

        for (var i = 0; i < 5; i++) Frame();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 20; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Forgotten_pictures_give_their_place_back_and_shown_ones_keep_theirs()
    {
        var kept = Picture;
        for (var i = 0; i < 12; i++)
        {
            ShowOnce(kept, i);
            GC.Collect();
            // These pixels were drawn before this pass's collection, so they show whether the
            // earlier ones left the kept picture whole.
            Assert.Equal("RGBY", Letters((25, 25), (75, 25), (25, 75), (75, 75)));
        }

        // Twelve scenes of about two million pixels come to over 24 million, so the limit holds
        // only if forgotten ones make room.
        Assert.InRange(sheets.PixelCount, 1, 10_000_000);
    }

    /// <summary>
    /// Stays a call of its own, so that no reference to the scene is left in the caller's frame
    /// when it collects.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void ShowOnce(Sprite kept, int number)
    {
        var svg = $"<svg viewBox='0 0 1080 1920'><g id='scene'><rect width='1080' height='{1900 + number}'/></g></svg>";
        var scene = new Sprite("scene", Load(svg).Find("scene")!);
        Draw(() =>
        {
            painter.Draw(scene, scene.Place, Rgba.White);
            painter.Draw(kept, At(0, 0, 100), Rgba.White);
        });
    }

    private static Engine.Drawing.Drawing Load(string svg)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, svg);
        try
        {
            return Engine.Drawing.Drawing.Load(file);
        }
        finally
        {
            File.Delete(file);
        }
    }

    private static SKRect At(float x, float y, float size) => SKRect.Create(x, y, size, size);

    private void Draw(Action draw)
    {
        canvas.Clear(SKColors.Transparent);
        painter.Begin(canvas, 1, SKPoint.Empty);
        draw();
        painter.End();
    }

    private string Letters(params (int X, int Y)[] points) =>
        string.Concat(points.Select(point => Letter(bitmap.GetPixel(point.X, point.Y))));

    /// <summary>
    /// The order matters: transparency comes first, and yellow before red and green, as it meets
    /// their tests too. Opaque colours with no channel above 200, such as black, give '?'.
    /// </summary>
    private static char Letter(SKColor colour) => colour switch
    {
        { Alpha: < 50 } => '.',
        { Red: > 200, Green: > 200, Blue: > 200 } => 'W',
        { Red: > 200, Green: > 200 } => 'Y',
        { Red: > 200 } => 'R',
        { Green: > 200 } => 'G',
        { Blue: > 200 } => 'B',
        _ => '?',
    };
}
