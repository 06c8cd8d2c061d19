namespace BrassKey.Game.Hotel.View.Plant;

/// <summary>Asks how many of something a machine shall make, and takes the coins for them.</summary>
public sealed class PlantOperatePanel : BuyPanel
{
    private ServiceData serviceData = null!;
    private int roomID;

    /// <summary>How many the player has chosen.</summary>
    private int tempQueueNum;

    // A button that can be used, and one that can't.
    [Authored] public Rgba colAct { get; set; }
    [Authored] public Rgba colInact { get; set; }
    [Authored] public ButtonPro addBtn { get; set; } = null!;
    [Authored] public ButtonPro reduceBtn { get; set; } = null!;
    [Authored] public Image addImg { get; set; } = null!;
    [Authored] public Image reduceImg { get; set; } = null!;
    [Authored] public Label operateNumText { get; set; } = null!;

    /// <summary>How many the machine still takes on.</summary>
    private int Most => serviceData.queueLimit - HotelPlantManager.I.HotelPlantSaveData.GetOperateData(serviceData.plantType).queue;

    public override void OnStart()
    {
        base.OnStart();
        addBtn.AddListener(() => Choose(tempQueueNum + 1));
        reduceBtn.AddListener(() => Choose(tempQueueNum - 1));
    }

    [Shown]
    public void Show(ServiceData service, int room)
    {
        (serviceData, roomID, tempQueueNum) = (service, room, 1);
        base.Show();
    }

    public override void UpdateText()
    {
        base.UpdateText();
        titleText.text = I18n.GetText("Hotel_plant_text_order");
        Choose(tempQueueNum);
    }

    protected override bool Buy() => HotelTrade.OrderProducts(roomID, serviceData.plantType, tempQueueNum);

    /// <summary>The machine is seen at work at once.</summary>
    protected override void Bought()
    {
    }

    private void Choose(int count)
    {
        tempQueueNum = count;
        operateNumText.Text = count.ToString(CultureInfo.InvariantCulture);
        Offer(HotelManagers.I.HotelResources.GetServiceSprite(serviceData.texture!), stars: 0, serviceData.cost * count);
        Allow(reduceBtn, reduceImg, count > 1);
        Allow(addBtn, addImg, count < Most);
    }

    private void Allow(ButtonPro button, Image look, bool allowed) => (button.Interactable, look.Color) = (allowed, allowed ? colAct : colInact);
}
