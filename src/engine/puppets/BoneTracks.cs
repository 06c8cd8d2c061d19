namespace BrassKey.Engine.Puppets;

/// <summary>How a motion changes one bone from the pose in which it was drawn.</summary>
/// <param name="Rotate">Degrees clockwise about the joint.</param>
/// <param name="Offset">To the right and down.</param>
/// <param name="Scale">About the joint.</param>
/// <param name="Alpha">Counts for the bones below as well.</param>
internal sealed record BoneTracks(KeyTrack? Rotate, KeyTrack? Offset, KeyTrack? Scale, KeyTrack? Alpha);
