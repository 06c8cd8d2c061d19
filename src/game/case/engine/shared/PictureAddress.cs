/*
 * Fills the case's key and the picture's key into a shared format; a head counts as a figure whose
 * key ends in "_c".
 */
namespace BrassKey.Game.Case.Engine.Shared;

/// <summary>Where a case keeps its pictures.</summary>
internal static class PictureAddress
{
    public static string Item(string caseKey, string key) => Address(DecodeCommon.ADDRESS_LEVEL_PCKITEMS, caseKey, key);

    public static string Figure(string caseKey, string key) => Address(DecodeCommon.ADDRESS_LEVEL_SUSPECTITEMS, caseKey, key);

    /// <summary>A person's head.</summary>
    public static string CloseUp(string caseKey, string key) => Figure(caseKey, $"{key}_c");

    /// <summary>
    /// In the format, {0} is the case key and {1} the picture key.
    /// </summary>
    private static string Address(string format, string caseKey, string key) => string.Format(CultureInfo.InvariantCulture, format, caseKey, key);
}
