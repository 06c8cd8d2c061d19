namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>What a question of a murder case is about.</summary>
public enum ClueQAType
{
    death = 0,
    lie = 1,
    lethal = 2,
    motive = 3,
    key = 4,
}
