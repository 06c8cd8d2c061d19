using System.Text.Json;
using BrassKey.Engine.Logging;

namespace BrassKey.Engine.Storage;

/// <summary>
/// Strings and whole numbers under fixed keys, in one file. Writes go to memory; the file follows soon after, always as a
/// whole new file that takes the old one's place, so that a crash at any moment leaves the last good state.
/// </summary>
public sealed class KeyValueStore : IDisposable
{
    private const string FileName = "store.json";

    private readonly Lock gate = new();
    private readonly Lock diskGate = new();
    private readonly string file;
    private readonly Dictionary<string, string> strings = [];
    private readonly Dictionary<string, int> numbers = [];
    private bool changed;

    public KeyValueStore(string folder)
    {
        Directory.CreateDirectory(folder);
        file = Path.Combine(folder, FileName);
        if (File.Exists(file)) Load();
    }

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

    /// <summary>Brings what changed to the disk. A failure is logged, and the next call tries again.</summary>
    public void Flush()
    {
        lock (diskGate)
        {
            byte[] bytes;
            lock (gate)
            {
                if (!changed) return;
                changed = false;
                bytes = JsonSerializer.SerializeToUtf8Bytes(new Contents(strings, numbers));
            }

            try
            {
                var fresh = file + ".new";
                using (var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write))
                {
                    stream.Write(bytes);
                    stream.Flush(flushToDisk: true);
                }

                File.Move(fresh, file, overwrite: true);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                lock (gate) changed = true;
                Log.Exception(exception, "Saving the game");
            }
        }
    }

    public void Dispose() => Flush();

    private void Load()
    {
        try
        {
            if (JsonSerializer.Deserialize<Contents>(File.ReadAllBytes(file)) is not { Strings: not null, Numbers: not null } contents)
                throw new JsonException("The file holds no values.");
            foreach (var (key, value) in contents.Strings) strings[key] = value;
            foreach (var (key, value) in contents.Numbers) numbers[key] = value;
        }
        catch (JsonException exception)
        {
            // Nobody's progress is thrown away by a start: the file stays beside the new one, to be looked at.
            var aside = $"{file}.damaged-{DateTime.UtcNow:yyyyMMddHHmmss}";
            File.Move(file, aside, overwrite: true);
            strings.Clear();
            numbers.Clear();
            Log.Exception(exception, $"The saved game can't be read and was set aside as {Path.GetFileName(aside)}");
        }
    }

    private sealed record Contents(Dictionary<string, string> Strings, Dictionary<string, int> Numbers);
}
