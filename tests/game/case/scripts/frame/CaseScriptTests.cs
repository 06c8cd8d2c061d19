/*
 * Checks how a CaseScript finds the method for a scene's call and hands it its arguments. Two
 * small scripts mark private methods with Call and write what they did into Done. InvokeAction
 * runs the matching method, while Complaint describes what is wrong with the same call, so a test
 * can compare what was done with what was reported.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Tests.Case.Scripts.Frame;

public class CaseScriptTests
{
    private static readonly AnyReference Bell = new(new List<string> { "bell" });
    private static readonly AnyReference Key = new(new List<int> { 7 });

    /// <summary>
    /// A surplus thing is reported but the method still runs, while a wrong type or an unknown name
    /// keeps it from running. In "key_?" the question mark needs at least one character, so "key_7"
    /// matches and "key_" doesn't.
    /// </summary>
    [Theory]
    [InlineData("ring", "b", "ring bell", null)]
    [InlineData("ring", "bk", "ring bell", "takes 1 things, not 2")]
    [InlineData("ring", "k", "", "wants a List`1 as its bell")]
    [InlineData("rang", "b", "", "doesn't know \"rang\"; it knows ring, type, all, key_?")]
    [InlineData("key_7 seven", "", "key seven", null)]
    [InlineData("key_ seven", "", "", "doesn't know \"key_\"; it knows ring, type, all, key_?")]
    [InlineData("type 5 x", "", "type x 5", null)]
    [InlineData("all", "bb", "all 2", null)]
    [InlineData("all", "bkb", "all 2", "wants 2 List`1 as its first, not 1")]
    public void A_scene_calls_the_method_that_it_names(string words, string things, string done, string? complaint)
    {
        var script = new Script();
        // Each b becomes the list of strings and any other letter the list of numbers. The number
        // 5 goes along with each call, though only "type" takes it, and is not complained about.
        object[] lists = [words.Split(' '), new[] { 5 }, things.Select(thing => thing == 'b' ? Bell : Key).ToArray()];
        script.InvokeAction(null, lists);
        Assert.Equal((done, complaint), (script.Done, script.Complaint(new ActionCall(null, lists))));
    }

    [Fact]
    public void A_method_without_a_name_can_take_the_first_word()
    {
        var script = new Reader();
        script.InvokeAction(null, ["once", "upon"]);
        Assert.Equal("once upon", script.Done);
        Assert.Null(script.Complaint(new ActionCall(null, [new[] { "once", "upon" }])));
        Assert.NotNull(script.Complaint(new ActionCall(null, [])));
    }

    private sealed class Reader : CaseScript
    {
        public string Done { get; private set; } = "";

        /// <summary>
        /// Without a name in Call the first word is an argument, not a method name; with no words
        /// at all there is nothing to fill the parameters, and Complaint says so.
        /// </summary>
        [Call]
        private void Read(string first, string second) => Done = $"{first} {second}";
    }

    private sealed class Script : CaseScript
    {
        public string Done { get; private set; } = "";

        [Call("ring")]
        private void Ring(List<string> bell) => Done = $"ring {bell[0]}";

        /// <summary>
        /// Words and numbers are filled from separate lists: for "type 5 x" the word "5" goes to
        /// skipped, "x" to letter, and number comes from the list of ints.
        /// </summary>
        [Call("type")]
        private void Type(string skipped, string letter, int number) => Done = $"type {letter} {number}";

        /// <summary>
        /// Count takes the first two things and leaves the others to rest. With "bkb" the second
        /// one doesn't fit, so first holds 1 and rest 1, which still makes "all 2".
        /// </summary>
        [Call("all")]
        private void All([Count(2)] List<string>[] first, List<string>[] rest) => Done = $"all {first.Length + rest.Length}";

        [Call("key_?")]
        private void Press(string says) => Done = $"key {says}";
    }
}
