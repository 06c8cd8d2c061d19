using System.Text.Json;
using System.Text.Json.Nodes;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>Case scenes as their authors write them: much in short words, all else as the triggers' own data.</summary>
public sealed class SceneShorthand : IShorthand
{
    /// <summary>Ids that authors number themselves lie below.</summary>
    private const int FirstId = 100_000;

    /// <summary>Where the middles of the room and of the close-up below it stand, seen from the middle of the screen.</summary>
    private const int RoomPlace = 342;
    private const int ViewPlace = -429;
    private const int ViewHeight = 592;

    private static readonly SceneWord[] SceneWords =
    [
        new("rooms", "\"rooms\": [...]", "The rooms."),
        new("views", "\"views\": [...]", "The close-ups."),
        new("groups", "\"groups\": {\"t3PwdBtns\": [\"wheelHats\", \"sprite:#digit_0\", \"sound:sfx_lock\"]}", "What the case's script looks up by name."),
    ];

    private static readonly string[] Known = [.. SceneWords.Concat(RoomFrame.Words).Concat(ThingWords.Words).Select(word => word.Name)];

    /// <summary>The fields in which triggers speak of others.</summary>
    private static readonly HashSet<string> Targets =
    [
        .. new[] { typeof(VoEvent), typeof(TriggerResult), typeof(AdditionAction), typeof(StateTrigger), typeof(TransformTrigger), typeof(ContactCheckTrigger), typeof(DialogAsset) }
            .SelectMany(type => type.GetFields())
            .Where(field => field.FieldType == typeof(VoTrigger) || field.FieldType == typeof(List<VoTrigger>))
            .Select(field => field.Name),
    ];

    /// <summary>All short words, by what they belong to.</summary>
    public static IReadOnlyList<(string Place, IEnumerable<SceneWord> Words)> Vocabulary { get; } =
        [("The scene", SceneWords), ("Rooms", RoomFrame.Words), ("Things", ThingWords.Words), ("Events", EventWords.Words), ("Results", ResultWords.Words)];

    public IReadOnlyCollection<string>? Words(string key) => key.EndsWith("/CtrlPanel", StringComparison.Ordinal) ? Known : null;

    public JsonElement Unfold(string key, JsonElement written, ICollection<string> problems)
    {
        if (written.ValueKind != JsonValueKind.Object) return written;
        var scene = JsonObject.Create(written)!;
        try
        {
            Frame(scene);
            Visit(scene, new Surroundings(key, string.Empty, IsRoom: false, Speech: null), problems);
            Identify(scene, [.. Named(scene)]);
            BubbleSides.Choose(scene);
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException)
        {
            // The same word twice in one object is such a mistake too.
            problems.Add($"{key}: {exception.Message}");
            return written;
        }

        return JsonSerializer.SerializeToElement(scene);
    }

    /// <summary>Saved games know triggers by these numbers: the same name must give the same one in every version.</summary>
    internal static int IdOf(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name) hash = unchecked((hash ^ letter) * 16777619);
        return (int)(hash % (int.MaxValue - FirstId)) + FirstId;
    }

    private static void Frame(JsonObject scene)
    {
        if (!scene.Remove("rooms", out var rooms)) return;
        scene.Remove("views", out var views);
        scene.Remove("groups", out var groups);
        scene["component"] ??= groups is null ? "DecodeCtrl" : new JsonArray("DecodeCtrl", new JsonObject
        {
            ["type"] = "HelperCtrl",
            ["groups"] = new JsonArray([.. Written.Object(groups).Select(group => new JsonObject { ["key"] = group.Key, ["paramMonoObj"] = group.Value?.DeepClone() })]),
        });
        scene["children"] = new JsonArray(
            Area("Scene", [0, RoomPlace, RoomFrame.Width, RoomFrame.Height], rooms, isCut: true),
            Area("Ctrl", [0, ViewPlace, RoomFrame.Width, ViewHeight], new JsonArray(Area("content", [0, 0, RoomFrame.Width, ViewHeight], views, isCut: false)), isCut: true));
    }

    private static JsonObject Area(string name, JsonArray rect, JsonNode? children, bool isCut)
    {
        var area = new JsonObject { ["name"] = name, ["rect"] = rect, ["children"] = children ?? new JsonArray() };
        if (isCut) area["mask"] = true;
        return area;
    }

    private static void Visit(JsonObject thing, Surroundings outside, ICollection<string> problems)
    {
        // What shows a picture of the scene's drawing is called like it.
        if (!thing.ContainsKey("name") && !thing.ContainsKey("ref") && thing["image"] is JsonValue image && image.TryGetValue<string>(out var picture) && picture.StartsWith('#'))
            thing["name"] = picture[1..];
        var name = (thing["name"] ?? thing["ref"])?.ToString() ?? "object";
        var around = outside with { Path = $"{outside.Path}/{name}", Name = name, IsRoom = outside.IsRoom || name == "Scene" };
        try
        {
            if (RoomFrame.Unfold(thing, name) is { } talk) around = around with { Speech = talk };
        }
        catch (FormatException exception)
        {
            problems.Add($"{around.Path} {exception.Message}.");
        }

        if (thing.ContainsKey("view") || thing.ContainsKey("bubble")) around = around with { Speech = name };
        ThingWords.Unfold(thing, around, problems);
        if (thing["children"] is not JsonArray children) return;
        for (var i = 0; i < children.Count; i++)
        {
            // A mere picture.
            if (children[i] is JsonValue only && only.TryGetValue<string>(out var shown)) children[i] = new JsonObject { ["image"] = shown };
            if (children[i] is JsonObject child) Visit(child, around, problems);
        }
    }

    /// <summary>Of which things the triggers of this one and of all in it speak.</summary>
    private static IEnumerable<string> Named(JsonObject thing) =>
        Targeted(thing["trigger"]).Concat((thing["children"] as JsonArray)?.OfType<JsonObject>().SelectMany(Named) ?? []);

    private static IEnumerable<string> Targeted(JsonNode? part) => part switch
    {
        JsonArray list => list.SelectMany(Targeted),
        JsonObject entry => entry.SelectMany(pair => !Targets.Contains(pair.Key) ? Targeted(pair.Value)
            : pair.Value is JsonArray names ? names.Select(name => $"{name}") : [$"{pair.Value}"]),
        _ => [],
    };

    /// <summary>Whatever changes is remembered, so it needs a trigger; and each of them needs a number.</summary>
    private static void Identify(JsonObject thing, HashSet<string> named)
    {
        var name = (thing["name"] ?? thing["ref"])?.ToString() ?? string.Empty;
        if (!thing.ContainsKey("trigger") && named.Contains(name)) thing["trigger"] = new JsonObject();
        if (thing["trigger"] is JsonObject trigger && !trigger.ContainsKey("id")) trigger["id"] = IdOf(name);
        foreach (var child in (thing["children"] as JsonArray)?.OfType<JsonObject>() ?? []) Identify(child, named);
    }
}
