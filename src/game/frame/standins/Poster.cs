namespace BrassKey.Game.Frame.Standins;

/// <summary>What a house poster announces.</summary>
public sealed record Poster
{
    public Sprite Picture { get; init; } = null!;

    /// <summary>The ids of its two texts.</summary>
    public string Title { get; init; } = string.Empty;

    public string Line { get; init; } = string.Empty;
}
