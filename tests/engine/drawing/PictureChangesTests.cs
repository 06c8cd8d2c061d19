/*
 * Checks that a bitmap brought up to date piece by piece equals the same scene drawn whole. After
 * each step Look names the areas that changed and Redraw paints just those into the bitmap, so no
 * step may be left out. The changes run in order on one scene, each starting from what the ones
 * before left.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using SkiaSharp;

namespace BrassKey.Engine.Tests.Drawing;

public sealed class PictureChangesTests
{
    [Fact]
    public void An_updated_picture_looks_as_if_drawn_anew()
    {
        using var game = new TestGame();
        var wall = Fill(game, "wall", "#345678", new Vector2(540, 960), new Vector2(1080, 1920));
        var window = Fill(game, "window", "#fedcba", new Vector2(300, 900), new Vector2(200, 300));
        var guest = Fill(game, "guest", "#112233", new Vector2(350, 950), new Vector2(100, 100), window);
        var text = game.Box("text", new Vector2(700, 400), new Vector2(300, 100)).Add<Label>();
        var fly = Fill(game, "fly", "#ffffff80", new Vector2(320, 900), new Vector2(3, 3));
        (SceneObject? late, RectMask? mask) = (null, null);

        using var bitmap = new SKBitmap(1080, 1920);
        using var canvas = new SKCanvas(bitmap);
        Assert.Equal(1, Drawn(isNew: true));

        // What happens, and how much of the picture may be drawn for it.
        foreach (var (change, most) in new (Action, double)[]
        {
            (() => { }, 0),
            (() => guest.Rect.AnchoredPosition += new Vector2(30, 20), 0.01),
            (() => text.Text = "Room 12", 0.05),
            (() => text.Color = Rgba.Black, 0.05),
            (() => (text.Color, guest.Rect.AnchoredPosition) = (Rgba.White, guest.Rect.AnchoredPosition + new Vector2(5, 5)), 0.05),
            (() => mask = window.Add<RectMask>(), 0.05),
            (() => mask!.Inset = new Borders(150, 0, 0, 0), 0.05),
            (() => guest.Rect.Rotation = 30, 0.05),
            (() => window.Alpha = 0.5f, 0.05),
            (() => late = Fill(game, "late", "#00ff0080", new Vector2(320, 950), new Vector2(90, 90)), 0.05),
            (() => late!.ToBack(), 1),
            (() => wall.ToFront(), 1),
            (() => guest.Rect.AnchoredPosition = default, 0),
            (() => late!.Rect.WorldPosition = new Vector2(900, 100), 0),
            (() => wall.Active = false, 1),
            (() => window.Destroy(), 0.05),
        })
        {
            // What stands still behind somebody who moves is put together once, and shall be found as it is.
            for (var step = 0; step < 130; step++)
            {
                // Moving the fly by one unit keeps a small spot changing while the rest stands
                // still.
                fly.Rect.AnchoredPosition = new Vector2(320 + (step % 2), 900);
                game.Host.Step();
                // The share is ignored here, but the call keeps the bitmap in step with the scene.
                Drawn(isNew: false);
            }

            change();
            game.Host.Step();
            // The limits are shares of 2,073,600 pixels. Moving the 100 by 100 guest by (30, 20)
            // touches a box of 130 by 120, or 0.0075, below its 0.01. Moves behind the opaque
            // wall, once it is in front, must cost nothing.
            Assert.InRange(Drawn(isNew: false), 0, most);
            using var whole = game.Host.Picture();
            // Compared byte for byte, so a rounding difference in one pixel fails too.
            Assert.True(bitmap.GetPixelSpan().SequenceEqual(whole.GetPixelSpan()), "It is another picture.");
        }

        double Drawn(bool isNew)
        {
            var areas = game.Host.Session.Look(new SKSizeI(1080, 1920), 1, SKPoint.Empty);
            // The bitmap starts empty, so the first call paints all of it whatever Look answers.
            if (isNew) areas = [SKRectI.Create(1080, 1920)];
            foreach (var area in areas) game.Host.Session.Redraw(canvas, area, 1, SKPoint.Empty, SKColors.Transparent);
            // Overlapping areas count twice in this sum.
            return areas.Sum(area => area.Width * area.Height) / (1080.0 * 1920);
        }
    }

    private static SceneObject Fill(TestGame game, string name, string colour, Vector2 place, Vector2 size, SceneObject? parent = null)
    {
        var item = game.Box(name, place, size, parent);
        item.Add<Fill>().Color = Rgba.Parse(colour);
        return item;
    }
}
