using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace BrassKey.Engine.Drawing;

/// <summary>
/// Holds the pixels of what is shown, in the size in which it is shown. Pictures that nobody holds any more lose their place
/// by themselves; what is on the screen always keeps it.
/// </summary>
public sealed class SpriteSheets : IDisposable
{
    private const int SheetWidth = 1024;

    /// <summary>A larger one would take up a whole frame where a processor stands in for the graphics card.</summary>
    private const int SheetHeight = 768;

    /// <summary>Beyond these 52 MB, pictures that haven't been shown for a while give their place to new ones.</summary>
    private const long EnoughPixels = 13_000_000;

    private const int RestingFrames = 120;

    /// <summary>How often sheets are given back that hold nothing any more, as those of a screen that was left.</summary>
    private const int SweepMilliseconds = 3000;

    private readonly ConditionalWeakTable<DrawingPart, SpriteCopies> known = [];
    private readonly List<SpriteCopies> placed = [];
    private readonly List<SharedSheet> shared = [];
    private readonly List<SingleSheet> single = [];
    private GRRecordingContext? context;
    private float coming;
    private int comingFrames;
    private long frame;
    private long lastPlacing;
    private long lastSweep;

    /// <summary>Pixels for each canvas unit. Follows the window's size as soon as that rests.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>What all sheets take up together, for whoever watches over memory.</summary>
    public long PixelCount => shared.Sum(sheet => sheet.Pixels) + single.Sum(sheet => sheet.Pixels);

    /// <summary>
    /// Pictures are drawn finer than a small window shows them, for there they mostly lie between two pixels and would get soft.
    /// </summary>
    private float Density => Scale * Math.Clamp(1 / Scale, 1, 1.8f);

    /// <summary>Makes the pixels of a screen ahead, on several threads. Can be called on any thread.</summary>
    public void Prepare(IEnumerable<Sprite> sprites) => Prepare(sprites.Select(sprite => sprite.Part).Distinct().ToArray());

    public void Dispose()
    {
        Clear();
        known.Clear();
    }

    /// <summary>Follows the canvas of the frame that begins.</summary>
    internal void Begin(GRRecordingContext? context, float scale)
    {
        frame++;
        if (Environment.TickCount64 - lastSweep > SweepMilliseconds) Sweep(long.MaxValue);
        if (this.context != context)
        {
            Clear();
            this.context = context;
            Scale = scale;
        }

        // Where a processor stands in for the card, a new sheet takes up most of a frame: it is made before pictures need it,
        // in a frame that has little else to do.
        if (context is not null && frame > lastPlacing + 1 && shared.Count > 0 && !HasEmptySheet())
        {
            GiveBack();
            if (!HasEmptySheet()) AddShared();
        }

        comingFrames = scale == coming ? comingFrames + 1 : 0;
        coming = scale;
        // While somebody drags the window's corner, the old pixels do.
        if (scale == Scale || (context is not null && comingFrames < 10)) return;
        var shown = placed.Where(WasShown).Select(copies => copies.Part).OfType<DrawingPart>().ToArray();
        Clear();
        Scale = scale;
        Prepare(shown);
    }

    /// <summary>The pixels to show a picture with.</summary>
    /// <param name="sprite">The picture.</param>
    /// <param name="density">How many pixels of the canvas each of its units will cover.</param>
    internal SheetPlace Find(Sprite sprite, float density)
    {
        var copies = known.GetValue(sprite.Part, static part => new SpriteCopies(part));
        // A window that is being resized asks for nothing new yet.
        density *= Scale / coming;
        var step = Step(density);
        var place = copies[step];
        if (place is null)
        {
            place = copies.Nearest(step);
            // On the screen what begins small mostly grows to its own size. A picture in memory must be right at once.
            var isPicture = context is null;
            if (place is null) place = Add(copies, sprite.Part, isPicture ? step : Math.Max(step, SpriteCopies.Natural));
            else if (isPicture || copies.IsLasting(step, density, frame)) place = Add(copies, sprite.Part, step);
        }

        place.LastShown = frame;
        return place;
    }

    /// <summary>Makes the pixels of a picture on another thread that may soon be seen.</summary>
    internal void Expect(Sprite sprite)
    {
        var copies = known.GetValue(sprite.Part, static part => new SpriteCopies(part));
        if (copies.IsExpected || copies.Nearest(0) is not null) return;
        copies.IsExpected = true;
        PrepareAside([sprite]);
    }

    /// <summary>Any sheet, for areas that need nothing but its white spot.</summary>
    internal Sheet AnySheet()
    {
        if (shared.Count == 0) AddShared();
        return shared[0];
    }

    private bool WasShown(SpriteCopies copies)
    {
        foreach (var place in copies.Places)
        {
            if (place?.LastShown == frame - 1) return true;
        }

        return false;
    }

    private void PrepareAside(Sprite[] sprites) => Task.Run(() => Prepare(sprites));

