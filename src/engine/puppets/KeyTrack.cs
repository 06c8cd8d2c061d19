using System.Numerics;
using System.Text.Json;
using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Puppets;

/// <summary>One thing that changes with time, in straight lines from key to key and level beyond the ends.</summary>
internal sealed class KeyTrack
{
    private readonly float[] times;
    private readonly Vector2[] values;

    private KeyTrack(float[] times, Vector2[] values)
    {
        this.times = times;
        this.values = values;
    }

    /// <param name="json">Keys such as [seconds, value] or [seconds, x, y].</param>
    /// <param name="size">How many numbers follow the time.</param>
    /// <exception cref="FormatException">What is wrong, as the end of a sentence.</exception>
    public static KeyTrack Read(JsonElement json, int size)
    {
        if (json.ValueKind != JsonValueKind.Array || json.GetArrayLength() == 0)
            throw new FormatException("needs a list of keys");
        var times = new float[json.GetArrayLength()];
        var values = new Vector2[times.Length];
        for (var i = 0; i < times.Length; i++)
        {
            var key = ValueReader.Numbers(json[i], size + 1)
                ?? throw new FormatException($"takes keys of {size + 1} numbers, not {json[i].GetRawText()}");
            if (i > 0 && key[0] <= times[i - 1])
                throw new FormatException($"has a key at {key[0]} s behind one at {times[i - 1]} s");
            times[i] = key[0];
            values[i] = new Vector2(key[1], size > 1 ? key[2] : 0);
        }

        return new KeyTrack(times, values);
    }

    public Vector2 At(float time)
    {
        var next = 0;
        while (next < times.Length && times[next] <= time) next++;
        if (next == 0) return values[0];
        if (next == times.Length) return values[^1];
        var start = times[next - 1];
        return Vector2.Lerp(values[next - 1], values[next], (time - start) / (times[next] - start));
    }
}
