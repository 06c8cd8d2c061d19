namespace BrassKey.Game.Case.Engine.Paths;

/// <summary>Where the detective looks once he stands at something.</summary>
public enum SceneTargetDir
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
}
