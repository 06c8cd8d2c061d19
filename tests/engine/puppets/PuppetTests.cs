/*
 * Checks how a skeleton figure moves, draws and reports its motions, using a small drawing, motion
 * file and puppet file held in memory. The tests that use these files open a TestGame first and
 * then call Stand, which loads the puppet through AssetLibrary.Current and puts its pivot at stage
 * point (500, 1000). Drawing coordinates run downwards and stage coordinates upwards, and the
 * expected places and colours rest on that change of direction. The last two tests bring their own
 * data instead: one a set of faulty files, the other the data folder beside the test program.
 */
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using SkiaSharp;

namespace BrassKey.Engine.Tests.Puppets;

public sealed class PuppetTests
{
    /// <summary>
    /// The man's hand pivot lies 40 to the right of and 120 above the figure's pivot, so at rest it
    /// is at (540, 1120) on the stage, and it swings about the arm pivot 40 to its left. The
    /// lender's hand is the same square around its own pivot but blue, so a borrowed hand shows by
    /// its colour alone.
    /// </summary>
    private const string Drawing = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 200">
          <g id="man" data-pivot="100 200">
            <rect x="50" y="0" width="100" height="200" fill="none"/>
            <g id="man_hips" data-pivot="100 100" fill="#00FF00">
              <rect x="90" y="60" width="20" height="140"/>
              <g id="man_arm" data-pivot="100 80">
                <g id="man_hand" data-pivot="140 80" fill="#FF0000"><rect x="130" y="70" width="20" height="20"/></g>
              </g>
            </g>
          </g>
          <g id="lender" data-pivot="300 200">
            <g id="lender_hips" data-pivot="300 100">
              <g id="lender_hand" data-pivot="320 80" fill="#0000FF"><rect x="310" y="70" width="20" height="20"/></g>
            </g>
          </g>
        </svg>
        """;

    /// <summary>
    /// A rotate key is a time and an angle, an offset key a time and two distances. The hips have
    /// no key after 0.5, so their last offset has to hold until the motion ends at 1.
    /// </summary>
    private const string Motions = """
        {"wave": {"length": 1, "loop": true, "bones": {
           "arm": {"rotate": [[0, 0], [1, -90]]}, "hips": {"offset": [[0, 0, 0], [0.5, 10, 0]]}}},
         "still": {"length": 0.5, "bones": {}}}
        """;

    /// <summary>
    /// The motions "once", "blue" and "none" all play "still", which moves no bone, so they differ
    /// only in the hand: the man's own, the lender's or none.
    /// </summary>
    private const string Puppet = """
        {"drawing": "people", "figure": "man", "skins": {"plain": {}, "bare": {"hide": ["hand"]}}, "motions": {
          "wave": {"motion": "moves#wave", "events": [{"at": 0.25, "name": "puff"}]},
          "once": {"motion": "moves#still"},
          "blue": {"motion": "moves#still", "wear": {"hand": "lender"}},
          "none": {"motion": "moves#still", "wear": {"hand": null}}}}
        """;

    private static readonly (string, string)[] Files = [("people.svg", Drawing), ("moves", Motions), ("man.puppet.json", Puppet)];

    /// <summary>Steps that nobody sees add up until somebody would.</summary>
    [Fact]
    public void Is_drawn_anew_when_it_has_moved_far_enough()
    {
        using var game = new TestGame(null, Files);
        var figure = Stand(game);
        figure.Puppet.Play("wave", loop: false);
        // This look takes up what standing and starting to play have changed, so that the loop
        // counts only changes made by moving.
        IsChanged();
        var changes = 0;
        // The 100 steps cover 0.05 seconds, in which the arm turns 4.5 degrees and the hips shift
        // by 1. Drawing at each step would give 100 changes, and measuring each step only against
        // the one before could give none.
        for (var i = 1; i <= 100; i++)
        {
            figure.Puppet.Time = i / 2000f;
            if (IsChanged()) changes++;
        }

        Assert.InRange(changes, 3, 12);

        bool IsChanged() => game.Host.Session.Look(new SKSizeI(1080, 1920), 1, SKPoint.Empty).Count > 0;
    }

    /// <summary>
    /// At 0.5 the hips are 10 to the right and the arm has turned by -45 degrees, so the hand is at
    /// 500 + 10 + 28.28 = 538.28 and 1120 + 28.28 = 1148.28. At 1 the arm points straight up: (510,
    /// 1160).
    /// </summary>
    [Theory]
    [InlineData(0, 540, 1120)]
    [InlineData(0.5, 538.28f, 1148.28f)]
    [InlineData(1, 510, 1160)]
    public void Bones_follow_their_keys_in_straight_lines_and_carry_what_hangs_on_them(float time, float x, float y)
    {
        using var game = new TestGame(null, Files);
        var figure = Stand(game);
        figure.Puppet.Play("wave", loop: false, from: time);

        Near(new Vector2(x, y), figure.BonePlace("hand")!.Value);
        figure.Flip = true;
        // Flipping mirrors about the pivot at x = 500, so x becomes 500 - (x - 500) = 1000 - x
        // while the height stays.
        Near(new Vector2(1000 - x, y), figure.BonePlace("hand")!.Value);
        Assert.Null(figure.BonePlace("wing"));
    }

    [Fact]
    public void A_figure_stands_at_its_pivot_and_wears_what_its_skin_and_motion_say()
    {
        using var game = new TestGame(null, Files);
        var figure = Stand(game);

        // The green body ends at the pivot's height of 1000: 2 above it there is colour, 2 below
        // it nothing.
        Assert.Equal(new SKColor(0, 255, 0), ColourAt(new Vector2(500, 1002)));
        Assert.Equal(SKColors.Empty, ColourAt(new Vector2(500, 998)));
        Assert.Equal(new SKColor(255, 0, 0), ColourAt(new Vector2(540, 1120)));
        figure.Puppet.Play("blue");
        Assert.Equal(new SKColor(0, 0, 255), ColourAt(new Vector2(540, 1120)));
        figure.Puppet.Play("none");
        Assert.Equal(SKColors.Empty, ColourAt(new Vector2(540, 1120)));
        // A motion that says nothing about the hand must give back the man's own, or the emptiness
        // left by "none" would stay.
        figure.Puppet.Play("once");
        Assert.Equal(new SKColor(255, 0, 0), ColourAt(new Vector2(540, 1120)));
        figure.Puppet.Bone("hand")!.Scale = 0;
        Assert.Equal(SKColors.Empty, ColourAt(new Vector2(540, 1120)));
        figure.Puppet.Bone("hand")!.Scale = 1;
        figure.Skin = "bare";
        Assert.Equal(SKColors.Empty, ColourAt(new Vector2(540, 1120)));
        // The body is still seen at the same height, so the skin has hidden the hand alone.
        Assert.Equal(new SKColor(0, 255, 0), ColourAt(new Vector2(500, 1120)));

        SKColor ColourAt(Vector2 place)
        {
            using var picture = game.Host.Picture();
            // Bitmap rows count from the top and the stage from the bottom, hence the subtraction.
            return picture.GetPixel((int)place.X, (int)(Stage.Height - place.Y));
        }
    }

    [Fact]
    public void Motions_follow_each_other_and_tell_their_events_even_unseen()
    {
        using var game = new TestGame(null, Files);
        var figure = Stand(game);
        // A clear figure has nothing to draw, yet its motions must go on and raise their events.
        figure.Color = Rgba.Clear;
        var told = new List<string>();
        figure.Puppet.Started += name => Tell("starts", name);
        figure.Puppet.Completed += name => Tell("ends", name);
        figure.Puppet.Happened += name => Tell("happens", name);

        figure.Puppet.Play("once");
        figure.Puppet.Queue("wave", loop: true);
        // The delay counts from the start of "wave": 0.5 + 1.4 = 1.9. That cuts the second pass
        // short, so no end of "wave" is told there, while the full pass at 1.5 does tell one.
        figure.Puppet.Queue("blue", loop: false, delay: 1.4f);
        game.Host.Advance(3);

        Assert.Equal(
            [
                "0 once starts", "0.5 once ends", "0.5 wave starts", "0.8 puff happens", "1.5 wave ends", "1.8 puff happens",
                "1.9 blue starts", "2.4 blue ends",
            ],
            told);
        // A motion that has ended remains the one playing until another begins, here from 2.4 to 3
        // seconds.
        Assert.Equal("blue", figure.Puppet.Playing);

        void Tell(string what, string name)
        {
            // Frames are counted at 60 a second. Rounding to tenths turns 0.75 into 0.8 and hides
            // a lateness of one frame.
            var second = Math.Round(game.Host.Stage.Frame / 60.0, 1, MidpointRounding.AwayFromZero);
            told.Add(FormattableString.Invariant($"{second} {name} {what}"));
        }
    }

    [Fact]
    public void A_listener_may_leave_or_begin_the_next_motion()
    {
        using var game = new TestGame(null, Files);
        var puppet = Stand(game).Puppet;
        var (heard, passes) = (0, 0);
        // This listener takes itself off while the event is being raised, and the counter behind
        // it must still hear that same pass. After 3.1 seconds of a one-second loop they have
        // heard 1 and 3.
        puppet.Completed += Once;
        puppet.Completed += _ => passes++;
        puppet.Play("wave", loop: true);
        game.Host.Advance(3.1);
        Assert.Equal((1, 3), (heard, passes));

        // This also drops the listeners: passes is still 3 at the end although two more motions
        // have completed by then.
        puppet.Reinitialise();
        puppet.Completed += name => puppet.Play(name == "once" ? "blue" : "once");
        puppet.Play("once");
        // "once" ends at 0.5 and its listener starts "blue", which ends at about 1.0 and starts
        // "once" again before the second look at 1.1.
        game.Host.Advance(0.6);
        Assert.Equal("blue", puppet.Playing);
        game.Host.Advance(0.5);
        Assert.Equal(("once", 3), (puppet.Playing, passes));

        void Once(string name)
        {
            heard++;
            puppet.Completed -= Once;
        }
    }

    [Fact]
    public void Missing_figures_motions_and_bones_are_named_and_the_rest_works()
    {
        // "wing" is no bone of the man, and the rotate key of "bad" has three numbers where two
        // belong.
        const string moves = """
            {"fly": {"length": 1, "bones": {"wing": {"rotate": [[0, 0]]}}},
             "bad": {"length": 1, "bones": {"arm": {"rotate": [[0, 0, 0]]}}}}
            """;
        const string puppet = """
            {"drawing": "people", "figure": "man", "motions": {
              "a": {"motion": "moves#fly"}, "b": {"motion": "moves#swim"}, "c": {"motion": "moves#fly", "figure": "woman"},
              "d": {"motion": "moves#fly", "wear": {"hand": "nobody"}}, "e": {"motion": "moves#bad"}}}
            """;
        using var game = new TestGame(null, ("people.svg", Drawing), ("moves", moves), ("man.puppet.json", puppet));

        var data = AssetLibrary.Current.Load<PuppetData>("man")!;

        // An unknown bone or lender costs only that detail, so "a" and "d" stay. A missing motion,
        // a missing figure or an unreadable motion costs the whole entry.
        Assert.Equal(["a", "d"], data.Motions.Select(motion => motion.Name));
        var log = string.Join('\n', game.Log.Select(entry => entry.Text));
        Assert.All(
            [
                "no figure \"woman\"", "a: \"moves#fly\" moves the bone \"wing\"", "b: the motion \"moves#swim\"",
                "\"hand\" can't be borrowed from \"nobody\"", "\"moves#bad\" can't be read: bone \"arm\": \"rotate\"",
            ],
            complaint => Assert.Contains(complaint, log, StringComparison.Ordinal));
    }

    [Fact]
    public void The_games_puppets_are_whole_and_cost_no_memory_while_they_walk()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "data");
        using var host = new HeadlessHost(new GameSetup { Start = () => { }, DataFolder = folder });
        // The host has to exist before this, as the library of the running game is read here.
        var library = AssetLibrary.Current;
        var reader = new PuppetReader(library);
        var all = library.Content.Entries.Where(reader.Reads).Select(entry => library.Load<PuppetData>(entry.Key)!).ToArray();
        Assert.NotEmpty(all);
        Assert.Empty(all.SelectMany(data => data.Problems));

        foreach (var data in all)
        {
            var figure = new SceneObject(data.Key, host.Stage.Root).Add<Skeleton>();
            figure.Data = data;
            Assert.True(figure.Puppet.Play(data.Motions[0].Name, loop: true));
        }

        using var picture = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(picture);
        // A first second of walking lets one-time work such as compiling and filling caches happen
        // before anything is measured.
        Walk(60);
        // The runtime itself leaves a few bytes now and then; what walking costs would be there each time.
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ => Garbage()));

        long Garbage()
        {
            // Counts this thread's allocations only, so memory taken by other threads would not
            // show.
            var before = GC.GetAllocatedBytesForCurrentThread();
            Walk(60);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        void Walk(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                host.Step();
                host.Session.Draw(canvas, 0.5f, SKPoint.Empty);
            }
        }
    }

    private static Skeleton Stand(TestGame game)
    {
        var figure = game.Box("figure", new Vector2(500, 1000), new Vector2(10, 10)).Add<Skeleton>();
        // Needs a running TestGame whose files include the puppet "man".
        figure.Data = AssetLibrary.Current.Load<PuppetData>("man");
        return figure;
    }

    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.1f, $"{actual} is not {expected}");
}
