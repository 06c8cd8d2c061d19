using System.Text;

namespace BrassKey.Game.Hotel.Sim;

/// <summary>The hotel's tables that the cases need too. Whoever comes first loads them; they stay for the whole run.</summary>
public static class HotelCrossResources
{
    public static bool ResourceReady => Held.Ready;

    /// <summary>One row for each star level; null until loaded.</summary>
    public static StarData[]? StarDatas => Held.StarDatas;

    private static Tables Held => GameRun.Current.Get<Tables>();

    public static void LoadResources(Action? call) =>
        AsyncAssetUtils.LoadAssetAsync<byte[]>(ResourcesType.hotel, StarData.Key, text =>
        {
            if (text is not null) Held.StarDatas = JsonUtils.ToObject<StarData[]>(Encoding.UTF8.GetString(text));
            Held.Ready = true;
            call?.Invoke();
        });

    private sealed class Tables
    {
        public bool Ready { get; set; }

        public StarData[]? StarDatas { get; set; }
    }
}
