using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using BrassKey.Engine.Logging;

namespace BrassKey.Engine.Storage;

/// <summary>
/// Strings and whole numbers under fixed keys, in one file. Writes go to memory; the file follows soon after, always as a
/// whole new file that takes the old one's place, so that a crash at any moment leaves the last good state. What is written
/// was noted at one moment, so no record is ever newer than the others. The file before the last stays beside it, for the
/// day on which the last one turns out to be damaged.
/// </summary>
public sealed class KeyValueStore : IDisposable
{
    private const string FileName = "store.json";

    /// <summary>A full disk stays full for a while, and every note is tried.</summary>
    private const int FailuresAMinute = 90;

    private readonly Lock gate = new();
    private readonly Lock diskGate = new();
    private readonly string folder;
    private readonly string file;
    private readonly string fresh;
    private readonly string older;
    private readonly Dictionary<string, string> strings = [];
    private readonly Dictionary<string, int> numbers = [];
    private bool changed;
    private volatile Contents? noted;
    private int failures;

    public KeyValueStore(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
        file = Path.Combine(folder, FileName);
        fresh = file + ".new";
        older = file + ".last";
        Load();
    }

    /// <summary>What was noted can't be saved. It comes once a minute while that lasts, on the thread that writes.</summary>
    public event Action? Failed;

    public string? GetString(string key)
    {
        lock (gate) return strings.GetValueOrDefault(key);
    }

    public void SetString(string key, string value)
    {
        lock (gate)
        {
            changed |= !strings.TryGetValue(key, out var old) || old != value;
            strings[key] = value;
        }
    }

    public int GetInt(string key, int missing = 0)
    {
        lock (gate) return numbers.GetValueOrDefault(key, missing);
    }

    public void SetInt(string key, int value)
    {
        lock (gate)
        {
            changed |= !numbers.TryGetValue(key, out var old) || old != value;
            numbers[key] = value;
        }
    }

    public bool Has(string key)
    {
        lock (gate) return strings.ContainsKey(key) || numbers.ContainsKey(key);
    }

    public void Delete(string key)
    {
        lock (gate)
        {
            changed |= strings.Remove(key);
            changed |= numbers.Remove(key);
        }
    }

    /// <summary>Whether there was a saved game of which nothing can be read any more.</summary>
    public bool IsLost { get; private set; }

    /// <summary>Whether something was noted that isn't on the disk yet.</summary>
    public bool HasNews => noted is not null;

    /// <summary>Holds fast how everything stands now, for the next writing.</summary>
    public void Note()
    {
        lock (gate)
        {
            if (!changed) return;
            changed = false;
            noted = new Contents(new(strings), new(numbers));
        }
    }

    /// <summary>Brings what was noted last to the disk. A failure is logged, and the next note is tried again.</summary>
    public void Write()
    {
        lock (diskGate)
        {
            if (Interlocked.Exchange(ref noted, null) is not { } contents) return;
            try
            {
                // Somebody may have tidied up while the game runs.
                Directory.CreateDirectory(folder);
                using (var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write))
                {
                    JsonSerializer.Serialize(stream, contents with { Sum = contents.MakeSum() });
                    stream.Flush(flushToDisk: true);
                }

                // Not File.Replace: killed within it, it leaves no older file, or one that is the newest by another name.
                if (File.Exists(file)) File.Move(file, older, overwrite: true);
                File.Move(fresh, file);
                failures = 0;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                lock (gate) changed = true;
                if (failures++ % FailuresAMinute != 0) return;
                Log.Exception(exception, "Saving the game");
                Failed?.Invoke();
            }
        }
    }

    /// <summary>Notes how everything stands and brings it to the disk at once.</summary>
    public void Flush()
    {
        Note();
        Write();
    }

    public void Dispose() => Flush();

    private void Load()
    {
        // The last process ended between the two moves.
        if (!File.Exists(file) && Read(fresh)?.IsWhole() == true) File.Move(fresh, file);
        var newest = Read(file);
        var contents = newest;
        if (newest?.IsWhole() != true)
        {
            var before = Read(older);
            if (newest is null || before?.IsWhole() == true) contents = before;
            if (File.Exists(file)) SetAside(contents);
        }

        if (contents is null) return;
        foreach (var (key, value) in contents.Strings) strings[key] = value;
        foreach (var (key, value) in contents.Numbers) numbers[key] = value;
    }

    /// <summary>Nobody's progress is thrown away by a start: the file stays beside the new one, to be looked at.</summary>
    private void SetAside(Contents? instead)
    {
        var aside = $"{file}.damaged-{DateTime.UtcNow:yyyyMMddHHmmss}";
        File.Move(file, aside, overwrite: true);
        changed = true;
        IsLost = instead is null;
        Log.Error($"The saved game is damaged and was set aside as {Path.GetFileName(aside)}. "
            + (instead is null ? "There is no older one, so the game starts anew." : "The game goes on from the best that is left."));
    }

    /// <returns>Null for a file that is missing or makes no sense.</returns>
    private static Contents? Read(string file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            return JsonSerializer.Deserialize<Contents>(File.ReadAllBytes(file)) is { Strings: not null, Numbers: not null } contents ? contents : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <param name="Strings">The strings.</param>
    /// <param name="Numbers">The whole numbers.</param>
    /// <param name="Sum">Tells whether anything changed since the game wrote it. Older files, and those made by hand, have none.</param>
    private sealed record Contents(Dictionary<string, string> Strings, Dictionary<string, int> Numbers, string? Sum = null)
    {
        public bool IsWhole() => Sum is null || Sum == MakeSum();

        public string MakeSum()
        {
            var all = new StringBuilder();
            foreach (var (key, value) in Strings) all.Append(key).Append('=').Append(value).Append('\n');
            foreach (var (key, value) in Numbers) all.Append(key).Append('=').Append(CultureInfo.InvariantCulture, $"{value}\n");
            return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(all.ToString())));
        }
    }
}
