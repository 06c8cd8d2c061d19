/*
 * Checks tweens, paths and sequences by stepping a headless game and reading the item's position
 * or turn. A step is a sixtieth of a second, so a tween of 0.1 seconds takes six. Callbacks write
 * words to log, whose order and count show what ran and how often; each test starts with an empty
 * log and a new item.
 */
using System.Numerics;
using BrassKey.Engine.Motion;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Tests.Motion;

public sealed class TweenTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly SceneObject item;
    private readonly List<string> log = [];

    public TweenTests() => item = new SceneObject("item", game.Root);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_tween_takes_its_time_and_completes_once()
    {
        item.Rect.TweenX(60, 0.1f).SetEase(Ease.Linear).SetDelay(0.1f).OnComplete(() => log.Add("done"));
        // Six steps of delay leave the item in place; three of the next six bring it half way, to
        // 30.
        game.Host.Step(6);
        Assert.Equal(0, item.Rect.AnchoredPosition.X, 0.001f);
        game.Host.Step(3);
        Assert.Equal(30, item.Rect.AnchoredPosition.X, 0.1f);
        game.Host.Step(3);
        Assert.Equal(60, item.Rect.AnchoredPosition.X);
        // More steps than needed, so a second completion would show in the log.
        game.Host.Step(5);
        Assert.Equal(["done"], log);
    }

    [Fact]
    public void Killing_stops_in_place_without_completion()
    {
        var tween = item.Rect.TweenX(60, 0.1f).SetEase(Ease.Linear).OnComplete(() => log.Add("done"));
        game.Host.Step(4);
        var place = item.Rect.AnchoredPosition.X;
        tween.Kill();
        game.Host.Step(10);
        Assert.Equal(place, item.Rect.AnchoredPosition.X);
        Assert.Empty(log);
    }

    [Fact]
    public void A_tween_without_length_completes_on_a_later_frame()
    {
        item.Rect.TweenX(60, 0).OnComplete(() => log.Add("done"));
        Tween.Path(item, new PathLine([Vector2.Zero]), 1, _ => { }).OnPoint(_ => log.Add("point"));
        // Even without length nothing completes inside the call that makes the tween, so callbacks
        // can still be added to it.
        Assert.Empty(log);
        game.Host.Step(2);
        Assert.Equal(["done", "point"], log);
    }

    [Theory]
    [InlineData(PathKind.Linear, false)]
    [InlineData(PathKind.CatmullRom, false)]
    [InlineData(PathKind.CatmullRom, true)]
    public void A_way_leads_through_its_points_and_a_closed_one_back_to_the_first(PathKind kind, bool closed)
    {
        Vector2[] points = [new(0, 0), new(100, 0), new(100, 100), new(0, 100)];
        var way = new PathLine(points, kind, closed);
        // A closed way counts its first point again at the end, so four points give five lengths.
        Assert.Equal(closed ? [.. points, points[0]] : points, way.PointLengths.Select(way.At));
    }

    [Theory]
    [InlineData(LoopType.Restart, 2, 10f)]
    [InlineData(LoopType.Yoyo, 2, 0f)]
    [InlineData(LoopType.Yoyo, 3, 10f)]
    [InlineData(LoopType.Incremental, 3, 30f)]
    public void Loops_end_where_their_kind_says(LoopType type, int loops, float end)
    {
        // X runs as a single tween and Y inside a sequence, and both must end alike: two yoyo
        // passes return to 0, three incremental ones add up to 30.
        item.Rect.TweenX(10, 0.1f).SetLoops(loops, type);
        Sequence.Create(item).Append(item.Rect.TweenY(10, 0.1f)).SetLoops(loops, type);
        game.Host.Advance(0.1 * loops);
        game.Host.Step();
        Assert.Equal(end, item.Rect.AnchoredPosition.X, 0.01f);
        Assert.Equal(end, item.Rect.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void A_sequence_keeps_its_time_line_through_every_pass()
    {
        // A pass lasts 0.2 seconds, or 12 steps. The inserted call counts from the start of the
        // pass, so it falls into the wait though it was added last.
        Sequence.Create(item)
            .AppendCall(() => log.Add("start"))
            .Append(item.Rect.TweenX(10, 0.1f).OnComplete(() => log.Add("there")))
            .AppendWait(0.1f)
            .AppendCall(() => log.Add("end"))
            .InsertCall(0.15f, () => log.Add("between"))
            .SetLoops(2)
            .OnComplete(() => log.Add("done"));
        game.Host.Step(15);
        Assert.Equal(5, item.Rect.AnchoredPosition.X, 5f);
        game.Host.Step(20);
        Assert.Equal(["start", "there", "between", "end", "start", "there", "between", "end", "done"], log);
    }

    [Fact]
    public void A_walk_meets_every_point_at_constant_speed()
    {
        item.Rect.TweenPath([new Vector2(30, 0), new Vector2(30, 90)], 1.2f).OnPoint(point => log.Add($"{point}")).SetEase(Ease.Linear);
        game.Host.Step(2);
        Assert.Equal(["0"], log);
        game.Host.Step(34);
        Assert.Equal(["0", "1"], log);
        // The way is 30 + 90 = 120 units in 1.2 seconds. After 36 steps, or 0.6 seconds, 60 are
        // done: 30 along x and 30 along y.
        Assert.Equal(30, item.Rect.AnchoredPosition.Y, 0.1f);
        game.Host.Step(60);
        Assert.Equal(["0", "1", "2"], log);
    }

    [Fact]
    public void Turns_go_their_way_round()
    {
        item.Rect.Rotation = 350;
        item.Rect.TweenRotation(10, 0.1f).SetEase(Ease.Linear);
        game.Host.Step(3);
        // From 350 to 10 the short way is 20 degrees, so the middle is 360, not 180.
        Assert.Equal(0, item.Rect.Rotation % 360, 0.1f);
        game.Host.Step(5);
        item.Rect.TweenRotation(90, 0.1f, Turn.Added);
        game.Host.Step(8);
        // The first turn has to end at 10 and not at 370, or adding 90 would give 460 here.
        Assert.Equal(100, item.Rect.Rotation, 0.1f);
    }

    [Fact]
    public void Tweens_end_silently_with_their_object_but_run_while_it_is_off()
    {
        var other = new SceneObject("other", game.Root);
        other.Rect.TweenX(10, 0.1f).OnComplete(() => log.Add("never"));
        item.Rect.TweenX(10, 0.1f).OnComplete(() => log.Add("done"));
        item.Active = false;
        game.Host.Step(2);
        // Destroyed after two of its six steps, so its completion must not be heard.
        other.Destroy();
        game.Host.Step(10);
        Assert.Equal(["done"], log);
    }
}
