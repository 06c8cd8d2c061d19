namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A question of a murder case; clues answer it.</summary>
public sealed class QAAssetData
{
    public ClueQAType QAType;

    /// <summary>The question, a text of the case.</summary>
    public string QdetailKey = "";

    /// <summary>What the right answer means, a text of the case.</summary>
    public string winGuide = "";

    /// <summary>The clues that answer it together.</summary>
    public List<string> AKeys = [];
}
