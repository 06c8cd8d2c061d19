using System.Collections.Concurrent;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Assets;

/// <summary>
/// Gives out what the content folder holds. The library itself keeps nothing: a thing lives as long as somebody uses it,
/// and whoever asks for it meanwhile gets the same one.
/// </summary>
public sealed class AssetLibrary(ContentFolder content) : IDisposable
{
    /// <summary>Until then a closing screen may still be seen.</summary>
    private const int LastMotionsFrames = 60;

    /// <summary>Loads wait for each other, and mustn't keep those from starting for whom they wait.</summary>
    private const int LeastThreads = 32;

    /// <summary>What loads may leave behind until it is given back in their midst.</summary>
    private const long MuchLitter = 32_000_000;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    private readonly Dictionary<Type, object> readers = [];
    private readonly ConcurrentDictionary<(Type Type, string Key), WeakReference<object>> known = new();
    private readonly ConcurrentDictionary<(Type Type, string Key), object> making = new();
    private readonly List<AssetHandle> pending = [];
    private readonly Lock tidying = new();
    private long tidyFrame = long.MaxValue;
    private bool tidiesThoroughly;

    static AssetLibrary()
    {
        ThreadPool.GetMinThreads(out var threads, out var ports);
        ThreadPool.SetMinThreads(Math.Max(threads, LeastThreads), ports);
    }

    public static AssetLibrary Current => GameRun.Current.Need<AssetLibrary>();

    public ContentFolder Content { get; } = content;

    /// <summary>Makes every answer come in the next frame exactly, whatever the disk does, so that games repeat.</summary>
    public bool Punctual { get; set; }

    /// <summary>Where the pictures of a screen are drawn ahead while it loads; null leaves them to their first frame.</summary>
    public SpriteSheets? Sheets { get; set; }

    public void Register<T>(IAssetReader<T> reader)
        where T : class => readers[typeof(T)] = reader;

    /// <summary>The thing at a path, at once; null when there is none or it can't be read, which the log tells.</summary>
    public T? Load<T>(string key)
        where T : class => (T?)Load(typeof(T), key);

    /// <summary>Like <see cref="Load{T}"/>, for kinds known only at run time.</summary>
    public object? Load(Type type, string key)
    {
        var name = (type, key);
        if (Known(name) is { } alive) return alive;
        // Large drawings are asked for by many at once: the others wait for the first one's.
        lock (making.GetOrAdd(name, static _ => new object()))
        {
            try
            {
                return Known(name) ?? MakeNow(name);
            }
            finally
            {
                making.TryRemove(name, out _);
            }
        }
    }

    private object? Known((Type Type, string Key) name) => known.TryGetValue(name, out var weak) && weak.TryGetTarget(out var alive) ? alive : null;

    private object? MakeNow((Type Type, string Key) name)
    {
        var (type, key) = name;
        try
        {
            var made = Make(type, key);
            return made is null ? null : Keep(name, made);
        }
        catch (TemplateException exception)
        {
            Log.Error(exception.Message);
            return null;
        }
        catch (Exception exception) when (exception is not OutOfMemoryException)
        {
            Log.Exception(exception, $"Loading \"{key}\"");
            return null;
        }
    }

    /// <summary>Whether a kind of thing comes from the content folder at all.</summary>
    public bool Reads(Type type) => readers.ContainsKey(type);

    public bool Exists<T>(string keyOrLabel)
        where T : class => Find<T>(keyOrLabel).Count > 0;

    /// <summary>
    /// Answers once, on a later frame: with the thing, or with null and a line in the log. What can be drawn ahead
    /// is drawn by then.
    /// </summary>
    public AssetHandle LoadAsync<T>(string key, Action<T?>? answer)
        where T : class =>
        Begin(
            () =>
            {
                var found = LoadAhead<T>(key);
                if (found is null) Log.Warning($"There is no {typeof(T).Name} \"{key}\".");
                return found;
            },
            answer);

    /// <summary>Answers with everything of a kind under a key or label; with an empty list when there is nothing.</summary>
    public AssetHandle LoadAllAsync<T>(string keyOrLabel, Action<IReadOnlyList<T>> answer)
        where T : class =>
        Begin<IReadOnlyList<T>>(
            () =>
            {
                var entries = Find<T>(keyOrLabel);
                if (entries.Count == 0) Log.Warning($"There is no {typeof(T).Name} under \"{keyOrLabel}\".");
                return [.. entries.AsParallel().AsOrdered().Select(entry => LoadAhead<T>(entry.Key)).OfType<T>()];
            },
            found => answer(found ?? []));

    /// <summary>Answers whether such things exist.</summary>
    public AssetHandle ExistsAsync<T>(string keyOrLabel, Action<bool>? answer)
        where T : class => Begin<object>(() => Exists<T>(keyOrLabel), found => answer?.Invoke(found is true));

