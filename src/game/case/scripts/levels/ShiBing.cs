namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>What a clockwork soldier can do.</summary>
public enum ShiBing
{
    /// <summary>Lunges.</summary>
    chuji = 0,

    /// <summary>Is hit.</summary>
    shouji = 1,
    idle = 2,
}
