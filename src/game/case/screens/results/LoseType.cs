namespace BrassKey.Game.Case.Screens.Results;

/// <summary>How a case was lost.</summary>
public enum LoseType
{
    /// <summary>By something that was done in the scene.</summary>
    Operate = 1,

    /// <summary>By accusing the wrong person.</summary>
    Interrogate = 2,
}
