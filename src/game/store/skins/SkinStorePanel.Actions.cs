/*
 * Carries out what the wardrobe's buy, wear and trial buttons ask for, on the selected outfit.
 * Buying checks the balance, takes the price and passes to Obtain, which unlocks the outfit and
 * opens the popup for it. That popup answers with a message that ends in WearNew or Refresh.
 */
namespace BrassKey.Game.Store.Skins;

/// <content>Buying, wearing and borrowing.</content>
public sealed partial class SkinStorePanel
{
    private const string BuyKey = "skin_buy";

    private void OnBuyBtnClick()
    {
        var skin = SkinStoreResources.GetSkinData(curSelectSkinId);
        // The guarded case of each currency must stand before the plain one, so that a short
        // balance ends in a tip and nothing is taken. Other cost types do nothing.
        switch (skin.costType)
        {
            case SkinDataCostType.diamond when PropertyManager.UserGetDiamond() < skin.costValue:
                Panels.ShowTips(I18n.GetText("Shop_text_noDiamond"));
                break;
            case SkinDataCostType.diamond:
                PropertyManager.UserReduceDiamond(skin.costValue, save: true);
                Obtain(skin, LevelRewardType.diamond);
                SDKManager.OnEvent_UMeng("kd_diamond_detail", "other_detail", "购买皮肤");
                SDKManager.OnEvent_UMeng("kd_skin", "kd_skin", $"{skin.ID}");
                break;
            case SkinDataCostType.coin when PropertyManager.UserGetProfit() < new BigNum(skin.costValue):
                Panels.ShowTips(I18n.GetText("Hotel_text_nomoney"));
                break;
            case SkinDataCostType.coin:
                PropertyManager.UserReduceProfit(new BigNum(skin.costValue), save: true);
                Obtain(skin, LevelRewardType.coin);
                break;
        }
    }

    private void Obtain(SkinData skin, LevelRewardType paidWith)
    {
        RefreshProperty();
        Wardrobe.UnlockSkin(skin.ID);
        // First throws if no cell has this ID. It finds one because the outfit was selected in the
        // full list, and changing the list moves the selection back to the worn outfit.
        Panels.ShowPanel(UICommon.SKIN_STORE_NEW_PANEL, items.First(item => item.ID == skin.ID).Rect, skin);
        StoreManager.ProfitDataEventReduce(skin.costValue, paidWith, BuyKey, $"{skin.ID}", null);
    }

    private void OnWearBtnClick()
    {
        Wear();
        // No change of figure is passed along, since the preview already shows the selected
        // outfit.
        smoke.Play(DressingScreen.SMOG_ANIM_NAME);
    }

    [Hears(SkinStorePanelMessage.Wear)]
    private void WearNew()
    {
        // Read before Wear, which overwrites it; the next panel gets both the old and the new
        // outfit.
        var before = Wardrobe.SkinSaveData.curID;
        Wear();
        Panels.ShowPanel(UICommon.SKIN_STORE_WEAR_PANEL, false, before, curSelectSkinId);
    }

    private void Wear()
    {
        Wardrobe.ChangeSkin(curSelectSkinId);
        // Follows the saved change, so that listeners find the new outfit.
        SkinStoreManager.TellOfChange();
        Refresh();
    }

    private void OnTrialBtnClick()
    {
        Wardrobe.ChangeTrialSkin();
        Refresh();
        ChangeSkeletonData();
        Panels.ShowPanel(UICommon.SKIN_STORE_WEAR_PANEL, true);
    }
}
