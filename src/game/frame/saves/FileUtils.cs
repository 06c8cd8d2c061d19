using System.Text.Json;

namespace BrassKey.Game.Frame.Saves;

/// <summary>Records of the player's progress, one JSON text under each key.</summary>
public static class FileUtils
{
    /// <summary>Where a text that can't be read is kept, so that nobody's progress is thrown away unseen.</summary>
    private const string DamagedKey = "{0}_damaged";

    private static KeyValueStore Store => GameRun.Current.Need<KeyValueStore>();

    public static void SaveData(string key, object record) => Store.SetString(key, JsonUtils.ToJson(record));

    public static string? ReadData(string key) => Store.GetString(key);

    /// <summary>Of a damaged record as much as makes sense.</summary>
    /// <returns>Null when there is no record, or none that can be read.</returns>
    public static T? ReadData<T>(string key)
        where T : class
    {
        var text = ReadData(key);
        try
        {
            return JsonUtils.ToObject<T>(text);
        }
        catch (JsonException)
        {
            Store.SetString(string.Format(CultureInfo.InvariantCulture, DamagedKey, key), text!);
            return ReadRest<T>(key, text!);
        }
    }

    public static void Delete(string key) => Store.Delete(key);

    private static T? ReadRest<T>(string key, string text)
        where T : class
    {
        try
        {
            var dropped = new List<string>();
            var rest = PartialJson.Read<T>(text, dropped);
            SaveData(key, rest!);
            Log.Error($"The record \"{key}\" was damaged and has lost {string.Join(", ", dropped)}.");
            return rest;
        }
        catch (JsonException exception)
        {
            Store.Delete(key);
            Log.Exception(exception, $"The record \"{key}\" can't be read and was set aside");
            return null;
        }
    }
}
