/*
 * Draws a service card with the number in store, which is read anew from the plant's save data at
 * each use, so no copy can grow old.
 */
namespace BrassKey.Game.Hotel.View.Services;

/// <summary>A service that the plant provides for: how many are in store.</summary>
public sealed class ServiceOptionPlant : ShelfOption
{
    [Authored] public Label numText { get; set; } = null!;

    private PlantOperateData Product => HotelPlantManager.I.HotelPlantSaveData.GetOperateData(ServiceData.plantType);

    public override void Refresh()
    {
        numText.Text = Product.count.ToString(CultureInfo.InvariantCulture);
        bgImg.Sprite = bgSprites[Product.count > 0 ? 1 : 0];
        OnRefreshText();
    }

    /// <summary>
    /// With 0 in store and 2 queued the card says that work goes on; with 1 in store it shows the
    /// name, whatever is queued.
    /// </summary>
    public override void OnRefreshText() =>
        nameText.text = I18n.GetText(Product is { count: <= 0, queue: > 0 } ? "Hotel_plant_text_working" : ServiceData.nameKey!);
}
