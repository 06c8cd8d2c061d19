namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>What a cat on a hatch can do.</summary>
public enum Cat
{
    idle = 0,

    /// <summary>Sleeps.</summary>
    shuijiao = 1,

    /// <summary>Eats a biscuit.</summary>
    chi_binggan = 2,

    /// <summary>Eats one of three.</summary>
    chi_binggan3 = 3,
}
