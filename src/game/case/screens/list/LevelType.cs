namespace BrassKey.Game.Case.Screens.List;

/// <summary>The kinds of case.</summary>
public enum LevelType
{
    /// <summary>A scene to search.</summary>
    Decode = 0,
    /// <summary>A chat over the pipe post.</summary>
    TAVG = 1,
}
