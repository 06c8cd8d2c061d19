namespace BrassKey.Engine.Puppets;

/// <summary>Something that a motion tells the game on its way.</summary>
/// <param name="At">Seconds from the start of the motion.</param>
internal sealed record PuppetEvent(float At, string Name);
