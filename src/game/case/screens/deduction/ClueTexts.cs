using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>What a murder case says of its clues, its persons and its questions.</summary>
internal static class ClueTexts
{
    public static string? ClueName(string key) => CaseTexts.Of($"Clue_name_{key}");

    public static string? ClueDetail(string key) => CaseTexts.Of($"Clue_detail_{key}");

    public static string? SuspectName(string key) => CaseTexts.Of($"Suspect_name_{key}");

    /// <summary>A "#" begins a new line in what is said of persons.</summary>
    public static string? SuspectDetail(string key) => CaseTexts.Of($"Suspect_detail_{key}")?.Replace('#', '\n');

    /// <summary>What a kind of question asks.</summary>
    public static string? Title(ClueQAType type) => I18n.GetText(type switch
    {
        ClueQAType.death => "Case_text_cause",
        ClueQAType.lie => "Case_text_liar",
        ClueQAType.lethal => "Case_text_weapon",
        ClueQAType.motive => "Case_text_motive",
        _ => "Case_text_key",
    });
}
