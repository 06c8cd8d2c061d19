namespace BrassKey.Engine.Motion;

/// <summary>What a routine waits for before its next step.</summary>
public readonly record struct Wait
{
    /// <summary>The next frame.</summary>
    public static readonly Wait Frame;

    /// <summary>The end of this frame, when everything is placed and drawn.</summary>
    public static readonly Wait EndOfFrame = new() { AtEnd = true };

    internal bool AtEnd { get; private init; }

    internal float Time { get; private init; }

    public static Wait Seconds(float time) => new() { Time = time };
}
