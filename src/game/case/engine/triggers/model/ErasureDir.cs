namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>Which strokes count as rubbing.</summary>
public enum ErasureDir
{
    /// <summary>Any stroke, told apart by left and right.</summary>
    None = 0,

    /// <summary>Up and down.</summary>
    UD = 1,

    /// <summary>Left and right.</summary>
    LR = 2,
}
