using System.Numerics;

namespace BrassKey.Engine.Puppets;

/// <param name="Name">Without the figure's prefix, so that figures share motions.</param>
/// <param name="Parent">Its place in the list of bones, which is before the bone's own; -1 for the root.</param>
/// <param name="Joint">As seen from the ground below the figure, y down.</param>
internal readonly record struct FigureBone(string Name, int Parent, Vector2 Joint);
