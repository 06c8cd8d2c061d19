/*
 * Shows posters in a running game, moves the host's clock and checks the answer each caller gets.
 * A poster left alone answers True after about five seconds, while closing or replacing it answers
 * False.
 */
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Standins;

namespace BrassKey.Game.Tests.Frame.Standins;

public sealed class PosterPanelTests : IDisposable
{
    private readonly PanelGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_poster_pays_once_and_only_when_it_was_watched()
    {
        var answers = new List<string>();
        PosterPanel.Show(watched => answers.Add($"first {watched}"));
        // At 4.9 seconds nothing may have been paid; at 5.1 the answer must be there.
        game.Host.Advance(4.9);
        Assert.Empty(answers);
        game.Host.Advance(0.2);
        Assert.Equal(["first True"], answers);

        PosterPanel.Show(watched => answers.Add($"second {watched}"));
        game.Tap(PanelGame.Find<PosterPanel>().closeBtn);
        // The third poster is replaced after 3 seconds and answers False at once. The 10 seconds
        // that follow would reveal any second answer.
        PosterPanel.Show(watched => answers.Add($"third {watched}"));
        game.Host.Advance(3);
        PosterPanel.Show(watched => answers.Add($"fourth {watched}"));
        game.Host.Advance(10);
        Assert.Equal(["first True", "second False", "third False", "fourth True"], answers);
    }

    /// <summary>
    /// The sign-in panel is queued behind the poster. Back must close only the poster, and half a
    /// second later the queued panel must be showing.
    /// </summary>
    [Fact]
    public void Nothing_opens_and_closes_unseen_behind_a_poster()
    {
        PosterPanel.Show(_ => { });
        PanelGame.Panels.EnqueuePanelPop(UICommon.SIGN_IN_PANEL);
        game.Host.Back();
        game.Host.Advance(0.5);
        Assert.Equal((false, true), (PanelGame.Panels.CheckPanelShow(nameof(PosterPanel)), PanelGame.Panels.CheckPanelShow(UICommon.SIGN_IN_PANEL)));
    }
}
