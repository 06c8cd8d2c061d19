namespace BrassKey.Game.Frame.Saves;

/// <summary>The one way in which the game writes and reads JSON: records, shipped tables, messages.</summary>
public static class JsonUtils
{
    public static string ToJson(object? obj) => Json.Write(obj);

    /// <returns>Null for an absent or empty text.</returns>
    public static T? ToObject<T>(string? data) => string.IsNullOrEmpty(data) ? default : Json.Read<T>(data);
}
