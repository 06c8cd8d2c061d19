/*
 * Checks the outfits: their pictures, the help they give, the loan of one for a few cases, and the
 * way they are offered and shown as gifts. Open starts a game and loads the outfit resources,
 * which the calls on Wardrobe rely on; after a restart Load may have to run again. The loan goes
 * through fixed stages: wins lead to an offer, accepting puts the outfit on, further wins end it,
 * and a last panel says so.
 */
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Store.Goods;
using BrassKey.Game.Store.Rewards;
using BrassKey.Game.Store.Skins;

namespace BrassKey.Game.Tests.Store;

public class SkinTests
{
    private const int RainCape = 10004;
    private const int NightWatch = 10006;

    private static SkinStoreManager Wardrobe => SkinStoreManager.I;

    private static SkinSaveData Saved => Wardrobe.SkinSaveData;

    [Fact]
    public void Every_outfit_can_be_shown()
    {
        using var game = Open();
        Assert.Equal(8, SkinStoreResources.SkinDataList.Count);
        foreach (var skin in SkinStoreResources.SkinDataList)
        {
            Assert.True(SkinStoreResources.GetSkeletonDataAsset(skin.ID).Motions.Count > 1);
            Assert.NotNull(SkinStoreResources.GetSkinPreviewSprite(skin.previewImageName));
            Assert.NotNull(SkinStoreResources.GetSkinStoreBtnSprite(skin.ID));
            // The head picture below belongs to the outfit being worn, so each one is put on
            // first.
            Wardrobe.ChangeSkin(skin.ID);
            Assert.NotNull(SkinStoreResources.GetCurSkinLevelHeadSprite());
            Assert.NotNull(Engine.Assets.AssetLibrary.Current.Load<Engine.Puppets.PuppetData>($"Detective/Animation/{skin.levelAssetName}.asset"));
            Assert.All(skin.attributes, attribute => Assert.NotNull(SkinStoreResources.GetAttributeIconSprite(attribute.type)));
        }
    }

