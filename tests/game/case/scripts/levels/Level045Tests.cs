/*
 * Covers the number pads and the turning covers of Level_045. On a pad, a press stores the key and
 * shows the caller, and a separate check call writes the signs and judges the number once it is
 * full; the tests make both calls themselves, in that order. For the covers, one action frees or
 * blocks holes by the cover's angle, and others turn it by quarters or straighten it. The script
 * keeps keys and running turns between calls, so the order of calls within a test matters.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Levels;
using BrassKey.Game.Frame.Texts;
using BrassKey.Game.Tests.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Scripts.Levels;

public sealed class Level045Tests : IDisposable
{
    private readonly TriggerScene scene = new(
        """{"name": "asks", "active": false, "trigger": {"id": 1}}""",
        """{"name": "solved", "active": false, "trigger": {"id": 2}}""",
        """{"name": "wrong", "active": false, "trigger": {"id": 3}}""",
        """{"name": "moon", "trigger": {"id": 4}}""",
        """{"name": "sun", "trigger": {"id": 5}}""",
        """{"name": "first", "image": null, "touch": true, "trigger": {"id": 6}}""",
        """{"name": "second", "image": null, "touch": true, "trigger": {"id": 7}}""",
        """{"name": "sign0", "trigger": {"id": 8}}""",
        """{"name": "sign1"}""",
        """{"name": "sign2"}""");

    private readonly Level_045 script = new();

    public Level045Tests()
    {
        foreach (var sign in new[] { "sign0", "sign1", "sign2" }) scene.Root.Find(sign)!.Add<TextBlend>().RTL_Ignore = true;
        // Both sound groups hold the same item, so its being active tells that a number was wrong,
        // whichever of the two a pad uses.
        scene.Panel.Groups["sence_sound_01"] = scene.Panel.Groups["sence_sound_03"] = Things("wrong");
        script.Init(scene["asks"].window!);
    }

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// s2 takes four digits, 5182, on a single sign; s3 takes three, 309, spread over three signs.
    /// In 310309 the first three are wrong and forgotten, so the next three are judged alone and
    /// solve it, while the wrong item stays active from before.
    /// </summary>
    [Theory]
    [InlineData("s2", "518", "518", false, false)]
    [InlineData("s2", "5182", "5182", true, false)]
    [InlineData("s2", "8521", "", false, true)]
    [InlineData("s2", "85215", "5", false, true)]
    [InlineData("s3", "30", "30", false, false)]
    [InlineData("s3", "309", "309", true, false)]
    [InlineData("s3", "310", "", false, true)]
    [InlineData("s3", "310309", "309", true, true)]
    public void Each_pad_judges_a_full_number_and_forgets_a_wrong_one(string pad, string keys, string shown, bool solved, bool wrong)
    {
        foreach (var key in keys)
        {
            Press(pad, key);
            Assert.True(scene["asks"].Object.Active);
            // Hiding the caller again makes the next pass prove that each press shows it anew.
            scene["asks"].HideItem();
            Call($"{pad}_check_pwd", "solved", pad == "s2" ? ["sign0"] : ["sign0", "sign1", "sign2"]);
        }

        Assert.Equal((shown, solved, wrong), (Shown, scene["solved"].Object.Active, scene["wrong"].Object.Active));
    }

    [Fact]
    public void What_nobody_judged_makes_room_for_the_next_key()
    {
        // Five keys come without a check between them. The first four fill the pad, so the 7 drops
        // them and begins a new number, even though they were the right ones.
        foreach (var key in "51827") Press("s2", key);
        Call("s2_check_pwd", "solved", "sign0");
        Assert.Equal("7", Shown);
        script.InvokeAction(scene["sign0"], ["s2_clear"]);
        Press("s2", '5');
        // A press alone leaves the sign as it was; the 5 appears only with the check below.
        Assert.Equal("", Shown);
        Call("s2_check_pwd", "solved", "sign0");
        Assert.Equal("5", Shown);
    }

    [Fact]
    public void A_pad_that_was_cleared_forgets_its_number_too()
    {
        // If the 8 outlived the clearing, 830 would fill the pad and the 9 would begin a number of
        // its own, so the check would not find 309.
        Press("s3", '8');
        Call("s3_clear", "asks", "sign0", "sign1", "sign2");
        foreach (var key in "309") Press("s3", key);
        Call("s3_check_pwd", "solved", "sign0", "sign1", "sign2");
        Assert.True(scene["solved"].Object.Active);
    }

    /// <summary>
    /// The angle is taken to the nearest quarter: 90.5 acts as 90 and 359.6 as 0. On t8 the
    /// quarters 90 and 270 free the opposite holes from those on t6, while 180 frees both on either
    /// side.
    /// </summary>
    [Theory]
    [InlineData("t6", 0, false, false)]
    [InlineData("t6", 90.5f, false, true)]
    [InlineData("t6", 180, true, true)]
    [InlineData("t6", 270, true, false)]
    [InlineData("t6", 359.6f, false, false)]
    [InlineData("t8", 90, true, false)]
    [InlineData("t8", 180, true, true)]
    [InlineData("t8", 270, false, true)]
    public void A_cover_leaves_those_holes_free_that_it_does_not_lie_on(string side, float angle, bool first, bool second)
    {
        scene["moon"].Rect.Rotation = angle;
        // The caller is shown first so that the final false proves the action hid it.
        scene["asks"].ShowItem();
        Call(side, "asks", "moon", "first", "second");
        Assert.Equal((first, second, false), (scene["first"].thisGraphic!.Touch, scene["second"].thisGraphic!.Touch, scene["asks"].Object.Active));
    }

    [Fact]
    public void Impatient_fingers_lose_no_turn()
    {
        scene["moon"].Rect.Rotation = 90;
        Call("aniu_anim_2", "solved", "moon", "sun");
        scene.Host.Advance(0.1);
        Assert.False(scene["solved"].Object.Active);
        // A new turn finishes the running one at once, so the first caller appears here without
        // any time passing.
        Call("aniu_anim_1", "asks", "moon");
        Assert.True(scene["solved"].Object.Active);
        scene.Host.Advance(0.4);
        // Two quarter turns take moon from 90 to 270, and sun gets from 0 to 270 with the one turn
        // it shares. Had the second call started from the half-finished angle, moon would end off
        // the quarter.
        Assert.Equal((270, 270), (scene["moon"].Rect.Rotation, scene["sun"].Rect.Rotation));
        // Four quarters make a full circle, so a lost turn would show as an angle other than 270.
        for (var i = 0; i < 4; i++) Call("aniu_anim_1", "asks", "moon");
        scene.Host.Advance(0.4);
        Assert.Equal(270, scene["moon"].Rect.Rotation);
    }

    [Fact]
    public void A_cover_that_turned_when_the_game_closed_stands_straight()
    {
        // 292 lies 22 degrees past 270 and 68 short of the next quarter, so 270 is where it
        // settles.
        scene["moon"].Rect.Rotation = 292;
        Call("aniuInit", "asks", "moon");
        Assert.Equal(270, scene["moon"].Rect.Rotation);
    }

    private string Shown => string.Concat(new[] { "sign0", "sign1", "sign2" }.Select(sign => scene.Root.Find(sign)!.Need<TextBlend>().text));

    private void Press(string pad, char key) => script.InvokeAction(scene["asks"], [$"{pad}_n0", $"{key}"]);

    private void Call(string name, string caller, params string[] things) => script.InvokeAction(scene[caller], [new[] { name }, Things(things)]);

    private AnyReference[] Things(params string[] names) => [.. names.Select(name => new AnyReference(scene.Root.Find(name)))];
}
