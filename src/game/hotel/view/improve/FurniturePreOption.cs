namespace BrassKey.Game.Hotel.View.Improve;

/// <summary>One of the pieces in a preview.</summary>
public sealed class FurniturePreOption : MonoBase
{
    private const float MAX_SIZE = 200;

    [Authored] public Image detailImg { get; set; } = null!;

    /// <param name="look">The look that it shows.</param>
    public void Show(string look)
    {
        var resources = HotelManagers.I.HotelResources;
        if (resources.GetFurnitureDisplayData(look)?.stamp is { } stamp && resources.GetStampSpriteFurniture(stamp) is { } picture) detailImg.Fit(picture, MAX_SIZE);
        Object.Active = true;
    }
}
