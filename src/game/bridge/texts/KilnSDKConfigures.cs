/*
 * Carries the flag that I18n.Refresh sets to make each Localization look its text up again.
 */
namespace BrassKey.Game.Bridge.Texts;

public sealed record KilnSDKConfigures(bool LanguageChange) : IConfigures;
