namespace BrassKey.Tools.Math;

/// <summary>A box of whole numbers: its corner with the smallest components, and its size from there.</summary>
public readonly record struct BoxInt(Vector3i Position, Vector3i Size);
