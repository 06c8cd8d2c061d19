/*
 * Shows one wish as a row with the guest's head and the service's picture. DemandOptionView takes
 * rows from a pool and calls Init for each new wish, so one row can serve several guests in turn.
 */
namespace BrassKey.Game.Hotel.View;

/// <summary>What one guest wishes for, in the list on the main screen.</summary>
public sealed class DemandOption : MonoBase
{
    private const float MAX_SIZE = 120;

    private DemandCommand? wish;

    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public Image headImg { get; set; } = null!;
    [Authored] public Button demandBtn { get; set; } = null!;

    public void Init(DemandCommand command)
    {
        wish = command;
        RefreshServiceData(command.data);
        var resources = HotelManagers.I.HotelResources;
        headImg.Sprite = resources.GetVisitorDisplayData(command.visitorID)?.head is { } head ? resources.GetVisitorHeadSprite(head) : null;
        // Comes last, because a row is switched off before it goes back to the pool.
        Object.Active = true;
    }

    public void RefreshServiceData(ServiceData data)
    {
        if (HotelManagers.I.HotelResources.GetServiceSprite(data.texture!) is { } picture) detailImg.Fit(picture, MAX_SIZE);
    }

    /// <summary>
    /// Added once; it reads the wish at the moment of the tap, so a reused row sends its latest
    /// one.
    /// </summary>
    protected override void Awake() =>
        demandBtn.AddListener(() => UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.OpenServices, wish));
}
