/*
 * Checks which panel the manager shows, hides or closes when several compete: the back key,
 * popups, news, rewards and the loading bar. Each test drives the manager of a fresh PanelGame
 * directly and asks CheckPanelShow for the outcome, with simulated time in between where something
 * has to fly, wait or follow.
 */
using BrassKey.Game.Frame.Main;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tips;
using BrassKey.Game.Store.Goods;

namespace BrassKey.Game.Tests.Frame.Panels;

public sealed class UIPanelManagerTests : IDisposable
{
    private readonly PanelGame game = new();

    private static UIPanelManager Panels => PanelGame.Panels;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_back_key_passes_by_a_panel_that_was_opened_twice_and_closed()
    {
        Panels.ShowPanel(UICommon.SETTING_PANEL);
        Panels.ShowPanel(UICommon.COMIC_PANEL, "00");
        Panels.ShowPanel(UICommon.COMIC_PANEL, "00");
        // One call closes the comic that was opened twice. An entry left behind for it would
        // swallow the back key, and the settings would stay open.
        Panels.HidePanel(UICommon.COMIC_PANEL);
        game.Host.Back();
        Assert.False(Panels.CheckPanelShow(UICommon.SETTING_PANEL));
    }

    /// <summary>Who lacks the energy for the next case goes back to the list with the offer of some.</summary>
    [Fact]
    public void The_back_key_closes_a_popup_before_the_screen_that_came_behind_it()
    {
        Panels.ShowPanel(UICommon.AP_GUIDE_PANEL);
        // The main screen is opened last but lies behind the popup, so the order of opening alone
        // mustn't decide what the back key closes.
        Panels.ShowPanel(UICommon.MAIN_PANEL, MainSubPanel.store);
        game.Host.Back();
        Assert.Equal((false, false), (Panels.CheckPanelShow(UICommon.AP_GUIDE_PANEL), Panels.CheckPanelShow(UICommon.EXIT_PANEL)));
    }

    [Fact]
    public void Coins_in_the_air_stay_behind_with_the_case_and_whoever_waits_for_them_goes_on()
    {
        var goesOn = false;
        Panels.ShowTipsReward(new TipsRewardData { mode = TipsRewardMode.coin, onlyFly = true, callBack = () => goesOn = true });
        game.Host.Advance(0.2);
        Panels.DecodeExit(showLevel: false);
        // The panel goes at once, but the callback must neither run early nor get lost; it comes
        // within the next two seconds.
        Assert.Equal((false, false), (goesOn, Panels.CheckPanelShow(UICommon.TIPS_REWARD_PANEL)));
        game.Host.Advance(2);
        Assert.True(goesOn);
    }

    [Fact]
    public void News_never_lies_over_a_popup()
    {
        Panels.ShowNews("A happy guest is leaving.");
        Assert.True(Panels.CheckPanelShow(UICommon.TIPS_PANEL));
        Panels.ShowPanel(UICommon.SETTING_PANEL);
        game.Host.Advance(0.1);
        Panels.ShowNews("Another one, too.");
        // The first news has to be gone as well, not only the second one held back.
        Assert.False(Panels.CheckPanelShow(UICommon.TIPS_PANEL));
    }

    [Fact]
    public void Popups_and_rewards_wait_until_the_loading_bar_is_gone()
    {
        Panels.ShowLoading(0.1f, LoadingMode.hotel);
        Panels.EnqueueRewardPop(IncentiveType.diamond, GoodsEnum.diamond_daily);
        Panels.EnqueuePanelPop(UICommon.SIGN_IN_PANEL);
        // Pressed under the loading bar, the back key mustn't use up anything that waits in the
        // queue.
        game.Host.Back();
        Panels.EndLoading(LoadingMode.hotel, null);
        game.Host.Advance(0.5);
        Assert.True(Panels.CheckPanelShow(UICommon.REWARD_PANEL));
        // Closing the reward lets the next one in line appear, one step later.
        game.Host.Back();
        game.Host.Step();
        Assert.True(Panels.CheckPanelShow(UICommon.SIGN_IN_PANEL));
    }
}
