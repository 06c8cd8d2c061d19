using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>One picture for each clue, which wanders from place to place.</summary>
internal sealed class CluePictures
{
    private readonly Dictionary<string, PckItem> made = [];

    /// <param name="caseKey">The case.</param>
    /// <param name="key">The clue.</param>
    /// <param name="ready">Takes the picture, at once or when it has loaded.</param>
    public void Get(string caseKey, string key, Action<PckItem> ready)
    {
        if (made.TryGetValue(key, out var picture))
        {
            ready(picture);
            return;
        }

        AsyncAssetUtils.InstantiateAsync(ResourcesType.decode, PictureAddress.Item(caseKey, key), item =>
        {
            if (item is null) return;
            // Asked for twice before it was there.
            if (made.TryGetValue(key, out var earlier))
            {
                AsyncAssetUtils.ReleaseInstance(item);
                ready(earlier);
                return;
            }

            made[key] = picture = item.Need<PckItem>();
            picture.Value = key;
            ready(picture);
        });
    }

    public void Clear()
    {
        foreach (var picture in made.Values.Where(picture => !picture.Gone())) AsyncAssetUtils.ReleaseInstance(picture.Object);
        made.Clear();
    }
}
