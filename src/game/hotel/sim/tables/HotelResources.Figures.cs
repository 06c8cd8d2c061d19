using BrassKey.Engine.Puppets;

namespace BrassKey.Game.Hotel.Sim.Tables;

/// <content>Who moves in the hotel, and what is heard there. Null while it isn't loaded, and for a name that nobody has.</content>
public sealed partial class HotelResources
{
    private static readonly string[] FigureLabels = ["HotelFurniture", "HotelDisguises", "HotelWaiters", "HotelEvents"];

    private readonly Dictionary<string, PuppetData> figures = [];
    private readonly Dictionary<string, SoundClip> clips = [];

    /// <summary>Loads all but the guests.</summary>
    /// <param name="call">Runs when all of them have come.</param>
    public void LoadFigures(Action call)
    {
        var missing = FigureLabels.Length + 1;
        foreach (var label in FigureLabels)
        {
            AsyncAssetUtils.LoadAssetsAsync<PuppetData>(ResourcesType.hotel, label, found =>
            {
                foreach (var figure in found) figures.TryAdd(figure.Key, figure);
                Arrived();
            });
        }

        AsyncAssetUtils.LoadAssetsAsync<SoundClip>(ResourcesType.hotel, "HotelAudio", found =>
        {
            foreach (var clip in found) clips.TryAdd(clip.Name, clip);
            Arrived();
        });

        void Arrived()
        {
            if (--missing == 0) call();
        }
    }

    /// <summary>Loads those guests who may be seen soon. There are too many of them to wait for all.</summary>
    public void LoadGuests(IEnumerable<int> ids, Action? call)
    {
        var names = ids.Distinct().Select(id => GetVisitorDisplayData(id)?.aniName).OfType<string>().Where(name => !figures.ContainsKey(name)).ToArray();
        var missing = names.Length;
        if (missing == 0) call?.Invoke();
        foreach (var name in names)
        {
            AsyncAssetUtils.LoadAssetAsync<PuppetData>(ResourcesType.hotel, name, figure =>
            {
                if (figure is not null) figures.TryAdd(name, figure);
                if (--missing == 0) call?.Invoke();
            });
        }
    }

    public PuppetData? GetFurnitureSkeletomAsset(string name) => figures.GetValueOrDefault(name);

    /// <summary>Somebody who comes sooner than he was loaded makes the house wait a moment.</summary>
    public PuppetData? GetVisitorSkeletonAsset(string name) =>
        figures.GetValueOrDefault(name) ?? ResourcesUtils.Load<PuppetData>(ResourcesType.hotel, name);

    /// <summary>Any disguise.</summary>
    public PuppetData? GetUnknownVisitorSkeletonAsset() =>
        figures.GetValueOrDefault(HotelCommon.UNKNOWN_VISITOR_SK_NAMES[Dice.Current.Range(0, HotelCommon.UNKNOWN_VISITOR_SK_NAMES.Count)]);

    public PuppetData? GetWaiterSkeletonAsset(string name) => figures.GetValueOrDefault(name);

    public PuppetData? GetPlantSkeletonAsset(string name) => figures.GetValueOrDefault(name);

    public PuppetData? GetEventSkeletonAsset(string name) => figures.GetValueOrDefault(name);

    public SoundClip? GetAudioClip(string name) => clips.GetValueOrDefault(name);
}
