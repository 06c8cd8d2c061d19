namespace BrassKey.Game.Frame.Services;

/// <summary>What can be opened outside the game. An empty link opens nothing.</summary>
public sealed record ServiceLinks
{
    public string PrivacyPolicy { get; set; } = string.Empty;

    public string TermsOfService { get; set; } = string.Empty;

    /// <summary>A page, or a mail address behind "mailto:".</summary>
    public string Feedback { get; set; } = string.Empty;
}
