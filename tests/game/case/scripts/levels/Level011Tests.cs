/*
 * Runs two puppets made from the same data through Level_011 on a headless host and checks that
 * their animations and the purring stay in step. The constructor builds the host first, because
 * both cats are hung under its stage, then initialises the script and hands over the cats one by
 * one. The tests then send biscuit actions, move the clock and compare what the far and the near
 * cat are playing.
 */
using System.Reflection;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Sound;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Frame.Start;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level011Tests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly IVoTriggerAdapter panel = DispatchProxy.Create<IVoTriggerAdapter, RecordingAdapter>();
    private readonly Level_011 script = new();
    private readonly HeadlessHost host;
    private readonly Puppet far;
    private readonly Puppet near;

    public Level011Tests()
    {
        host = new HeadlessHost(new GameSetup { Start = () => { }, Components = [typeof(BrassKeyGame).Assembly], Content = ContentFolder.Find(), DataFolder = folder });
        script.Init(panel);
        far = Cat("Anim_cat_c");
        near = Cat("Anim_cat_t");
    }

    /// <summary>
    /// Looks only at the newest recorded call, so whatever the panel is asked after PlaySound turns
    /// this false; with no calls yet it is false too.
    /// </summary>
    private bool Snores => ((RecordingAdapter)(object)panel).Calls.LastOrDefault()?.StartsWith("PlaySound", StringComparison.Ordinal) == true;

    /// <summary>
    /// The number is how long the far cat has been running before the near one is shown, so the
    /// near one has to join in at two different points.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    public void Seen_from_near_the_cat_eats_and_sleeps_as_in_the_room(double opened)
    {
        host.Advance(opened);
        LookFromNear();
        // Forty steps of half a second follow the cats for 20 seconds, and the purr must be on
        // exactly while shuijiao plays.
        for (var i = 0; i < 40; i++)
        {
            host.Advance(0.5);
            Assert.Equal(far.Playing, near.Playing);
            Assert.Equal(far.Time, near.Time, 0.05);
            Assert.Equal(near.Playing == "shuijiao", Snores);
        }
    }

    [Fact]
    public void After_three_biscuits_he_stays_awake()
    {
        LookFromNear();
        script.InvokeAction(null, ["eat2"]);
        script.InvokeAction(null, ["eat3"]);
        host.Advance(7);
        // The third biscuit is a moment when the two may differ: the far cat is still eating while
        // the near one is already idle.
        Assert.Equal(("chi_binggan3", "idle"), (far.Playing, near.Playing));
        host.Advance(40);
        Assert.Equal(("idle", "idle"), (far.Playing, near.Playing));
    }

    public void Dispose()
    {
        // The host was given the folder for its data, so it is shut down before the folder is
        // deleted.
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private Puppet Cat(string name)
    {
        var figure = new SceneObject(name, host.Stage.Root).Add<Skeleton>();
        figure.Data = AssetLibrary.Current.Load<PuppetData>("011_nero");
        script.InvokeAction(null, [new AnyReference(figure.Object)]);
        return figure.Puppet;
    }

    private void LookFromNear() =>
        script.InvokeAction(null, [new[] { "eat1" }, new[] { new AnyReference(AssetLibrary.Current.Load<SoundClip>("sfx_purr")) }]);
}
