namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>What became of an answer.</summary>
public enum ClueResult
{
    /// <summary>Right, and there are more questions.</summary>
    right = 1,
    wrong = 2,

    /// <summary>Right, and that was the last question.</summary>
    rightAndLast = 3,
}
