/*
 * Shows short messages, flying rewards and message bubbles, then advances the host's clock to
 * chosen moments of their animations. The delays are read from the panel where it offers them, so
 * those tests follow its settings. A common concern is interruption: a second tip, burst or bubble
 * begins before the earlier one has ended, and neither the new display nor a waiting callback may
 * be lost.
 */
using System.Numerics;
using BrassKey.Game.Frame.Effects;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tips;

namespace BrassKey.Game.Tests.Frame.Tips;

public sealed class TipsTests : IDisposable
{
    private readonly PanelGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_second_tip_starts_anew_and_the_last_one_hides_the_panel()
    {
        PanelGame.Panels.ShowTips("first");
        var tips = PanelGame.Find<TipsPanel>();
        // Stops halfway through the fade, so the second tip arrives while the panel is partly
        // transparent.
        game.Host.Advance(tips.hideDelay + (tips.hideDuration / 2));
        Assert.InRange(tips.canvasGroup.Alpha, 0.01f, 0.99f);

        PanelGame.Panels.ShowTips("second", TipsMode.bottom);
        // Just before the new delay ends the tip must be fully opaque. Had the old fade gone on,
        // it would be gone by now.
        game.Host.Advance(tips.hideDelay - 0.1);
        Assert.Equal(1, tips.canvasGroup.Alpha);
        Assert.Equal("second", tips.bottomText.text);
        Assert.False(tips.bgImg_nor.Object.Active);

        // Covers the 0.1 seconds of delay that remain, the whole fade and 0.1 seconds to spare.
        game.Host.Advance(tips.hideDuration + 0.2);
        Assert.False(PanelGame.Panels.CheckPanelShow(UICommon.TIPS_PANEL));
    }

    [Fact]
    public void Bursts_that_overlap_all_call_back_once()
    {
        var landed = new List<string>();
        var target = new Vector2(200, 1500);
        Burst("coins", TipsRewardMode.coin);
        game.Host.Advance(0.3);
        Burst("stars", TipsRewardMode.star);
        // The coins have now flown for 0.75 seconds and the stars for 0.45, and neither may have
        // landed.
        game.Host.Advance(0.45);
        Assert.Empty(landed);
        game.Host.Advance(1.5);
        // Sorted by name, because which burst lands first does not matter; a callback that came
        // twice would still show.
        Assert.Equal(["coins", "stars"], landed.Order());
        Assert.All(PanelGame.Find<TipsRewardPanel>().tempTran.Object.AllBelow<CoinParticle>(true), piece => Assert.Equal(target, piece.Rect.WorldPosition));

        void Burst(string name, TipsRewardMode mode) => PanelGame.Panels.ShowTipsReward(
            new TipsRewardData { mode = mode, oriPos = new Vector2(540, 800), onlyFly = true, tarPos = target, callBack = () => landed.Add(name) });
    }

    /// <summary>The way out of a won case waits for it.</summary>
    [Fact]
    public void A_burst_calls_back_though_another_one_closes_the_panel_as_it_begins()
    {
        // The panel is hidden before a single step has run, yet the callback must come within two
        // seconds.
        var landed = false;
        PanelGame.Panels.ShowTipsReward(new TipsRewardData { onlyFly = true, callBack = () => landed = true });
        PanelGame.Panels.HidePanel(UICommon.TIPS_REWARD_PANEL);
        game.Host.Advance(2);
        Assert.True(landed);
    }

    /// <summary>
    /// The bubble is 640 wide and the region reaches from 0 to 1080. Centred on 30 it would span
    /// -290 to 350, so it moves to 0 to 640; at 1050 it ends at 1080. At 540 nothing needs to move.
    /// </summary>
    [Theory]
    [InlineData(30, 0f)]
    [InlineData(540, null)]
    [InlineData(1050, 1080f)]
    public void A_bubble_stays_in_its_region_and_points_at_the_touched_spot(float x, float? edge)
    {
        var bubble = PanelGame.Make<MessageBoxLite>("kit/message_box");
        bubble.Show(new Vector2(x, 900), "A few coins short. A few coins short. A few coins short.", 7);
        game.Host.Advance(0.1);
        // Somebody who taps again at once must not lose the bubble.
        bubble.Hide();
        bubble.Show(new Vector2(x, 900), bubble.Text, 7);
        game.Host.Advance(0.5);
        Assert.True(bubble.Object.Active);
        Assert.Equal(640, bubble.Rect.Width);
        // Only the box is shifted; the dot stays at the touched spot.
        Assert.Equal(x, bubble.dot.WorldPosition.X, 0.01f);
        var (left, right) = (bubble.Rect.ToWorld(bubble.Rect.LocalMin).X, bubble.Rect.ToWorld(bubble.Rect.LocalMax).X);
        if (edge is { } wanted) Assert.Equal(wanted, wanted == 0 ? left : right, 0.01f);
        else Assert.Equal(x, (left + right) / 2, 0.01f);
    }
}
