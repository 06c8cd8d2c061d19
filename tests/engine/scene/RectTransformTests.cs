/*
 * Checks how rectangles turn local places into stage places under rotated, mirrored, resized and
 * changed parents. Each test builds a few boxes and compares places worked out by hand, within a
 * hundredth.
 */
using System.Numerics;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Tests.Scene;

public sealed class RectTransformTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Positions_convert_through_turned_and_mirrored_parents()
    {
        var parent = game.Box("parent", new Vector2(300, 400), new Vector2(200, 100));
        parent.Rect.Rotation = 90;
        parent.Rect.Scale = new Vector2(-2, 2);
        var child = new SceneObject("child", parent);
        child.Rect.AnchoredPosition = new Vector2(10, 5);

        // Scaling makes (10, 5) into (-20, 10), and a quarter turn anticlockwise makes that (-10,
        // -20), which is added to (300, 400).
        AssertNear(new Vector2(290, 380), child.Rect.WorldPosition);
        AssertNear(new Vector2(10, 5), parent.Rect.ToLocal(child.Rect.WorldPosition));

        parent.Rect.AnchoredPosition += new Vector2(0, 100);
        // The place was read before the parent moved, so a remembered value would show here.
        AssertNear(new Vector2(290, 480), child.Rect.WorldPosition);
    }

    [Fact]
    public void Stretched_children_follow_their_parents_size()
    {
        var parent = game.Box("parent", new Vector2(500, 500), new Vector2(200, 100));
        var child = new SceneObject("child", parent);
        child.Rect.Stretch();
        child.Rect.OffsetMin = new Vector2(10, 20);
        child.Rect.OffsetMax = new Vector2(-30, 0);
        parent.Rect.Size = new Vector2(400, 200);

        // The parent now spans 300 to 700 and 400 to 600. The offsets leave 310 to 670 and 420 to
        // 600, so the size is (360, 180) and the centre (490, 510).
        AssertNear(new Vector2(360, 180), child.Rect.Size);
        AssertNear(new Vector2(10, 20), child.Rect.OffsetMin);
        AssertNear(new Vector2(490, 510), child.Rect.WorldPosition);
    }

    [Fact]
    public void An_object_keeps_its_place_under_a_new_parent()
    {
        var turned = game.Box("turned", new Vector2(700, 300), new Vector2(100));
        turned.Rect.Rotation = 30;
        turned.Rect.Scale = new Vector2(0.5f);
        var item = game.Box("item", new Vector2(120, 340), new Vector2(80, 40));
        item.Rect.Rotation = 350;
        item.Rect.Scale = new Vector2(-1, 1);
        // A corner is kept as well, because the centre alone wouldn't show a wrong angle, size or
        // mirroring.
        var corner = item.Rect.ToWorld(new Vector2(40, 20));

        item.SetParent(turned);

        AssertNear(new Vector2(120, 340), item.Rect.WorldPosition);
        AssertNear(corner, item.Rect.ToWorld(new Vector2(40, 20)));
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");
}
