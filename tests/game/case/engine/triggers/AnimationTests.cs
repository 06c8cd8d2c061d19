/*
 * Plays the animation components of a trigger object on a host whose time the tests move by hand,
 * and checks the object part way and at the end. Scene builds two triggers: "it", which carries
 * the components under test, and "done", which is hidden and has id 9. Play starts an animation by
 * its id and names "done" as the one who waits. So "done" turning active means that the animation
 * has ended and made its call.
 */
using BrassKey.Engine;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Triggers.Animations;
using BrassKey.Game.Case.Engine.Triggers.Model;
using static BrassKey.Game.Tests.Case.Engine.Triggers.TriggerScene;

namespace BrassKey.Game.Tests.Case.Engine.Triggers;

public sealed class AnimationTests
{
    private static TriggerScene Scene(string component, string shows = "\"image\": \"ui_kit#icon_coin\"") => new(
        $$"""{"name": "it", "rect": [10, 0, 100, 100], {{shows}}, "trigger": {}, "component": [{{component}}]}""",
        Thing("done", "\"id\": 9", ", \"active\": false"));

    /// <summary>
    /// With several animations on the object, the returned flag is that of the one Need finds,
    /// whichever id was played.
    /// </summary>
    private static bool Play(TriggerScene scene, int id = 0)
    {
        scene["it"].AnimaitonOperate(AnimationOperationType.Play, id, scene["done"]);
        return scene["it"].Object.Need<BaseAnimation_Trigger>().OnPlayMode;
    }

    [Fact]
    public void A_move_goes_out_and_back_and_then_shows_who_waits()
    {
        // The move starts after 0.5 seconds and takes one second each way, two loops being out and
        // back once: x is 60 at 1.0, 110 at 1.5 and 10 again from 2.5 on.
        using var scene = Scene("""{"type": "DoMove_Trigger", "EndPosition": [110, 0, 0], "loops": 2, "startDelayTime": 0.5}""");
        var move = scene["it"].Object.Need<DoMove_Trigger>();

        Assert.True(Play(scene));
        scene.Host.Advance(1);
        Assert.Equal(60, scene["it"].Rect.AnchoredPosition.X, 1);
        // Starting it while it runs changes nothing: id 9 still waits, the start is still 10 and
        // not the present 60, and the time runs on.
        move.PlayAnimation(null);
        Assert.Equal(9, move.callTriggerID);
        Assert.Equal([10, 0, 0], move.GetStartPos());
        scene.Host.Advance(0.5);
        Assert.Equal((110f, false), (MathF.Round(scene["it"].Rect.AnchoredPosition.X), scene["done"].Object.Active));
        scene.Host.Advance(1.6);
        Assert.Equal((10f, true, false), (scene["it"].Rect.AnchoredPosition.X, scene["done"].Object.Active, move.OnPlayMode));
    }

    /// <summary>
    /// Half way through its one second a move stands at 60 and a scale at 2. Turns take the short
    /// way: 270 is reached over -90, so half is -45 or 315, and 720 is no turn at all. Stop puts a
    /// move back to 10 unless stopResetPos is false, but a scale returns to 1 even then. Kill
    /// leaves the move where it is.
    /// </summary>
    [Theory]
    [InlineData("""{"type": "DoMove_Trigger", "EndPosition": [110, 0, 0]}""", AnimationOperationType.Stop, "10 0 1")]
    [InlineData("""{"type": "DoMove_Trigger", "EndPosition": [110, 0, 0], "stopResetPos": false}""", AnimationOperationType.Stop, "60 0 1")]
    [InlineData("""{"type": "DoMove_Trigger", "EndPosition": [110, 0, 0]}""", AnimationOperationType.Kill, "60 0 1")]
    [InlineData("""{"type": "DoScale_Trigger", "EndScale": [3, 3, 1], "stopResetPos": false}""", AnimationOperationType.Stop, "10 0 1")]
    [InlineData("""{"type": "DoScale_Trigger", "EndScale": [3, 3, 1]}""", AnimationOperationType.Pause, "10 0 2")]
    [InlineData("""{"type": "DoRotate_Trigger", "EndRotate": [0, 0, 270]}""", AnimationOperationType.Pause, "10 315 1")]
    [InlineData("""{"type": "DoRotate_Trigger", "EndRotate": [0, 0, 720]}""", AnimationOperationType.Pause, "10 0 1")]
    [InlineData("""{"type": "DoPath_Trigger", "wayPoints": [[60, 0, 0], [60, 50, 0]], "pathType": "Linear"}""", AnimationOperationType.Pause, "60 0 1")]
    public void Half_way_it_is_stopped_killed_or_paused(string animation, AnimationOperationType operation, string place)
    {
        using var scene = Scene(animation);
        var rect = scene["it"].Rect;

        Play(scene);
        scene.Host.Advance(0.5);
        scene["it"].AnimaitonOperate(operation, 0, null);
        // More time passes here so that an animation still running would be noticed.
        scene.Host.Advance(0.5);

        Assert.Equal(place, $"{MathF.Round(rect.AnchoredPosition.X)} {MathF.Round(rect.Rotation) % 360} {MathF.Round(rect.Scale.X)}");
    }

    [Fact]
    public void A_colour_changes_and_is_remembered_as_text()
    {
        using var scene = Scene("""{"type": "DOColor_Trigger", "EndColor": "#FF0000", "loops": 1}""");

        Play(scene);
        scene.Host.Advance(1.1);

        Assert.Equal(new Rgba(1, 0, 0), scene["it"].GetCurrentColor());
        // The start colour is kept from before the change, as eight digits with alpha.
        Assert.Equal("#FFFFFFFF", scene["it"].Object.Need<DOColor_Trigger>().GetStartColor());
    }

