/*
 * Checks how SceneShorthand turns the short JSON in which authors write a scene into the full form
 * with triggers, clauses, events and results. Each test unfolds a small scene and follows the
 * result by index, so the order of children, events and results is part of what is checked.
 * Mistakes don't come as exceptions but as sentences in the list of problems, which the unfolder
 * fills. A sound scene leaves that list empty.
 */
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Game.Case.Engine.Writing;

namespace BrassKey.Game.Tests.Case.Engine.Writing;

public sealed class SceneShorthandTests
{
    /// <summary>
    /// The test runner makes a new instance for each case, so the list starts empty. Within a test
    /// it gathers the complaints of all calls to Unfold.
    /// </summary>
    private readonly List<string> problems = [];

    /// <summary>
    /// A missing id is filled with a number that has to come out the same in every run. A hash like
    /// string.GetHashCode, which differs between processes, would not do. An id that is written,
    /// like 7, is kept.
    /// </summary>
    [Fact]
    public void A_trigger_without_an_id_is_known_by_its_name_for_ever()
    {
        var scene = Unfold("""{"name": "CtrlPanel", "children": [{"name": "desk", "trigger": {}}, {"name": "lamp", "trigger": {"id": 7}}]}""");
        var ids = scene.GetProperty("children").EnumerateArray().Select(thing => thing.GetProperty("trigger").GetProperty("id").GetInt32());
        // Saved games hold this number.
        Assert.Equal([184949241, 7], ids);
    }

    [Fact]
    public void What_one_thing_waits_for_in_several_words_comes_together()
    {
        var scene = Unfold("""
            {"name": "CtrlPanel", "rooms": [], "views": [{"name": "near", "view": "desk", "refuse": "no", "on": {"closed": {"state": 0}, "item p_key": {"win": true}}}]}
            """);
        Assert.Empty(problems);
        // The views are the second group of children even when the list of rooms is empty. Below
        // it come the view and its first child, which carries the trigger.
        var trigger = scene.GetProperty("children")[1].GetProperty("children")[0].GetProperty("children")[0].GetProperty("trigger");
        var events = trigger.GetProperty("clauses")[0].GetProperty("events").EnumerateArray().Select(item =>
            $"{item.GetProperty("actionType")}: {string.Join(' ', item.GetProperty("results").EnumerateArray().Select(result => result.GetProperty("resultType")))}");
        // The author's "closed" shares one event with the steps that closing a view needs anyway,
        // and its change of state comes first. The refusal is an event of its own behind that of
        // p_key, so the fitting item is dealt with before all others are given back.
        Assert.Equal(["OnFocusHide: ChangeState CloseMonolog ChangeSprite", "PckItem: LevelCompleted", "PckItem: OpenMonolog ReturnPckItem"], events);
    }

    [Fact]
    public void Words_that_have_to_be_heard_begin_anew_after_a_break()
    {
        // The last brace in here closes "when 2", which the scenes below only open.
        const string Talk = """ "talk": "end", "waits": "timo", "lines": [{"timo": "bye"}]} """;
        var told = Unfold($$"""{"name": "CtrlPanel", "children": [{"name": "end", "on": {"when 2": {"if": {"desk": 1}, {{Talk}}, "start": {"hush": true} } }]}""");
        // This spells out what the short form gets by itself: the talk plays only while "end" has
        // state 0, sets it to 1, and each start puts it back to 0. A talk that was broken off can
        // therefore be heard again.
        var meant = Unfold($$"""
            {"name": "CtrlPanel", "children": [{"name": "end", "on": {"when 2": {"if": {"desk": 1, "end": 0}, "state": 1, {{Talk}}, "start": [{"state": 0}, {"hush": true}]} }]}
            """);
        Assert.Empty(problems);
        // A JsonElement becomes its JSON text here, so even the order of the keys has to agree.
        Assert.Equal($"{meant}", $"{told}");
    }

    /// <summary>
    /// The side is the edge of the bubble that faces the speaker: a bubble at x = -200 hangs to his
    /// left and points with its right side, one at 200 the other way round.
    /// </summary>
    [Theory]
    [InlineData(-200, "Right")]
    [InlineData(200, "Left")]
    public void A_bubble_points_at_what_it_hangs_at(int x, string side)
    {
        // The speaker may stand behind the remark in the file.
        var scene = Unfold($$"""
            {"name": "CtrlPanel", "children": [
              {"name": "desk", "on": {"start": {"say": "dust", "at": "timo"} } },
              {"name": "timo", "bubble": [{{x}}, 90, 400, 180]}
            ]}
            """);
        Assert.Empty(problems);
        var remark = scene.GetProperty("children")[0].GetProperty("trigger").GetProperty("clauses")[0].GetProperty("events")[0].GetProperty("results")[0];
        Assert.Equal(side, remark.GetProperty("monologAsset").GetProperty("side").GetString());
    }