    /// <summary>
    /// Gives back the memory of a large screen that is left now. By itself that would take long: to the runtime, pictures look
    /// small.
    /// </summary>
    /// <param name="thoroughly">Closes the gaps as well, which stops the game for a moment: before a loading bar nobody sees that.</param>
    public void Tidy(bool thoroughly = false)
    {
        tidyFrame = Stage.Current.Frame + LastMotionsFrames;
        tidiesThoroughly |= thoroughly;
    }

    /// <summary>Gives back what loading has left over. That stops the game for a moment, which nobody sees before a full loading bar.</summary>
    public void TidyNow()
    {
        // A game in somebody's hand has no bar that covers it, and its memory is no concern.
        if (!Punctual) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>Gives the answers that are due.</summary>
    internal void Deliver(long frame)
    {
        if (frame >= tidyFrame)
        {
            tidyFrame = long.MaxValue;
            if (tidiesThoroughly) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            else GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            tidiesThoroughly = false;
        }

        for (var i = 0; i < pending.Count; i++)
        {
            var handle = pending[i];
            if (handle.Frame >= frame) continue;
            if (!handle.Work.IsCompleted)
            {
                if (!Punctual) continue;
                Task.WaitAny(handle.Work);
            }

            pending.RemoveAt(i--);
            if (handle.IsReleased) continue;
            try
            {
                handle.Answer();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "The answer to a load");
            }
        }
    }

    /// <summary>Lets loads that still run come to their end, so that none of them reaches into the next game.</summary>
    public void Dispose() => Task.WaitAny([Task.WhenAll(pending.Select(handle => handle.Work))], Patience);

    private static (string File, string? Part) Split(string key)
    {
        var mark = key.IndexOf('#', StringComparison.Ordinal);
        return mark < 0 ? (key, null) : (key[..mark], key[(mark + 1)..]);
    }

    private Handle<T> Begin<T>(Func<T?> work, Action<T?>? answer)
        where T : class
    {
        var handle = new Handle<T>(Stage.Current.Frame, Task.Run(work), answer);
        pending.Add(handle);
        return handle;
    }

    private T? LoadAhead<T>(string key)
        where T : class
    {
        var found = Load<T>(key);
        if (Sheets is not { } sheets) return found;
        if (found is not IDrawnAhead drawn) return found;
        if (drawn.FillsScreen) TidyMidway();
        drawn.DrawAhead(sheets);
        return found;
    }

    /// <summary>
    /// Reading a drawing takes many times what is kept of it. The runtime would let that pile up beside the pixels that are drawn next.
    /// </summary>
    private void TidyMidway()
    {
        lock (tidying)
        {
            if (GC.GetTotalMemory(false) - GC.GetGCMemoryInfo(GCKind.FullBlocking).HeapSizeBytes > MuchLitter) TidyNow();
        }
    }

    private IAssetReader<object> Reader(Type type) => readers.TryGetValue(type, out var reader)
        ? (IAssetReader<object>)reader
        : throw new InvalidOperationException($"Nothing reads a {type.Name} from the content folder.");

    private List<ContentEntry> Find<T>(string keyOrLabel)
    {
        var reader = Reader(typeof(T));
        return [.. Content.Matching(Split(keyOrLabel).File).Where(reader.Reads)];
    }

    /// <summary>Of two threads that made the same thing at the same time, the first one's counts.</summary>
    private object Keep((Type Type, string Key) name, object made)
    {
        var kept = known.AddOrUpdate(
            name,
            static (_, fresh) => new WeakReference<object>(fresh),
            static (_, old, fresh) => old.TryGetTarget(out var _) ? old : new WeakReference<object>(fresh),
            made);
        return kept.TryGetTarget(out var first) ? first : made;
    }

    private object? Make(Type type, string key)
    {
        var (file, part) = Split(key);
        var reader = Reader(type);
        return Content.Matching(file).FirstOrDefault(reader.Reads) is { } entry && entry.Key == file ? reader.Read(entry, part) : null;
    }

    private sealed class Handle<T>(long frame, Task<T?> work, Action<T?>? answer) : AssetHandle(frame)
        where T : class
    {
        private T? kept;

        internal override Task Work => work;

        public override void Release()
        {
            base.Release();
            (kept, answer) = (null, null);
        }

        internal override void Answer()
        {
            // Whoever waits must hear of a failure too, or a loading screen would stand for ever.
            if (work.Exception is { } failure) Log.Exception(failure.GetBaseException(), $"Loading a {typeof(T).Name}");
            else kept = work.Result;
            IsValid = true;
            // The thing may be kept for the whole game; the screen that waited for it must not be.
            (var waiting, answer) = (answer, null);
            waiting?.Invoke(kept);
        }
    }
}
