namespace BrassKey.Game.Case.Engine.Marks;

internal static class SceneTargetDirs
{
    /// <summary>How far a mark that is drawn pointing down is turned, in degrees.</summary>
    public static float Turn(this SceneTargetDir dir) => dir switch
    {
        SceneTargetDir.Left => -90,
        SceneTargetDir.Right => 90,
        SceneTargetDir.Up => 180,
        _ => 0,
    };
}
