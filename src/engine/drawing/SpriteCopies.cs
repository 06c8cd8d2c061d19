namespace BrassKey.Engine.Drawing;

/// <summary>The pixels of one picture, in the sizes in which it is shown: each step is twice as fine as the one before.</summary>
internal sealed class SpriteCopies(DrawingPart part)
{
    public const int Steps = 7;

    /// <summary>The step for pictures in their own size.</summary>
    public const int Natural = 3;

    /// <summary>A picture that grows or shrinks rests this long in one size before it is drawn anew.</summary>
    private const int PatientFrames = 30;

    private readonly WeakReference<DrawingPart> part = new(part);
    private readonly SheetPlace?[] places = new SheetPlace?[Steps];
    private readonly Wish[] wishes = new Wish[Steps];
    private SpriteRaster? ready;

    /// <summary>Null when nobody holds the picture any more.</summary>
    public DrawingPart? Part => part.TryGetTarget(out var alive) ? alive : null;

    /// <summary>Whether somebody has begun to make the pixels ahead, because the picture came near the screen.</summary>
    public bool IsExpected { get; set; }

    public ReadOnlySpan<SheetPlace?> Places => places;

    public SheetPlace? this[int step]
    {
        get => places[step];
        set => places[step] = value;
    }

    /// <summary>Keeps pixels that were made ahead until they are first shown. Any thread may bring them.</summary>
    public void Keep(SpriteRaster raster) => Interlocked.Exchange(ref ready, raster)?.Dispose();

    public bool IsReady(float density) => Volatile.Read(ref ready)?.Density == density;

    public SpriteRaster? TakeReady() => Interlocked.Exchange(ref ready, null);

    /// <summary>What can stand in for a size that isn't there: the next finer one, or else the finest.</summary>
    public SheetPlace? Nearest(int step)
    {
        for (var finer = step; finer < Steps; finer++)
        {
            if (places[finer] is { } found) return found;
        }

        for (var coarser = step - 1; coarser >= 0; coarser--)
        {
            if (places[coarser] is { } found) return found;
        }

        return null;
    }

    /// <summary>Whether a size is wanted for long enough, so that a growing picture isn't drawn anew in every frame.</summary>
    public bool IsLasting(int step, float density, long frame)
    {
        ref var wish = ref wishes[step];
        if (wish.Frame == frame) return false;
        var goesOn = wish.Frame == frame - 1;
        var rests = goesOn && wish.Density == density;
        wish = new Wish(frame, density, goesOn ? wish.Count + 1 : 1);
        return rests || wish.Count >= PatientFrames;
    }

    private readonly record struct Wish(long Frame, float Density, int Count);
}
