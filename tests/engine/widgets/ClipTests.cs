/*
 * Plays the clips of SpriteAnimator and ClipPlayer in templates made from JSON, moving the time of
 * a TestGame by hand. The first test follows which picture an Image shows, the second where an
 * object stands and when its callbacks run. Callbacks are registered before Play in both.
 */
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;

namespace BrassKey.Engine.Tests.Widgets;

public sealed class ClipTests
{
    [Fact]
    public void Pictures_follow_each_other_in_their_own_time()
    {
        const string drawing = """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9">
              <g id="a"><rect width="9" height="9"/></g><g id="b"><rect width="9" height="9"/></g><g id="c"><rect width="9" height="9"/></g>
            </svg>
            """;
        const string coin = """
            {"name": "coin", "image": "#a", "component": {"type": "SpriteAnimator", "first": "turn", "clips": [
              {"Name": "turn", "Loop": true, "Rate": 10, "Frames": ["#a", "#b", "#c"]},
              {"Name": "BREAK", "Rate": 10, "Frames": ["#c", "#b"]}]}}
            """;
        using var game = new TestGame(null, ("coin.svg", drawing), ("coin", coin));
        var item = AssetLibrary.Current.Load<Template>("coin")!.Create(game.Root);
        var (image, animator, ends) = (item.Need<Image>(), item.Need<SpriteAnimator>(), 0);

        // "#a" names no file, so it is looked up in the drawing that shares the template's name,
        // coin.
        Assert.Equal("coin#a", image.Sprite!.Name);
        game.Host.Advance(0.1);
        Assert.Equal("coin#b", image.Sprite.Name);
        // The clip has run for 1 frame. 0.1 seconds at rate 10 and speed 2 add 2 more, and the
        // offset adds 0.67 * 3 = 2.01. That makes 5.01, or 2.01 within the three frames, which is
        // "#c".
        animator.SetFloat("CycleOffset", 0.67f);
        animator.SetFloat("Speed", 2);
        game.Host.Advance(0.1);
        Assert.Equal("coin#c", image.Sprite.Name);

        animator.OnEnd("BREAK", () => ends++);
        animator.Play("BREAK");
        game.Host.Advance(1);
        // A clip without Loop stops on its last picture and reports its end once, though the
        // second goes on after it.
        Assert.Equal(("coin#b", 1), (image.Sprite.Name, ends));
        Assert.Null(animator.Playing);
    }

    [Fact]
    public void Objects_move_by_their_curves_and_call_at_the_right_moment()
    {
        const string room = """
            {"name": "room", "component": {"type": "ClipPlayer", "clips": [{"Name": "doorOpen", "Seconds": 0.5, "Parts": [
               {"Item": "door/leaf", "X": [[0, 0], [0.5, -100]], "Alpha": [[0, 1], [0.5, 0]]}]}]},
             "children": [{"name": "door", "children": [{"name": "leaf", "rect": [0, 7, 10, 10]}]}]}
            """;
        using var game = new TestGame(null, ("room", room));
        var item = AssetLibrary.Current.Load<Template>("room")!.Create(game.Root);
        var (player, leaf, told) = (item.Need<ClipPlayer>(), item.Find("door/leaf")!, new List<string>());
        // Halfway through the 0.5 seconds, X is halfway from 0 to -100. The callback must see the
        // leaf at -50, even though one Advance covers the whole clip.
        player.OnTime("doorOpen", 0.25f, () => told.Add($"half {leaf.Rect.AnchoredPosition.X:0}"));
        player.OnEnd("doorOpen", () => told.Add("open"));

        player.Play("doorOpen");
        game.Host.Advance(1);

        Assert.Equal(["half -50", "open"], told);
        // Y has no curve and keeps the 7 of the rect, while X and Alpha stay at their last values.
        Assert.Equal((new Vector2(-100, 7), 0), (leaf.Rect.AnchoredPosition, leaf.Alpha));
        Assert.Equal(0.5f, player.LengthOf("doorOpen"));
    }
}
