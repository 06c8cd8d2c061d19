using System.Reflection;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Engine.Writing;

namespace BrassKey.Workbench.Drafts;

/// <summary>The authors' page of all that a case scene can say, made from the code that reads it.</summary>
public static class TriggerPage
{
    public const string File = "triggers.md";

    public static string Text => string.Join('\n',
    [
        "# What a case scene can say",
        "Made by `workbench words`; [writing a case](writing-cases.md) tells how it is used.",
        string.Empty,
        .. SceneShorthand.Vocabulary.SelectMany(part => Words(part.Place, part.Words)),
        "## The long form",
        "Everything can also be written as the trigger's own data: `clauses` hold `events`, these `conditions` and `results`. For each kind, the fields that it reads.",
        string.Empty,
        .. Kinds<ActionType>("event (`actionType`)", typeof(VoEvent)),
        .. Kinds<ConditionType>("condition (`conditionType`)", typeof(ConditionTrigger)),
        .. Kinds<ResultType>("result (`resultType`)", typeof(TriggerResult)),
    ]);

    private static IEnumerable<string> Words(string place, IEnumerable<SceneWord> words) =>
    [
        $"## {place}", "| written | means |", "|---|---|", .. words.Select(word => $"| `{word.Example}` | {word.Meaning} |"), string.Empty,
    ];

    private static IEnumerable<string> Kinds<T>(string heading, Type holder)
        where T : struct, Enum =>
    [
        $"| {heading} | reads |", "|---|---|",
        .. Enum.GetValues<T>().Select(kind => $"| `{kind}` | {string.Join(", ", holder.GetFields().Where(field => Reads(field, kind)).Select(field => $"`{field.Name}`"))} |"),
        string.Empty,
    ];

    private static bool Reads(FieldInfo field, object kind) => field.GetCustomAttribute<ForAttribute>()?.Kinds.Contains(kind) == true;
}
