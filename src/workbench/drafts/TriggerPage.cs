/*
 * Builds the Markdown page of scene words and trigger data from the types that define them, so a
 * new word, kind or field shows up without a change here. Text joins the shorthand vocabulary, a
 * fixed passage on the long form, and tables for events, conditions, results and animations. Those
 * tables come from reflection: attributes on fields and properties tell what is read, and Names
 * formats them. The page is built anew at each access.
 */
using System.Reflection;
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Triggers.Animations;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Engine.Writing;

namespace BrassKey.Workbench.Drafts;

/// <summary>The authors' page of all that a case scene can say, made from the code that reads it.</summary>
public static class TriggerPage
{
    /// <summary>
    /// Inside this class the name hides System.IO.File.
    /// </summary>
    public const string File = "triggers.md";

    public static string Text => string.Join('\n',
    [
        "# What a case scene can say",
        "Made by `workbench words`; [writing a case](writing-cases.md) tells how it is used.",
        string.Empty,
        .. SceneShorthand.Vocabulary.SelectMany(part => Words(part.Place, part.Words)),
        "## The long form",
        "What no word says is written as the data that all words become, in a thing's `trigger`: `clauses` are its steps and hold `events`, these `conditions` and `results`. With `loopLogic` they begin anew.",
        string.Empty,
        "    {\"name\": \"lid\", \"trigger\": {\"loopLogic\": true, \"clauses\": [{\"events\": [{\"actionType\": \"Shake\", \"results\": [{\"say\": \"058_dust\"}]}]}]}}",
        string.Empty,
        "Its results may be short, and a long result may stand wherever a short one does: `{\"resultType\": \"PlaySound\", \"soundClip\": \"sfx_rain\", \"soundLoop\": true}` is a sound that goes on. For each kind, the fields that it reads.",
        string.Empty,
        .. Kinds<ActionType>("event (`actionType`)", typeof(VoEvent)),
        .. Kinds<ConditionType>("condition (`conditionType`)", typeof(ConditionTrigger)),
        .. Kinds<ResultType>("result (`resultType`)", typeof(TriggerResult)),
        .. Animations(),
    ]);

    private static IEnumerable<string> Words(string place, IEnumerable<SceneWord> words) =>
    [
        $"## {place}", "| written | means |", "|---|---|", .. words.Select(word => $"| `{word.Example}` | {word.Meaning} |"), string.Empty,
    ];

    /// <summary>
    /// One row for each value of the enum, with those public fields of the holder whose attribute
    /// names it; a kind that no field names keeps its row with an empty second cell.
    /// </summary>
    private static IEnumerable<string> Kinds<T>(string heading, Type holder)
        where T : struct, Enum =>
    [
        $"| {heading} | reads |", "|---|---|",
        .. Enum.GetValues<T>().Select(kind => $"| `{kind}` | {Names(holder.GetFields().Where(field => Reads(field, kind)))} |"),
        string.Empty,
    ];

    /// <summary>
    /// Takes concrete classes at any depth below the base, but only from the base's own assembly.
    /// Reflection promises no order, so sorting by name keeps the page from changing without cause.
    /// </summary>
    private static IEnumerable<string> Animations() =>
    [
        "| animation (`component`) | reads |", "|---|---|",
        .. typeof(BaseAnimation_Trigger).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(BaseAnimation_Trigger)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .Select(type => $"| `{type.Name}` | {Names(type.GetProperties().Where(member => member.IsDefined(typeof(AuthoredAttribute))))} |"),
        string.Empty,
    ];

    private static string Names(IEnumerable<MemberInfo> members) => string.Join(", ", members.Select(member => $"`{member.Name}`"));

    /// <summary>
    /// Boxed enum values are equal only if type and value both match, so a kind of another enum
    /// with the same number doesn't count. A field without the attribute gives null, which the
    /// comparison with true turns into false.
    /// </summary>
    private static bool Reads(FieldInfo field, object kind) => field.GetCustomAttribute<ForAttribute>()?.Kinds.Contains(kind) == true;
}
