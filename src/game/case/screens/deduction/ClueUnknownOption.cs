namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>The empty card of a clue or a person that is still to be found.</summary>
public sealed class ClueUnknownOption : MonoBase;
