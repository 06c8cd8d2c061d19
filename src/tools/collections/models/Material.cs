using BrassKey.Engine;

namespace BrassKey.Tools.Collections.Models;

/// <summary>How the surface of a mesh looks.</summary>
/// <param name="Color">The colour it is painted in.</param>
/// <param name="Picture">The key of the picture it is covered with; null leaves it plain.</param>
public sealed record Material(Rgba Color, string? Picture = null);
