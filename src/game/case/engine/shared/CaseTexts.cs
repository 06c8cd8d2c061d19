namespace BrassKey.Game.Case.Engine.Shared;

/// <summary>What the open case says in its own words.</summary>
internal static class CaseTexts
{
    public static string? Title => Of("Level_title");

    /// <summary>What the player is to find or to do.</summary>
    public static string? Goal => Of("Level_detail");

    /// <returns>None for what nobody has written.</returns>
    public static string? Of(string id) => I18n.GetTextOrNull(id, DecodeCommon.LANGUAGE_DECODE);
}
