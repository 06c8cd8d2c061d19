/*
 * Checks how panels that are represented by a simple card behave towards the code that opens them.
 * The panel manager is asked for a panel by name, and the test then looks at whether that name
 * counts as shown. Callers that wait for a callback must be served when the card closes, or the
 * game would stall behind it.
 */
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Standins;

namespace BrassKey.Game.Tests.Frame.Standins;

public sealed class StandInTests : IDisposable
{
    private readonly PanelGame game = new();

    /// <summary>
    /// Pairs a panel name with the message that hides it; each pair added here becomes one more run
    /// of the tab test.
    /// </summary>
    public static TheoryData<string, Enum> Tabs => new()
    {
        { UICommon.LEVEL_PANEL, LevelPanelMessage.Hide },
    };

    public void Dispose() => game.Dispose();

    [Fact]
    public void Closing_the_card_keeps_its_callers_going()
    {
        var done = new List<string>();
        PanelGame.Panels.ShowPanel(UICommon.WARNING_PANEL, 3, () => done.Add("paid"));
        game.Tap(PanelGame.Find<StandInPanel>().closeBtn);
        Assert.False(PanelGame.Panels.CheckPanelShow(UICommon.WARNING_PANEL));
        Assert.Equal(["paid"], done);
    }

    /// <summary>
    /// The message with true hides the card and with false brings it back. Back must leave it open,
    /// since such a screen belongs to a tab and is not a popup.
    /// </summary>
    [Theory]
    [MemberData(nameof(Tabs))]
    public void A_card_behind_a_tab_hides_when_the_screen_would(string name, Enum message)
    {
        PanelGame.Panels.ShowPanel(name);
        PanelGame.Panels.Notification(name, message, true);
        Assert.False(PanelGame.Panels.CheckPanelShow(name));
        PanelGame.Panels.Notification(name, message, false);
        Assert.True(PanelGame.Panels.CheckPanelShow(name));
        game.Host.Back();
        Assert.True(PanelGame.Panels.CheckPanelShow(name));
    }

    /// <summary>
    /// An unknown name fails loudly instead of being given a card.
    /// </summary>
    [Fact]
    public void A_name_that_nobody_knows_raises() =>
        Assert.Throws<NotImplementedException>(() => PanelGame.Panels.ShowPanel("CellarPanel"));

    /// <summary>
    /// The watching time lies between 4.9 and 5.1 seconds. Closing the second poster and replacing
    /// the third both count as not watched, and each caller hears one answer.
    /// </summary>
    [Fact]
    public void A_poster_pays_once_and_only_when_it_was_watched()
    {
        var answers = new List<string>();
        PosterPanel.Show(watched => answers.Add($"first {watched}"));
        game.Host.Advance(4.9);
        Assert.Empty(answers);
        game.Host.Advance(0.2);
        Assert.Equal(["first True"], answers);

        PosterPanel.Show(watched => answers.Add($"second {watched}"));
        game.Tap(PanelGame.Find<PosterPanel>().closeBtn);
        PosterPanel.Show(watched => answers.Add($"third {watched}"));
        game.Host.Advance(3);
        PosterPanel.Show(watched => answers.Add($"fourth {watched}"));
        game.Host.Advance(10);
        Assert.Equal(["first True", "second False", "third False", "fourth True"], answers);
    }
}
