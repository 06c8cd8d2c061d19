namespace BrassKey.Game.Case.Screens.List;

/// <summary>The cases of the story, and the murders between its chapters. Each kind has a list of its own.</summary>
public enum CaseKind
{
    Ordinary = 0,
    Murder = 1,
}
