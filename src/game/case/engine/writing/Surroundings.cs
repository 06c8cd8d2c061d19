namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>What a thing of a scene knows of where it is written.</summary>
/// <param name="Path">It and all above it, for complaints.</param>
/// <param name="Name">Its own name.</param>
/// <param name="IsRoom">Whether the detective walks here; in close-ups fingers do the work.</param>
/// <param name="Speech">What remarks hang at that name no other place: the nearest thing with room for them.</param>
internal sealed record Surroundings(string Path, string Name, bool IsRoom, string? Speech);
