namespace BrassKey.Game.Hotel.View.Improve;

/// <summary>What can be improved in a room: all of its furniture, or the piece that was chosen.</summary>
public sealed class FurnitureOptionView : MonoBase
{
    [Authored] public FurnitureLvUp FurnitureLvUp { get; set; } = null!;
    [Authored] public FurnitureLvUp FurnitureLvUpDetail { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;

    public override void OnStart()
    {
        FurnitureLvUp.OnStart();
        FurnitureLvUpDetail.OnStart();
        FurnitureLvUp.BtnClickCall = AllLevelUpBtnClick;
    }

    public override void OnRefreshText() => guideText.text = I18n.GetText("Hotel_update_text_choice");

    /// <param name="type">The piece, or none for all.</param>
    /// <param name="seat">Its place, where there are several.</param>
    public void RefreshView(FurnitureType type, int seat)
    {
        var isAll = type == FurnitureType.none;
        (FurnitureLvUp.Object.Active, FurnitureLvUpDetail.Object.Active) = (isAll, !isAll);
        (isAll ? FurnitureLvUp : FurnitureLvUpDetail).InitDisplay();
        if (!isAll) UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.MarkFurniture, type, seat);
    }

    private static void AllLevelUpBtnClick(BigNum costNum)
    {
        if (PropertyManager.UserGetProfit() < costNum) UIPanelManager._Instance.ShowTips(I18n.GetText("Hotel_text_nomoney"));
        else PropertyManager.UserReduceProfit(costNum, false);
    }
}
