namespace BrassKey.Engine.Assets;

/// <summary>One asynchronous load. It keeps what it brought until it is released.</summary>
public abstract class AssetHandle
{
    internal AssetHandle(long frame) => Frame = frame;

    /// <summary>Whether the answer was given and not released since.</summary>
    public bool IsValid { get; private protected set; }

    internal long Frame { get; }

    internal bool IsReleased { get; private set; }

    internal abstract Task Work { get; }

    /// <summary>
    /// Lets go of what was loaded. Whoever still shows it keeps it. A load that has not answered yet never will.
    /// </summary>
    public virtual void Release()
    {
        IsReleased = true;
        IsValid = false;
    }

    internal abstract void Answer();
}
