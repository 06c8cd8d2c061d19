namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>What the sorting table can be told.</summary>
public enum ClueSortOutPanelMessage
{
    /// <summary>The question whose turn it is comes onto an empty table: the next one, or the same one after a wrong answer.</summary>
    NextQuestion = 1,
}
