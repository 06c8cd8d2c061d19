/*
 * Checks how the effects and special images of the game behave on the canvas: flying coins, the
 * tapping finger, an image with its own touch area and a mask with a hole. Each test builds its
 * object on the canvas of a fresh PanelGame, moves the simulated clock and then looks at
 * positions, callbacks, touches or redrawing.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Game.Frame.Effects;
using BrassKey.Game.Frame.Widgets;
using SkiaSharp;

namespace BrassKey.Game.Tests.Frame.Effects;

public sealed class EffectTests : IDisposable
{
    private readonly PanelGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_flight_ends_the_one_before_without_its_callback()
    {
        var landed = new List<string>();
        var coin = PanelGame.Make<CoinParticle>("Utils/CoinParticle");
        coin.Fly(Vector2.Zero, new Vector2(100), 0.5f, 0, () => landed.Add("first"));
        game.Host.Advance(0.2);
        coin.Fly(new Vector2(300), new Vector2(500), 0.5f, 0.3f, () => landed.Add("second"));
        // This is 0.5 seconds after the first start, when the first flight would have landed. The
        // second still waits out its delay of 0.3 and rests at its own start.
        game.Host.Advance(0.3);
        Assert.Equal(new Vector2(300), coin.Rect.WorldPosition);
        game.Host.Advance(0.6);
        Assert.Equal(new Vector2(500), coin.Rect.WorldPosition);
        Assert.Equal(["second"], landed);
    }

    [Fact]
    public void The_finger_taps_in_one_rhythm_however_often_it_is_shown()
    {
        var taps = 0;
        var finger = PanelGame.Make<FingerEffect>("Utils/FingerEffect");
        finger.Show(FingerCtrlType.click);
        finger.Show(FingerCtrlType.click);
        // Only the end of "songkai" counts as a tap. A second rhythm left over from the first Show
        // would change the count of three.
        finger.skeleton.Puppet.Completed += motion => taps += motion == "songkai" ? 1 : 0;
        game.Host.Advance(2.8);
        Assert.Equal(3, taps);
    }

    [Fact]
    public void An_image_with_a_box_takes_fingers_only_there()
    {
        var item = new SceneObject("item", PanelGame.Panels.CanvasRoot.Object);
        item.Rect.Size = new Vector2(200);
        var image = item.Add<Collider2DImage>();
        image.Touch = true;
        // An offset of 90 still lies inside the item, which is 200 wide, but outside the box that
        // is added later.
        var corner = item.Rect.WorldPosition + new Vector2(90);
        game.Host.Step();
        Assert.Same(image, item.Stage.HitAt<Collider2DImage>(corner));

        image.currentCollider = item.Add<ContactBox>();
        Assert.Null(item.Stage.HitAt<Collider2DImage>(corner));
        Assert.Same(image, item.Stage.HitAt<Collider2DImage>(item.Rect.WorldPosition));
    }

    [Fact]
    public void A_mask_is_drawn_anew_when_its_hole_moves_or_grows()
    {
        var mask = new SceneObject("mask", PanelGame.Panels.CanvasRoot.Object).Add<HollowOutImage>();
        mask.Rect.Size = new Vector2(1000);
        Assert.True(IsChanged());
        Assert.False(IsChanged());
        mask.SetTarget(new Vector2(50), 300);
        Assert.True(IsChanged());
        mask.SetTarget(new Vector2(50), 200);
        Assert.True(IsChanged());

        // Looking uses up the change: the first look finds the new mask, the next finds nothing.
        // The second SetTarget keeps the place and alters only the size.
        bool IsChanged() => game.Host.Session.Look(new SKSizeI(1080, 1920), 1, SKPoint.Empty).Count > 0;
    }
}
