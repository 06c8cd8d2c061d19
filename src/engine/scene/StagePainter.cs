/*
 * Walks the tree depth first, painting a graphic before the children that cover it. Alpha
 * multiplies on the way down (0.5 below 0.5 gives 0.25), and an inactive or wholly faded object
 * ends its branch. Flipped turns the stage's upward y into the canvas's downward one.
 */
using System.Numerics;
using BrassKey.Engine.Drawing;
using SkiaSharp;

namespace BrassKey.Engine.Scene;

/// <summary>Draws a stage back to front.</summary>
internal static class StagePainter
{
    public static void Draw(Stage stage, Painter painter) => Draw(stage.Root, 1, painter);

    private static void Draw(SceneObject item, float alpha, Painter painter)
    {
        alpha *= item.Alpha;
        if (!item.Active || alpha <= 0) return;
        if (item.Graphic is { Enabled: true } graphic && graphic.Color.A > 0)
        {
            if (painter.Place(Flipped(Faced(graphic)), alpha))
                Stage.Guard(graphic, painter, static (component, target) => ((Graphic)component).Draw(target), "Draw");
        }

        if (item.ChildList.Count == 0) return;
        var mask = item.Mask is { Enabled: true } ? item.Mask : null;
        if (mask is not null)
        {
            // The window is in the object's own units, so the plain place is set again, without
            // the graphic's facing.
            painter.Place(Flipped(item.Rect.LocalToWorld), alpha);
            painter.PushClip(Window(mask));
        }

        for (var i = 0; i < item.ChildList.Count; i++) Draw(item.ChildList[i], alpha, painter);
        if (mask is not null) painter.PopClip();
    }

    private static SKRect Window(RectMask mask)
    {
        // With y negated the upper edge becomes the smaller number: corners (0, 0) and (100, 50)
        // with insets of 10 give left 10, top -40, right 90, bottom -10.
        var (min, max, inset) = (mask.Rect.LocalMin, mask.Rect.LocalMax, mask.Inset);
        return new SKRect(min.X + inset.Left, inset.Top - max.Y, max.X - inset.Right, -min.Y - inset.Bottom);
    }

    private static Matrix3x2 Faced(Graphic graphic)
    {
        var rect = graphic.Rect;
        // Scaling about the rectangle's centre, not the pivot, mirrors the graphic within its own
        // bounds; children aren't affected.
        return graphic.Facing == Vector2.One
            ? rect.LocalToWorld
            : Matrix3x2.CreateScale(graphic.Facing, (rect.LocalMin + rect.LocalMax) / 2) * rect.LocalToWorld;
    }

    /// <summary>The same place for points and canvas whose y runs down.</summary>
    private static Matrix3x2 Flipped(in Matrix3x2 place) =>
        new(place.M11, -place.M12, -place.M21, place.M22, place.M31, Stage.Height - place.M32);
}
