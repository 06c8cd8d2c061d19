/*
 * Gives the clone test two authored properties and one that isn't authored.
 */
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Tests.Scene;

public sealed class Link : Component
{
    [Authored] public SceneObject? Target { get; set; }
    [Authored] public SceneObject[] Others { get; set; } = [];

    public int Running { get; set; }
}
