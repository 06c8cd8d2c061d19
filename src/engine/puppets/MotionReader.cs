/*
 * Takes one motion out of a JSON file that holds several: the part of the key picks a property of
 * the root object, and its length, loop flag and bone tracks become a KeyedMotion. The parsed file
 * is kept in one field, so asking for another part of the same file skips the parsing. Format
 * errors gain bone and track on the way up and leave as a PuppetException with the motion's key.
 */
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Storage;

namespace BrassKey.Engine.Puppets;

/// <summary>Gives the motions of a file by keys such as "guests_motion#walk".</summary>
internal sealed class MotionReader : IAssetReader<KeyedMotion>
{
    /// <summary>The file read last: a puppet asks for its motions one after the other, and most come from one file.</summary>
    private MotionFile? last;

    public bool Reads(ContentEntry entry) => entry.Is(".json");

    /// <exception cref="PuppetException">Names file, motion and bone.</exception>
    public KeyedMotion? Read(ContentEntry entry, string? part)
    {
        if (part is null) return null;
        var name = $"{entry.Key}#{part}";
        try
        {
            // A part that the file lacks gives null, while one that is there but malformed throws.
            return Open(entry.File).TryGetProperty(part, out var motion) ? Read(name, motion) : null;
        }
        catch (Exception exception) when (exception is JsonException or FormatException or InvalidOperationException)
        {
            throw new PuppetException($"The motion \"{name}\" can't be read: {exception.Message}", exception);
        }
    }

    private JsonElement Open(string file)
    {
        // Several threads may come with files of their own; each goes on with the one that it read.
        var found = last;
        // The field is set only after the parsing succeeds, so a broken file leaves the last good
        // one in place.
        if (found?.Name != file) last = found = new MotionFile(file, AuthoredJson.Read(file));
        return found.Json;
    }

    private static KeyedMotion Read(string name, JsonElement json)
    {
        var length = json.TryGetProperty("length", out var seconds) ? seconds.GetSingle() : 0;
        // A missing length counts as 0 and ends here too, as does NaN, which a plain "length <= 0"
        // would let through. MotionTrack divides by the length.
        if (!(length > 0)) throw new FormatException("it needs a length in seconds");
        var bones = new Dictionary<string, BoneTracks>();
        if (json.TryGetProperty("bones", out var list))
        {
            foreach (var bone in list.EnumerateObject()) bones[bone.Name] = ReadBone(bone.Name, bone.Value);
        }

        return new KeyedMotion(name, length, json.TryGetProperty("loop", out var loop) && loop.GetBoolean(), bones);
    }

    private static BoneTracks ReadBone(string bone, JsonElement json)
    {
        var tracks = new BoneTracks(null, null, null, null);
        foreach (var track in json.EnumerateObject())
        {
            try
            {
                // Each track replaces one member and keeps the others, so the order in the file
                // doesn't matter.
                tracks = track.Name switch
                {
                    "rotate" => tracks with { Rotate = KeyTrack.Read(track.Value, 1) },
                    "offset" => tracks with { Offset = KeyTrack.Read(track.Value, 2) },
                    "scale" => tracks with { Scale = KeyTrack.Read(track.Value, 1) },
                    "alpha" => tracks with { Alpha = KeyTrack.Read(track.Value, 1) },
                    _ => throw new FormatException("is nothing that a bone does; it can rotate, offset, scale and alpha"),
                };
            }
            catch (FormatException exception)
            {
                // A track "spin" on the bone "arm" reads: bone "arm": "spin" is nothing that a
                // bone does.
                throw new FormatException($"bone \"{bone}\": \"{track.Name}\" {exception.Message}", exception);
            }
        }

        return tracks;
    }

    private sealed record MotionFile(string Name, JsonElement Json);
}
