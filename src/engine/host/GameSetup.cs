using System.Reflection;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Host;

/// <summary>What a host needs to know of a game.</summary>
public sealed record GameSetup
{
    /// <summary>Makes the first scene.</summary>
    public required Action Start { get; init; }

    /// <summary>Where the game's own components live.</summary>
    public IReadOnlyList<Assembly> Components { get; init; } = [];

    public ContentFolder? Content { get; init; }

    /// <summary>What the game's authors write in short.</summary>
    public IShorthand? Shorthand { get; init; }

    /// <summary>Where the player's progress is kept.</summary>
    public required string DataFolder { get; init; }

    public string Title { get; init; } = "Brass Key Hotel";

    /// <summary>The picture that stands for the game on the desktop.</summary>
    public string Icon { get; init; } = "ui_kit#icon_coin";

    public Action<LogEntry>? LogSink { get; init; }
}
