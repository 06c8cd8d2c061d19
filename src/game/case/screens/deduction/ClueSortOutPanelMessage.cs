namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>What the sorting table can be told.</summary>
public enum ClueSortOutPanelMessage
{
    /// <summary>The question is answered; the next one comes.</summary>
    NextQuestion = 1,
}
