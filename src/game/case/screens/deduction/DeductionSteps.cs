namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>How far a murder case is, as its record keeps it.</summary>
public static class DeductionSteps
{
    /// <summary>Everything was found.</summary>
    public const int Found = 10;

    /// <summary>The first question; each one that was answered adds 1.</summary>
    public const int Analysis = 20;

    /// <summary>Every question was answered, and somebody is to be named.</summary>
    public const int Identification = 30;

    /// <summary>The question that comes next; null while none is asked.</summary>
    public static int? Question(int clueStep) => clueStep is >= Analysis and < Identification ? clueStep - Analysis : null;
}