    [Theory]
    [InlineData("\"walk\": [0, -90, \"Up\"]", "OnTargetMoveCompleted")]
    [InlineData("\"far\": true", "PressDown")]
    public void In_a_room_a_remark_waits_until_she_is_there_or_comes_from_afar(string reached, string actionType)
    {
        var scene = Unfold($$"""{"name": "CtrlPanel", "rooms": [{"name": "room", "children": [{"name": "desk", {{reached}}, "bubble": [0, 90, 400, 180], "remark": "dust"}]}]}""");
        Assert.Empty(problems);
        var desk = scene.GetProperty("children")[0].GetProperty("children")[0].GetProperty("children")[0];
        // The scene doesn't ask for touch; the shorthand adds it, as the remark could not be
        // called up without it.
        Assert.True(desk.GetProperty("touch").GetBoolean());
        Assert.Equal(actionType, desk.GetProperty("trigger").GetProperty("clauses")[0].GetProperty("events")[0].GetProperty("actionType").GetString());
    }

    /// <summary>
    /// Each row holds the words put into the desk, then the pieces its complaint must contain: the
    /// place or the wrong word, and mostly what could be written instead.
    /// </summary>
    [Theory]
    [InlineData("\"remark\": \"dust\"", "room/desk", "\"walk\"")]
    [InlineData("\"walk\": 5", "room/desk has \"walk\"", "write it like \"walk\": [")]
    [InlineData("\"on\": {\"clik\": {}}", "\"clik\"", "click, arrive")]
    [InlineData("\"on\": {\"turned far\": {}}", "\"turned\"", "turned 540")]
    [InlineData("\"on\": {\"start\": {\"sya\": \"dust\"}}", "\"sya\"", "say, show")]
    [InlineData("\"on\": {\"start\": {\"say\": \"dust\"}}", "room/desk", "\"at\"")]
    [InlineData("\"on\": {\"start\": {\"if\": {\"desk\": \"2\"}}}", "\"2\"", ">=")]
    [InlineData("\"on\": {\"start\": {\"place\": {\"desk\": 5}}}", "\"place\"", "[-151, -330]")]
    [InlineData("\"on\": {\"start\": {}}, \"once\": {\"shown\": {}}", "room/desk", "two ways")]
    [InlineData("\"on\": {\"start\": {\"if\": {\"desk\": 1}}, \"when 2\": {\"talk\": \"end\", \"waits\": \"desk\"}}", "room/desk", "another thing")]
    [InlineData("\"room\": {}", "room/desk", "\"floor\"")]
    public void Mistakes_are_named_with_what_could_stand_there(string words, params string[] complaint)
    {
        Unfold($$"""{"name": "CtrlPanel", "rooms": [{"name": "room", "children": [{"name": "desk", {{words}}}]}]}""");
        // Assert.Single also demands that one mistake brings exactly one complaint and no others
        // in its wake.
        Assert.All(complaint, part => Assert.Contains(part, Assert.Single(problems), StringComparison.Ordinal));
    }

    [Fact]
    public void The_authors_guide_shows_a_sound_scene()
    {
        Unfold(Shown("## The scene"));
        // This example shows only things within a view, so it needs a scene around it. The one
        // before is a whole scene.
        Unfold($$"""{"name": "CtrlPanel", "rooms": [], "views": [{"name": "near", "view": "crank", "children": [{{Shown("### What fingers turn and rub")}}]}]}""");
        Assert.Empty(problems);
    }

    /// <summary>
    /// Takes the lines indented by four spaces that follow the heading directly. The first line
    /// without that indent ends the example, even an empty one, so the guide must not put text
    /// between heading and example.
    /// </summary>
    private static string Shown(string heading)
    {
        var guide = File.ReadLines(Path.Combine(ContentFolder.Find().Root, "..", "docs", "writing-cases.md"));
        return string.Join('\n', guide.SkipWhile(line => line != heading).Skip(1).TakeWhile(line => line.StartsWith("    ", StringComparison.Ordinal)));
    }

    private JsonElement Unfold(string scene) => new SceneShorthand().Unfold("001/CtrlPanel", JsonElement.Parse(scene), problems);
}
