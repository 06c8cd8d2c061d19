/*
 * Answers the desktop library's requests with the game's own panels and tips, or through the
 * browser and the application window. BrassKeyGame hands one instance to DesktopLibrary.
 */
using BrassKey.Game.Bridge.Standin;

namespace BrassKey.Game.Frame.Start;

/// <summary>What the phone opened outside the game, inside its window.</summary>
public sealed class DesktopServices : IDesktopServices
{
    public void ShowPoster(Action<bool> ended) => PosterPanel.Show(ended);

    public void ShowPage(TextPage page, string title)
    {
        var links = ServiceSettings.Current.Links;
        // The page inside the game appears only when the browser doesn't open. Whatever isn't
        // PrivacyPolicy counts as the terms.
        if (Browser.Open(page == TextPage.PrivacyPolicy ? links.PrivacyPolicy : links.TermsOfService)) return;
        PagePanel.Show(title, I18n.GetText(page == TextPage.PrivacyPolicy ? "Page_text_privacy" : "Page_text_terms") ?? string.Empty);
    }

    public void Copy(string text) => Application.Current.Copy(text);

    public void ThankForRating() => UIPanelManager._Instance.ShowTips(I18n.GetText("Main_text_rated"));

    public void SayNothingOpens() => UIPanelManager._Instance.ShowTips(I18n.GetText("Setting_text_nolink"));

    public void CloseWindow() => Application.Current.Quit();
}
