/*
 * Numbers two text pages from 1, so the default value 0 names neither.
 */
namespace BrassKey.Game.Bridge.Standin;

public enum TextPage
{
    PrivacyPolicy = 1,
    TermsOfService = 2,
}
