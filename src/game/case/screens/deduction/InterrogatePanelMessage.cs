namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>What the interrogation can be told.</summary>
public enum InterrogatePanelMessage
{
    /// <summary>The wallet changed.</summary>
    RefreshProperty = 2,
}
