using System.Text;
using System.Text.Json;

namespace BrassKey.Game.Frame.Services;

/// <summary>Addresses and tokens of services outside the game, as the content folder names them.</summary>
public sealed record ServiceSettings
{
    private const string Key = "settings/services";

    public static ServiceSettings Current
    {
        get
        {
            if (!GameRun.Current.Has<ServiceSettings>()) GameRun.Current.Set(Load());
            return GameRun.Current.Need<ServiceSettings>();
        }
    }

    public TimeServers TimeServers { get; set; } = new();

    public ServiceLinks Links { get; set; } = new();

    public Dictionary<string, string> Attribution { get; set; } = [];

    /// <summary>The attribution token of something that can happen; empty when nobody wants to hear of it.</summary>
    public string Token(string what) => Attribution.GetValueOrDefault(what, string.Empty);

    private static ServiceSettings Load()
    {
        try
        {
            if (AssetLibrary.Current.Load<byte[]>(Key) is { } text)
                return JsonUtils.ToObject<ServiceSettings>(Encoding.UTF8.GetString(text)) ?? new();
            Log.Warning($"There is no \"{Key}\": no service outside the game can be reached.");
        }
        catch (JsonException exception)
        {
            Log.Exception(exception, $"Reading \"{Key}\"");
        }

        return new();
    }
}
