using System.Text.Json.Nodes;

namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>Reads what stands behind a short word, or says what should.</summary>
internal static class Written
{
    /// <exception cref="WrongValueException">It is something else.</exception>
    public static string Name(JsonNode? value) =>
        value is JsonValue text && text.TryGetValue<string>(out var name) ? name : throw new WrongValueException($"takes a name in quotes, not {Shown(value)}");

    /// <exception cref="WrongValueException">It is something else.</exception>
    public static double Number(JsonNode? value) =>
        value is JsonValue written && written.TryGetValue<double>(out var number) ? number : throw new WrongValueException($"takes a number, not {Shown(value)}");

    /// <summary>One name, or a list of them.</summary>
    /// <inheritdoc cref="Name"/>
    public static List<string> Names(JsonNode? value) => value is JsonArray list ? [.. list.Select(Name)] : [Name(value)];

    /// <inheritdoc cref="Name"/>
    public static JsonObject Object(JsonNode? value) => value as JsonObject ?? throw new WrongValueException($"takes words in braces, not {Shown(value)}");

    /// <inheritdoc cref="Name"/>
    public static JsonArray List(JsonNode? value, int least, int most) =>
        value is JsonArray list && list.Count >= least && list.Count <= most ? list : throw new WrongValueException($"takes {Span(least, most)} in brackets, not {Shown(value)}");

    /// <summary>Some values of a list, for use in another one.</summary>
    public static JsonNode?[] Part(JsonArray list, int start, int count) => [.. list.Skip(start).Take(count).Select(item => item?.DeepClone())];

    /// <summary>A value that may be missing at the list's end.</summary>
    public static JsonNode? Optional(JsonArray list, int place) => place < list.Count ? list[place]?.DeepClone() : null;

    public static JsonArray ToJson(this IEnumerable<string> names) => [.. names.Select(name => JsonValue.Create(name))];

    private static string Span(int least, int most) => most == int.MaxValue ? "values" : least == most ? $"{least} values" : $"{least} to {most} values";

    private static string Shown(JsonNode? value) => value?.ToJsonString() ?? "null";
}
