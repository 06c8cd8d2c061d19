namespace BrassKey.Game.Frame.Services;

/// <summary>What can be opened outside the game. An empty link opens nothing.</summary>
public sealed record ServiceLinks
{
    public string PrivacyPolicy { get; set; } = string.Empty;

    public string TermsOfService { get; set; } = string.Empty;

    public string FeedbackMail { get; set; } = string.Empty;
}
