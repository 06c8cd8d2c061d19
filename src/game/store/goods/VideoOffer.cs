namespace BrassKey.Game.Store.Goods;

/// <summary>A place in the game that pays for watching a film. It reports each step that the player takes there.</summary>
/// <param name="AdID">The place, as the advert service knows it.</param>
/// <param name="Label">The place, as analytics know it.</param>
/// <param name="RoomID">The hotel room that it is about.</param>
public sealed record VideoOffer(string AdID, string Label, string? RoomID = null)
{
    private const string Event = "kd_ad_reward_show";
    private const int Shown = 1;
    private const int Taken = 2;

    /// <summary>The offer of goods that a film pays for.</summary>
    /// <param name="goods">One of the three goods that a film pays for.</param>
    /// <param name="place">Where it is offered.</param>
    public static VideoOffer For(GoodsEnum goods, string place) => goods switch
    {
        GoodsEnum.diamond_1 => new("ad_hotel_diamond", $"钻石_{place}"),
        GoodsEnum.tip_1 => new("ad_case_hint", $"提示_{place}"),
        GoodsEnum.ap_30 => new("ad_case_stamina", $"体力_{place}"),
        _ => throw new ArgumentOutOfRangeException(nameof(goods), goods, "No film pays for these goods."),
    };

    /// <summary>The offer came into sight.</summary>
    public void Show()
    {
        SDKManager.IncentiveLoadingEvent(Label);
        SDKManager.OnEvent_Depth_IncentiveAD(Shown, AdID, RoomID);
        Report("ui_show");
    }

    /// <summary>Plays a film, or tells the player that there is none.</summary>
    /// <param name="reward">Runs when it was watched to its end.</param>
    public void Watch(Action reward)
    {
        SDKManager.OnEvent_Depth_IncentiveAD(Taken, AdID, RoomID);
        SDKManager.IncenticeFirstClick();
        Report("ad_click");
        SDKManager.ShowIncentiveVideo(
            completed =>
            {
                Report("ad_show");
                if (!completed) return;
                reward();
                Report("ad_success");
            },
            AdID,
            RoomID);
    }

    private void Report(string step) => SDKManager.OnEvent_UMeng(Event, step, Label);
}
