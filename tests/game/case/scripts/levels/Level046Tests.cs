/*
 * Checks two parts of Level_046: a dial that snaps and locks when it is set up close to its mark,
 * and the hints that change with the colour of the light. The constructor fills the panel's groups
 * and then runs Init, so the script has its things before a test invokes an action. The hint test
 * reads the recorded panel calls as text, which makes their order part of what it expects.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level046Tests : IDisposable
{
    private readonly TriggerScene scene = new(
        """{"name": "door", "trigger": {"id": 1}}""",
        """{"name": "dial", "image": null, "touch": true, "trigger": {"id": 2}}""",
        """{"name": "locked", "active": false, "trigger": {"id": 3}}""",
        """{"name": "light", "trigger": {"id": 4}}""",
        """{"name": "seenInBlue", "trigger": {"id": 5}}""",
        """{"name": "seenInGreen", "trigger": {"id": 6}}""");

    private readonly Level_046 script = new();

    public Level046Tests()
    {
        scene.Panel.Groups["t2"] = Things("door");
        scene.Panel.Groups["sub2_4"] = Things("seenInBlue", "seenInGreen");
        script.Init(scene["door"].window!);
    }

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// The dial locks from 52 to 72, ends included, that is 10 degrees either side of 62. It then
    /// turns to 62 itself, can't be touched any more and shows the caller; outside that range it
    /// keeps its angle and its touch.
    /// </summary>
    [Theory]
    [InlineData(51.9f, false)]
    [InlineData(52, true)]
    [InlineData(72, true)]
    [InlineData(72.1f, false)]
    public void A_dial_that_was_locking_when_the_game_closed_locks_now(float angle, bool locks)
    {
        scene["dial"].Rect.Rotation = angle;
        script.InvokeAction(scene["locked"], [new[] { "t2Init" }, Things("dial")]);
        scene.Host.Advance(0.3);
        Assert.Equal((locks, !locks), (scene["locked"].Object.Active, scene["dial"].thisGraphic!.Touch));
        Assert.Equal(locks ? 62 : angle, scene["dial"].Rect.Rotation, 0.01f);
    }

    /// <summary>
    /// Light 0 marks the blue mouth, 1 the red, 2 the green, and 3 changes nothing. The marks of
    /// the other colours are removed, except for a mouth already seen: with green at 1, light 1
    /// removes only blue.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "TipMark(blueMouth) RemoveTipMark(redMouth) RemoveTipMark(greenMouth)")]
    [InlineData(1, 0, 1, "TipMark(redMouth) RemoveTipMark(blueMouth)")]
    [InlineData(2, 1, 0, "TipMark(greenMouth) RemoveTipMark(redMouth)")]
    [InlineData(3, 0, 0, "")]
    public void Hints_know_the_light_and_in_which_the_mouth_was_seen(int light, int blue, int green, string marks)
    {
        (scene["light"].stateValue, scene["seenInBlue"].stateValue, scene["seenInGreen"].stateValue) = (light, blue, green);
        // Calls recorded up to here would otherwise stand in front of the expected text.
        scene.Panel.Calls.Clear();
        script.InvokeAction(scene["light"], ["changeRoom"]);
        Assert.Equal(marks, scene.Calls);
    }

    private AnyReference[] Things(params string[] names) => [.. names.Select(name => new AnyReference(scene[name].Object))];
}