    [Fact]
    public void Pictures_follow_each_other_from_the_second_on()
    {
        using var scene = Scene("""
            {"type": "DoFrameAnim_Trigger", "animID": 3, "spriteAtlas": ["ui_kit#icon_coin", "ui_kit#icon_diamond", "ui_kit#icon_star"],
             "interval": 0.5, "loops": 1}
            """);
        var (image, pictures) = (scene["it"].Object.Need<Image>(), scene["it"].Object.Need<DoFrameAnim_Trigger>().spriteAtlas);

        Play(scene, 3);
        // Samples fall in the middle of the intervals, at 0.25, 0.75, 1.25 and 1.75 seconds, away
        // from the changes of picture at 0.5 and 1.0. The last picture stays up after the call was
        // made.
        scene.Host.Advance(0.25);
        var shown = new List<int>();
        for (var i = 0; i < 4; i++)
        {
            shown.Add(pictures.IndexOf(image.Sprite!));
            Assert.Equal(i == 3, scene["done"].Object.Active);
            scene.Host.Advance(0.5);
        }

        Assert.Equal([0, 1, 2, 2], shown);
    }

    /// <summary>
    /// Two loops of 0.6 seconds end at 1.2, before 1.3. With -1 loops and autoKill the clip is over
    /// after one pass, before 0.7, and calls nobody, hence the null.
    /// </summary>
    [Theory]
    [InlineData(2, false, 1.3, 20)]
    [InlineData(-1, true, 0.7, null)]
    public void A_clip_plays_as_often_as_asked(int loops, bool autoKill, double time, int? shownAt)
    {
        // The bool is spelled out because C# would write True, which is not valid JSON.
        using var scene = Scene($$"""
            {"type": "DoAnimation_Trigger", "animationName": "hop", "loops": {{loops}}, "autoKill": {{(autoKill ? "true" : "false")}} },
            {"type": "ClipPlayer", "Clips": [{"Name": "hop", "Seconds": 0.6, "Parts": [{"Y": [[0, 0], [0.6, 20]]}]}]}
            """);
        var clip = scene["it"].Object.Need<DoAnimation_Trigger>();

        Play(scene);
        scene.Host.Advance(0.5);
        Assert.True(clip.OnPlayMode);
        scene.Host.Advance(time - 0.5);

        Assert.Equal((false, shownAt is not null), (clip.OnPlayMode, scene["done"].Object.Active));
        Assert.Equal(20, scene["it"].Rect.AnchoredPosition.Y, 1);
    }

    [Fact]
    public void A_figure_does_one_thing_at_a_time_as_often_as_asked()
    {
        using var scene = Scene(
            """
            {"type": "DoSkeleton_Trigger", "animID": 1, "animationName": "cemian", "loops": 2},
            {"type": "DoSkeleton_Trigger", "animID": 2, "animationName": "zhengmian", "loop": true, "freeze": true}
            """,
            "\"skeleton\": \"detective\"");
        var puppet = scene["it"].Object.Need<Skeleton>().Puppet;

        Play(scene, 2);
        // Starting animation 1 ends animation 2, although that one loops. The flags below are in
        // the order of the components.
        Play(scene, 1);
        Assert.Equal([true, false], scene["it"].Object.Components.OfType<DoSkeleton_Trigger>().Select(animation => animation.OnPlayMode));
        // A time of 1.5 lengths falls within the second of two loops, and 2.5 lengths lie past the
        // end.
        scene.Host.Advance(puppet.LengthOf("cemian") * 1.5);
        Assert.False(scene["done"].Object.Active);
        scene.Host.Advance(puppet.LengthOf("cemian"));
        Assert.True(scene["done"].Object.Active);

        Play(scene, 2);
        // Animation 2 has freeze set, so stopping it leaves the puppet frozen.
        scene["it"].AnimaitonOperate(AnimationOperationType.Stop, 2, null);
        Assert.True(puppet.Frozen);
    }

    [Theory]
    [InlineData("""{"type": "DoSkeleton_Trigger", "animationName": "cemian"}""", "\"skeleton\": \"detective\"")]
    [InlineData("""
        {"type": "DoAnimation_Trigger", "animationName": "hop", "loops": 1},
        {"type": "ClipPlayer", "Clips": [{"Name": "hop", "Seconds": 0.6, "Parts": [{"Y": [[0, 0], [0.6, 20]]}]}]}
        """, "\"image\": \"ui_kit#icon_coin\"")]
    public void What_is_put_back_at_its_end_stays_there_and_calls_nobody_again(string component, string shows)
    {
        using var scene = Scene(component, shows);
        var (motion, rect) = (scene["it"].Object.Need<BaseAnimation_Trigger>(), scene["it"].Rect);

        Play(scene);
        scene.Host.Step();
        // HeldAt is null while the animation runs and has a value once it has ended.
        Assert.Null(motion.HeldAt);
        scene.Host.Advance(4);
        var (end, place) = (motion.HeldAt!.Value, rect.AnchoredPosition);
        scene["done"].Object.Active = false;
        // It is started again with "done" waiting, then Hold puts it straight at its end: the
        // object stands at its final place and the waiting call is dropped, so "done" stays
        // hidden.
        Play(scene);
        motion.Hold(end);
        scene.Host.Advance(4);
        Assert.Equal((place, false), (rect.AnchoredPosition, scene["done"].Object.Active));
    }
}
