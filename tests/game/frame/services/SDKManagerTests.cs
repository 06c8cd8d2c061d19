/*
 * Drives rewarded films and app resume through SDKManager and collects every callback as text in
 * one list, so the order between different listeners is checked too. The fixture's EndPoster
 * stands for the end of a film, with true when it was watched, and the host must step before the
 * outcome is heard.
 */
using BrassKey.Game.Frame.Services;
using BrassKey.Game.Store.Goods;

namespace BrassKey.Game.Tests.Frame.Services;

public sealed class SDKManagerTests : IDisposable
{
    private readonly FrameGame game = new();
    private readonly List<string> heard = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_film_pays_for_its_own_offer()
    {
        // With invoke set, the listener hears the present state at once, here "ready False"; the
        // next step brings "ready True".
        SDKManager.AddIncentiveListener(ready => heard.Add($"ready {ready}"), invoke: true);
        game.Host.Step();
        SDKManager.ShowIncentiveVideo(watched => heard.Add($"first {watched}"), "ad_case_hint");
        // This request comes while the first film runs, and its callback is never heard, so one
        // film cannot pay for two offers.
        SDKManager.ShowIncentiveVideo(watched => heard.Add($"second {watched}"), "ad_hotel_daily");
        game.EndPoster!(true);
        game.Host.Step(2);
        Assert.Equal(["ready False", "ready True", "ready False", "first True", "ready True"], heard);
        Assert.StartsWith("TipsPanel ", Assert.Single(game.Panels), StringComparison.Ordinal);
        Assert.Equal(1, StoreManager.PurchasesTokenData.ADTIMES_ALL_DEILY);
        Assert.Contains("event UMeng kd_ad_reward_show_all count=1", game.Reported());

        heard.Clear();
        // Without the listener the ready lines stop. The unwatched film still answers its caller
        // but leaves the daily count at 1.
        SDKManager.ClearIncentiveListener();
        SDKManager.ShowIncentiveVideo(watched => heard.Add($"third {watched}"), "ad_hotel_daily");
        game.EndPoster(false);
        game.Host.Step(2);
        Assert.Equal(["third False"], heard);
        Assert.Equal(1, StoreManager.PurchasesTokenData.ADTIMES_ALL_DEILY);
    }

    /// <summary>
    /// Adding the same listener twice must not double the call. Becoming active without having been
    /// in the background is no return and stays silent.
    /// </summary>
    [Fact]
    public void The_game_hears_that_the_player_came_back()
    {
        void Back() => heard.Add("back");
        SDKManager.AddAppResumeListener(Back);
        SDKManager.AddAppResumeListener(Back);
        game.Library.BecomeActive();
        game.Host.Step();
        Assert.Empty(heard);
        for (var times = 0; times < 2; times++)
        {
            game.Library.EnterBackground();
            game.Library.BecomeActive();
            game.Host.Step();
        }

        Assert.Equal(["back", "back"], heard);
    }
}
