namespace BrassKey.Engine.Motion;

/// <summary>What a repeated tween does after each pass. The numbers are stored in scene files.</summary>
public enum LoopType
{
    Restart = 0,

    /// <summary>Every other pass runs backwards.</summary>
    Yoyo = 1,

    /// <summary>Each pass goes on from where the last one ended.</summary>
    Incremental = 2,
}
