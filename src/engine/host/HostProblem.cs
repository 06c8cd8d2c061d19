namespace BrassKey.Engine.Host;

/// <summary>What keeps a game from its player.</summary>
public enum HostProblem
{
    /// <summary>There is nothing to open a window on.</summary>
    Desktop,

    /// <summary>The player's folder can't be written.</summary>
    Folder,

    /// <summary>It is open in another window, which is in front now.</summary>
    Open,

    /// <summary>It is open in another window, which doesn't answer.</summary>
    Silent,
}
