namespace BrassKey.Game.Frame.Shared;

/// <summary>Where the detective looks once she stands at something, or which edge of a bubble keeps its place.</summary>
public enum SceneTargetDir
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
}
