namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>What a mole can do.</summary>
public enum MoleAnimName
{
    idle = 0,

    /// <summary>Sniggers behind his paw.</summary>
    touxiao = 1,

    /// <summary>Sees stars.</summary>
    yun = 2,
}
