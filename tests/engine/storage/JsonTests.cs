/*
 * Checks how Json writes and reads an object and how PartialJson rescues one whose text holds
 * unusable values. The tests share the nested Record, whose members mostly start with non-empty
 * defaults, so a value that was skipped can be told from one that was read.
 */
using System.Text.Json;
using BrassKey.Engine.Storage;

namespace BrassKey.Engine.Tests.Storage;

public sealed class JsonTests
{
    private enum Mood
    {
        Calm,
        /// <summary>
        /// Its value, 4, differs from its position, 1, so the two can't be mixed up unseen in the
        /// written text.
        /// </summary>
        Cross = 4,
    }

    [Fact]
    public void Records_are_written_in_declared_order_and_read_with_defaults()
    {
        var text = Json.Write(new Record { Name = "Ünal" });

        // The inherited Id comes first and nulls are kept. An enum is a number as a value but a
        // name as a key. The private field and the property without a setter stay out.
        Assert.Equal("""{"Id":3,"Name":"Ünal","name":null,"Mood":4,"List":[1],"Moods":{"Cross":1},"Numbers":{"7":0.5}}""", text);
        var read = Json.Read<Record>("""{"Mood":"Cross","List":[5],"Moods":{"0":2},"Unknown":1}""")!;
        // Id isn't in the text and keeps its default of 3, while the unknown key is passed over.
        Assert.Equal((3, Mood.Cross), (read.Id, read.Mood));
        Assert.Equal([5], read.List);
        Assert.Equal(2, Assert.Single(read.Moods).Value);
    }

    [Theory]
    [InlineData("""{"Id":"x","Name":"Ünal","Mood":4}""", "$.Id = \"x\"")]
    [InlineData("""{"Id":null,"Name":"Ünal"}""", "$.Id = null")]
    [InlineData("""{"Name":"Ünal","List":[1,"a b",[]]}""", "$.List[1] = \"a b\" $.List[1] = []")]
    [InlineData("""{"Name":"Ünal","Moods":{"Cross":1,"Odd":2},"Mood":"Odd"}""", "$.Moods.Odd = 2 $.Mood = \"Odd\"")]
    [InlineData("""{"Name":"Ünal","Numbers":{"7":true,"8":1}}""", "$.Numbers.7 = true")]
    [InlineData("""{"Name":"Ünal","List":null}""", "")]
    public void A_value_that_makes_no_sense_costs_no_other(string text, string dropped)
    {
        var left = new List<string>();
        var read = PartialJson.Read<Record>(text, left)!;
        Assert.Equal((3, "Ünal", Mood.Cross, 1), (read.Id, read.Name, read.Mood, Assert.Single(read.List)));
        // A path counts only the elements kept so far: once "a b" is dropped from [1,"a b",[]],
        // the next one is at index 1 again. A null list leaves the default and isn't reported.
        Assert.Equal(dropped, string.Join(' ', left));
    }

    /// <summary>
    /// Damage to the whole isn't rescued: a cut-off text, an array at the root and a repeated key
    /// throw.
    /// </summary>
    [Theory]
    [InlineData("{\"Id\": ")]
    [InlineData("[]")]
    [InlineData("{\"Id\": 1, \"Id\": 2}")]
    public void Of_what_is_no_record_nothing_is_read(string text) =>
        Assert.ThrowsAny<JsonException>(() => PartialJson.Read<Record>(text, []));

    private class Base
    {
        public int Id = 3;
    }

    private sealed class Record : Base
    {
        public string? Name { get; set; }

        public string? name = null;
        public Mood Mood = Mood.Cross;
        public List<int> List = [1];
        public Dictionary<Mood, int> Moods = new() { [Mood.Cross] = 1 };
        private readonly int hidden = 1;

        public Dictionary<int, double> Numbers { get; set; } = new() { [7] = 0.5 };

        public int OnlyRead => hidden;
    }
}
