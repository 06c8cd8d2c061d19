using System.Text.Json.Nodes;

namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>
/// What every room has: a backdrop that takes touches, a wall and edges where nobody walks, a way in, and a place for remarks
/// on its bare floor.
/// </summary>
internal static class RoomFrame
{
    public const int Width = 982;
    public const int Height = 926;

    /// <summary>She keeps clear of the frame, which would cut her in half.</summary>
    private const int Edge = 62;

    public static IReadOnlyList<SceneWord> Words { get; } =
    [
        new("room", "\"room\": {\"floor\": 650, \"in\": [-161, -387, \"Left\"], \"talk\": [-130, -340, 360, 170]}",
            "Where the floor begins, from above; where she comes in, and where she looks; where remarks stand. All but \"floor\" may be missing."),
        new("back", "\"back\": [\"#lobby_wall\", \"#lobby_floor\"]", "The pictures of the empty room."),
        new("wall", "\"wall\": [...]", "Things along the wall, which are always behind her. The room's children stand on its floor."),
    ];

    /// <returns>The name of the object that remarks hang at; none when the room has no such place.</returns>
    /// <exception cref="FormatException">Something can't be understood.</exception>
    public static string? Unfold(JsonObject room, string name)
    {
        if (!room.Remove("room", out var frame)) return null;
        var words = Written.Object(frame);
        if (words["floor"] is not JsonValue from || !from.TryGetValue<int>(out var floor)) throw new FormatException($"has no \"floor\": write it like {Words[0].Example}");
        room.Remove("back", out var back);
        room.Remove("wall", out var wall);
        var depth = Height - floor;
        var edge = new JsonArray(0, (depth - Height) / 2, Edge, depth);
        var children = new JsonArray(
            Thing($"{name}Floor", [0, 0, Width, Height], ("image", null), ("touch", true), ("children", back)),
            Thing($"{name}Wall", [0, 0, Width, Height], ("blocks", new JsonArray(0, depth / 2, Width, floor)), ("children", wall)),
            Thing($"{name}Left", [(Edge - Width) / 2, 0, 10, 10], ("blocks", edge)),
            Thing($"{name}Right", [(Width - Edge) / 2, 0, 10, 10], ("blocks", edge.DeepClone())));
        if (words["in"] is { } way)
        {
            var place = Written.List(way, 3, 3);
            children.Add(Thing($"{name}Door", [.. Written.Part(place, 0, 2), 10, 10], ("trigger", new JsonObject { ["door"] = true })));
            children.Add(Thing($"{name}Start", [0, 0, 10, 10], ("on", new JsonObject
            {
                ["start"] = new JsonObject { ["resultType"] = "PlayerComeIn", ["playerDir"] = place[2]?.DeepClone() },
            })));
        }

        foreach (var thing in (room["children"] as JsonArray)?.Select(thing => thing?.DeepClone()) ?? []) children.Add(thing);
        if (!room.ContainsKey("rect")) room["rect"] = new JsonArray(0, 0, Width, Height);
        room["children"] = children;
        if (words["talk"] is not { } talk) return null;
        // They are her own thoughts, so they hang at the place where she mostly stands.
        var bubble = Written.List(talk, 4, 4);
        var stand = Written.Part(words["in"] as JsonArray ?? bubble, 0, 2);
        children.Add(Thing($"{name}Talk", [.. stand, 10, 10], ("trigger", new JsonObject { ["thoughts"] = true }), ("bubble", new JsonArray(Way(stand[0], bubble[0]), Way(stand[1], bubble[1]), bubble[2]?.DeepClone(), bubble[3]?.DeepClone()))));
        return $"{name}Talk";
    }

    private static float Way(JsonNode? from, JsonNode? to) => (to?.GetValue<float>() ?? 0) - (from?.GetValue<float>() ?? 0);

    private static JsonObject Thing(string name, JsonArray rect, params (string Key, JsonNode? Value)[] keys)
    {
        var thing = new JsonObject { ["name"] = name, ["rect"] = rect };
        foreach (var (key, value) in keys)
        {
            if (value is not null || key == "image") thing[key] = value;
        }

        return thing;
    }
}
