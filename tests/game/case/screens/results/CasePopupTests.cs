/*
 * These tests cover the popups around a case: the frozen case after a loss, the countdown, the
 * store with its diamond guide, and the goal. They share one pattern: open a panel through
 * PanelGame.Panels, move the game's own clock with Wait, press buttons, then check which panels
 * are up and whether a callback ran. No real time passes, so the order of waits and taps decides
 * the outcome. The fixture holds one ResultsGame with a single case won, and Dispose ends it after
 * the test.
 */
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Case.Screens.Results;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Store.Goods;
using BrassKey.Game.Store.Widgets;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Case.Screens.Results;

public sealed class CasePopupTests : IDisposable
{
    private readonly ResultsGame game = new(solved: 1);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The two seconds spent reading the clock come first, so the long wait ends at 604 seconds,
    /// past the ten minutes. The film needs just 6 seconds after its button is tapped, and either
    /// way the case must be open and the panel gone.
    /// </summary>
    [Theory]
    [InlineData(false, 602)]
    [InlineData(true, 6)]
    public void A_lost_case_opens_after_ten_minutes_or_a_film(bool film, double wait)
    {
        var data = ResultsGame.Cases.GetLevelData("021")!;
        PanelGame.Panels.ShowPanel(UICommon.LOSE_PANEL, LoseType.Interrogate, "021");
        game.Wait(2);
        var panel = ResultsGame.Find<LosePanel>();
        Assert.Equal((LevelStatus.freeze, "09:57"), (data.status, panel.timmerText.Text));

        if (film) game.Tap(panel.ADButton);
        game.Wait(wait);
        Assert.Equal((LevelStatus.open, false), (data.status, ResultsGame.IsUp(UICommon.LOSE_PANEL)));
    }

    /// <summary>
    /// After 2 seconds the callback must not have run, and after 5 it must have, unless the panel
    /// was destroyed in between. A callback that outlived its panel would start the clock of a case
    /// the player has left.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void The_countdown_starts_the_clock_unless_the_case_is_left(bool leave, bool starts)
    {
        var started = false;
        PanelGame.Panels.ShowPanel(UICommon.TIME_LIMIT_PANEL, () => { started = true; });
        game.Wait(2);
        Assert.False(started);
        if (leave) PanelGame.Panels.HidePanel(UICommon.TIME_LIMIT_PANEL, destroy: true, force: true);
        game.Wait(3);
        Assert.Equal(starts, started);
    }

    [Fact]
    public void The_countdown_waits_for_the_pause_to_end()
    {
        var started = false;
        PanelGame.Panels.ShowPanel(UICommon.TIME_LIMIT_PANEL, () => { started = true; });
        game.Wait(2);
        PanelGame.Panels.ShowPanel(UICommon.DECODE_PAUSE_PANEL);
        // Together with the first 2 seconds this is 8, well past the 5 within which an undisturbed
        // countdown ends, so a callback still unrun shows that the pause holds it.
        game.Wait(6);
        Assert.False(started);
        PanelGame.Panels.HidePanel(UICommon.DECODE_PAUSE_PANEL);
        game.Wait(4);
        Assert.True(started);
    }

    [Fact]
    public void An_offer_that_is_too_dear_leads_to_diamonds()
    {
        PanelGame.Panels.ShowPanel(UICommon.DECODE_STORE_PANEL, StoreType.Tips, true);
        var panel = ResultsGame.Find<DecodeStorePanel>();
        var offers = panel.gridGroup.Object.AllBelow<StoreOption>();
        // An offer whose price label is hidden counts as an empty string, so the first offer must
        // show no price. The next one costs 75, more than this player has, and is the one tapped
        // below.
        Assert.Equal(["", "<sprite=0>75", "<sprite=0>180", "<sprite=0>300"], offers.Select(offer => offer.priceText.Object.Active ? offer.priceText.text : ""));
        Assert.False(panel.okBtn.Object.Active);
        game.Tap(offers[1].button);
        Assert.Equal((false, true), (ResultsGame.IsUp(UICommon.DECODE_STORE_PANEL), ResultsGame.IsUp(UICommon.DIAMOND_GUIDE_PANEL)));
    }

    [Fact]
    public void The_goal_is_read_to_its_end_before_the_case_begins()
    {
        I18n.Instance.AddExt("DECODE", Texts("Somebody walks through locked doors, and nobody has seen who."));
        var begun = false;
        PanelGame.Panels.ShowPanel(UICommon.DECODE_TARGET_DETAIL_PANEL, ResultsGame.Cases.GetLevelConfig("021"), () => { begun = true; });
        var panel = ResultsGame.Find<TargetDetailPanel>();
        Assert.EndsWith(" 01:00", panel.timeGuideText.text, StringComparison.Ordinal);

        // The first tap comes while the text is still being written and just completes it, so the
        // panel stays and nothing has begun. The second tap closes the panel and runs the callback
        // at once, without a wait.
        game.Tap(panel.closeBtn);
        game.Wait(0.3);
        Assert.Equal((false, true), (begun, ResultsGame.IsUp(UICommon.DECODE_TARGET_DETAIL_PANEL)));
        game.Tap(panel.closeBtn);
        Assert.Equal((true, false), (begun, ResultsGame.IsUp(UICommon.DECODE_TARGET_DETAIL_PANEL)));
    }

    /// <summary>
    /// Packs a language file as the game reads it: an "i18n" table that lists the languages, here
    /// English alone, and beside it the table of that language with the goal's text under
    /// "Level_detail".
    /// </summary>
    private static byte[] Texts(string detail)
    {
        using var package = new MemoryStream();
        FilePackageTextAsset.Write(package, [new("i18n", Table("English", "English")), new("English", Table("Level_detail", detail))]);
        return package.ToArray();
    }

    private static byte[] Table(string id, string text)
    {
        using var table = new MemoryStream();
        LanguageTextAsset.Write(table, [new(id, text)]);
        return table.ToArray();
    }
}