    private void Prepare(DrawingPart[] parts)
    {
        var density = Density;
        // One by one and the largest first, or a thread that got several large ones would keep all others waiting.
        var order = parts.OrderByDescending(part => part.Bounds.Width * part.Bounds.Height);
        Parallel.ForEach(Partitioner.Create(order, EnumerablePartitionerOptions.NoBuffering), part =>
        {
            var copies = known.GetValue(part, static part => new SpriteCopies(part));
            if (copies[SpriteCopies.Natural] is not null || copies.IsReady(density)) return;
            var raster = SpriteRaster.Make(part, density);
            // Whoever was shown before that has pixels of its own, and would hold these for good.
            if (copies[SpriteCopies.Natural] is null) copies.Keep(raster);
            else raster.Dispose();
        });
    }

    private int Step(float density)
    {
        var step = (int)MathF.Ceiling(MathF.Log2(density * 0.95f / Density)) + SpriteCopies.Natural;
        return Math.Clamp(step, 0, SpriteCopies.Steps - 1);
    }

    private SheetPlace Add(SpriteCopies copies, DrawingPart part, int step)
    {
        var density = Density * MathF.ScaleB(1, step - SpriteCopies.Natural);
        var raster = step == SpriteCopies.Natural ? copies.TakeReady() : null;
        if (raster?.Density != density)
        {
            raster?.Dispose();
            raster = SpriteRaster.Make(part, density);
        }

        var place = Place(raster);
        if (copies.Nearest(0) is null) placed.Add(copies);
        copies[step] = place;
        return place;
    }

    private SheetPlace Place(SpriteRaster raster)
    {
        lastPlacing = frame;
        if (!raster.IsLarge && PlaceShared(raster) is { } found) return found;
        GiveBack();
        if (raster.IsLarge)
        {
            single.Add(new SingleSheet(context, raster.Image));
            return new SheetPlace(single[^1], raster.Area, raster);
        }

        if (PlaceShared(raster) is { } freed) return freed;
        AddShared();
        return PlaceShared(raster)!;
    }

    private bool HasEmptySheet() => shared.Exists(sheet => sheet.Pictures == 0);

    private void AddShared() => shared.Add(new SharedSheet(context, SheetWidth, SheetHeight));

    /// <summary>Before more memory is taken, the forgotten gives its own back.</summary>
    private void GiveBack() => Sweep(PixelCount + ((long)SheetWidth * SheetHeight) > EnoughPixels ? LongestRest() : long.MaxValue);

    private SheetPlace? PlaceShared(SpriteRaster raster)
    {
        foreach (var sheet in shared)
        {
            if (sheet.Add(raster.Image) is not { } area) continue;
            raster.Dispose();
            return new SheetPlace(sheet, area, raster);
        }

        return null;
    }

    /// <summary>How many frames a picture may rest so that all fit in. Those that were seen last stay.</summary>
    private long LongestRest()
    {
        // Sheets are never full, and new pictures are coming.
        var room = EnoughPixels / 2;
        foreach (var place in placed.SelectMany(copies => copies.Places.ToArray()).OfType<SheetPlace>().OrderByDescending(place => place.LastShown))
        {
            room -= (long)place.Area.Width * place.Area.Height;
            if (room < 0) return Math.Max(RestingFrames, frame - place.LastShown);
        }

        return long.MaxValue;
    }

    /// <summary>Frees the places of pictures that nobody holds, and of those that haven't been shown for some frames.</summary>
    private void Sweep(long frames)
    {
        lastSweep = Environment.TickCount64;
        for (var i = placed.Count - 1; i >= 0; i--)
        {
            var copies = placed[i];
            var isHeld = copies.Part is not null;
            var left = 0;
            for (var step = 0; step < SpriteCopies.Steps; step++)
            {
                if (copies[step] is not { } place) continue;
                var age = frame - place.LastShown;
                if (age < 2 || (isHeld && age <= frames))
                {
                    left++;
                    continue;
                }

                place.Sheet.Remove(place.Area);
                copies[step] = null;
            }

            if (left > 0) continue;
            copies.IsExpected = false;
            placed.RemoveAt(i);
        }

        DropEmpty(single, 0, 0);
        // The first one also serves areas of one colour, and on the card another waits for new pictures.
        DropEmpty(shared, 1, context is null ? 0 : 1);
    }

    private static void DropEmpty<T>(List<T> sheets, int first, int kept)
        where T : Sheet
    {
        for (var i = sheets.Count - 1; i >= first; i--)
        {
            if (sheets[i].Pictures > 0 || kept-- > 0) continue;
            sheets[i].Dispose();
            sheets.RemoveAt(i);
        }
    }

    private void Clear()
    {
        foreach (var copies in placed)
        {
            for (var step = 0; step < SpriteCopies.Steps; step++) copies[step] = null;
            copies.IsExpected = false;
        }

        placed.Clear();
        foreach (var sheet in shared.Concat<Sheet>(single)) sheet.Dispose();
        shared.Clear();
        single.Clear();
    }
}
