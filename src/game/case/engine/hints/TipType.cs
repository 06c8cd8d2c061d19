namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>What a step of a hint does.</summary>
public enum TipType
{
    /// <summary>Points at the way to the part of the scene that is out of sight. Never authored.</summary>
    pass = -1,
    none = 0,

    /// <summary>Points at something in the scene.</summary>
    seat = 1,
    text = 2,

    /// <summary>Points at something in the close-up.</summary>
    highLight = 3,

    /// <summary>Offers to skip the puzzle.</summary>
    skip = 4,

    /// <summary>Texts and pictures in one box.</summary>
    contents = 5,
}