    [Fact]
    public void Owned_outfits_help_together_and_borrowed_ones_do_not()
    {
        using var game = Open();
        Wardrobe.UnlockSkin(RainCape);
        // The rain cape raises both the stamina and its limit by ten, from 80 to 90.
        Assert.Equal((90, 90), (PropertyManager.UserGetAP(), Common.REAL_AP_RECOVER_LIMIT));
        Wardrobe.ChangeTrialSkin();
        // The borrowed outfit is unlocked while it is being worn on loan, and so becomes an owned
        // one.
        Wardrobe.UnlockSkin(SkinStoreResources.TrialID);
        Wardrobe.UnlockSkin(NightWatch);
        // The two outfits unlocked since bring another ten: 90 + 10 = 100.
        Assert.Equal((100, 0.1f), (PropertyManager.UserGetAP(), PropertyManager.PropertySaveData.offlineMultiSkin));
        // The speed is still 1 here. It is 1.1 once the rain cape has been put on, and that must
        // outlast the restart.
        Assert.Equal(1, Saved.moveSpeed);
        Wardrobe.ChangeSkin(RainCape);

        game.Restart(TimeSpan.Zero);
        Load(game);
        Assert.Equal([Common.SKIN_DEFAULT_ID, RainCape, SkinStoreResources.TrialID, NightWatch], Saved.ownIDs);
        Assert.Equal(1.1f, Saved.moveSpeed);
        // Four outfits are owned, one of them worn, so just one of the first five is left with
        // noBuy.
        Assert.Equal(
            [SkinStatus.owned, SkinStatus.wear, SkinStatus.noBuy, SkinStatus.owned, SkinStatus.owned],
            SkinStoreResources.SkinDataList.Take(5).Select(skin => Wardrobe.GetSkinStatus(skin.ID)));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void A_loan_is_offered_once_and_ends_after_its_cases(bool begunBefore, int cases)
    {
        using var game = Open();
        var trial = SkinStoreResources.TrialID;
        // The offer comes after five cases won. Up to the start of the fifth round there must be
        // no mark in the list.
        for (var won = 1; won <= 5; won++)
        {
            Assert.False(Wardrobe.ShowLevelListMark());
            // Each win has a name of its own, so the number of rewarded cases grows by one before
            // the mark is set.
            LevelManager.Instance.LevelSaveData.RewardLevels.Add($"case {won}");
            Wardrobe.SetTrialMark();
        }

        Assert.True(Wardrobe.ShowLevelListSkinTrial());
        // The first call has used up the offer.
        Assert.False(Wardrobe.ShowLevelListSkinTrial());
        Assert.Equal(SkinStatus.trial, Wardrobe.GetSkinStatus(trial));
        game.Tap(((SkinStoreTrialPanel)StoreGame.Panels.ShowPanel(UICommon.SKIN_STORE_TRIAL_PANEL, true)).okBtn);
        Assert.Equal(SkinStatus.wear, Wardrobe.GetSkinStatus(trial));

        // The first of these calls fixes the length of the loan: 1 case for false, 2 for true. The
        // second has the opposite value and must not change it.
        Wardrobe.SetTrialSkinEndLvs(begunBefore);
        Wardrobe.SetTrialSkinEndLvs(!begunBefore);
        for (var won = 1; won <= cases; won++)
        {
            // Checked before each win, so that the loan ends with the last one and not earlier.
            Assert.True(Saved.isTrialing);
            Wardrobe.SetTrialMark();
        }

        Assert.Equal((Common.SKIN_DEFAULT_ID, false), (Saved.curID, Saved.isTrialing));
        Assert.Equal(SkinStatus.noBuy, Wardrobe.GetSkinStatus(trial));
        Assert.True(Wardrobe.ShowLevelListSkinTrialEnd());
        // With false the panel tells of the end of the loan. Even declining there leaves a red
        // mark on the store.
        game.Tap(((SkinStoreTrialPanel)StoreGame.Panels.ShowPanel(UICommon.SKIN_STORE_TRIAL_PANEL, false)).cancelBtn);
        Assert.True(Saved.storeRedMark);
        // Another win must not bring the offer back.
        Wardrobe.SetTrialMark();
        Assert.False(Wardrobe.ShowLevelListMark());
    }

    [Fact]
    public void The_case_list_offers_the_loan_also_after_a_restart()
    {
        using var game = Open();
        Saved.levelListTrialMark = true;
        // The mark is saved before the restart, so the case list can know of it only from the
        // stored data.
        Wardrobe.SaveData();
        game.Restart(TimeSpan.Zero);
        TutorialManager.TutorialData.decodeLevel_1 = true;
        StoreGame.Panels.ShowPanel(UICommon.LEVEL_PANEL);
        game.Host.Advance(0.5);
        Assert.True(StoreGame.Panels.CheckPanelShow(UICommon.SKIN_STORE_TRIAL_PANEL));
    }

    [Theory]
    [InlineData(LevelRewardType.skin1, NightWatch)]
    [InlineData(LevelRewardType.skin2, RainCape)]
    public void A_daily_gift_shows_the_outfit_that_it_brings(LevelRewardType gift, int outfit)
    {
        using var game = Open();
        StoreGame.Panels.EnqueueRewardPop(IncentiveType.none, GoodsEnum.none, null, new() { [gift] = 1 });
        var shown = StoreGame.Find<RewardPanel>().mul_gizmos[0].logo.Sprite;
        // The picture of the gift is named like the preview, with "medal" in place of "preview".
        // So the expected sprite comes from the outfit's own data, and a gift that points to
        // another outfit is noticed.
        var medal = SkinStoreResources.GetSkinData(outfit).previewImageName.Replace("preview", "medal", StringComparison.Ordinal);
        Assert.Equal(SkinStoreResources.GetSkinPreviewSprite(medal), shown);
    }

    /// <summary>
    /// The caller owns the game and has to dispose it.
    /// </summary>
    private static StoreGame Open()
    {
        var game = new StoreGame();
        Load(game);
        return game;
    }

    private static void Load(StoreGame game)
    {
        var loaded = 0;
        // Two screens may ask at once.
        for (var screen = 0; screen < 2; screen++) SkinStoreResources.LoadResources(() => loaded++);
        game.Host.Step(3);
        // Both callbacks must have run, also that of the second call, which came while the first
        // was still loading.
        Assert.Equal((2, true), (loaded, SkinStoreResources.Ready));
    }
}
