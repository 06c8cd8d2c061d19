namespace BrassKey.Engine.Motion;

/// <summary>How a path joins its points. The numbers are stored in scene files.</summary>
public enum PathKind
{
    Linear = 0,
    CatmullRom = 1,
}
