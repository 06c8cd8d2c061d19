namespace BrassKey.Game.Case.Engine.Detective;

/// <summary>How the detective looks within a case.</summary>
public enum DetectiveSkin
{
    normal = 0,
    zombie = 1,
    wutou = 2,

    /// <summary>Without her hat.</summary>
    bareheaded = 3,
}
