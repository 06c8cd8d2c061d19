using System.Reflection;
using System.Text;
using System.Text.Json;

namespace BrassKey.Game.Hotel.Sim.Tables;

/// <summary>Loads some of the hotel's tables side by side, and tells once when all of them have answered.</summary>
/// <param name="group">For whom they are loaded.</param>
/// <param name="done">Hears whether all of them are there.</param>
internal sealed class TableLoads(ResourcesType group, Action<bool> done)
{
    // The one that begins them holds the end back until all are on their way.
    private int pending = 1;
    private bool failed;

    /// <param name="arrived">Takes in the table. What it refuses counts as missing.</param>
    public void Rows<T>(Action<List<T>> arrived) => Load(typeof(T), arrived);

    /// <param name="arrived">Takes in a table that is a single record.</param>
    public void One<T>(Action<T> arrived)
        where T : class => Load(typeof(T), arrived);

    /// <summary>All tables are on their way.</summary>
    public void Arrived()
    {
        if (--pending == 0) done(!failed);
    }

    private void Load<T>(Type row, Action<T> arrived)
        where T : class
    {
        pending++;
        var file = row.GetCustomAttribute<HotelTableAttribute>()!.File;
        var key = string.Format(CultureInfo.InvariantCulture, HotelCommon.ADDRESS_CONFIG_PATH, file);
        AsyncAssetUtils.LoadAssetAsync<byte[]>(group, key, text =>
        {
            failed |= text is null || !Read(file, text, arrived);
            Arrived();
        });
    }

    private static bool Read<T>(string file, byte[] text, Action<T> arrived)
        where T : class
    {
        try
        {
            if (JsonUtils.ToObject<T>(Encoding.UTF8.GetString(text)) is not { } table) return false;
            arrived(table);
            return true;
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException)
        {
            Log.Exception(exception, $"Reading the hotel's table \"{file}\"");
            return false;
        }
    }
}
