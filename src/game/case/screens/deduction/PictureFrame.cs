namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A frame that shows one picture after the other. A picture comes when it has loaded, unless another was asked for meanwhile.</summary>
internal sealed class PictureFrame(SceneObject holder, float size)
{
    private PckItem? shown;
    private int asked;

    public void Show(string address)
    {
        if (!shown.Gone()) AsyncAssetUtils.ReleaseInstance(shown.Object);
        shown = null;
        var request = ++asked;
        AsyncAssetUtils.InstantiateAsync(ResourcesType.decode, address, item =>
        {
            if (item is null) return;
            if (request != asked || holder.Gone())
            {
                AsyncAssetUtils.ReleaseInstance(item);
                return;
            }

            shown = item.Need<PckItem>();
            shown.FitInto(holder, size);
        });
    }
}
