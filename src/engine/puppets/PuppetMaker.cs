/*
 * Builds a PuppetData from a merged puppet file in two passes. First it cuts a figure for each
 * pair of skin and view, then it joins each motion with its keys, which needs the figures of the
 * first skin to be there. Whatever is missing is collected as a problem and left out; only a
 * puppet without its first figure throws.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;

namespace BrassKey.Engine.Puppets;

/// <summary>Looks up what a puppet's file names, and cuts the figures.</summary>
internal sealed class PuppetMaker(AssetLibrary library, string key, PuppetFile file)
{
    private readonly List<string> problems = [];
    private readonly Dictionary<(string Skin, string Figure), PuppetFigure> figures = [];
    private readonly Dictionary<string, PuppetFile.MotionEntry> entries = file.Motions ?? [];
    /// <summary>
    /// Runs at construction, so a file that names no figure throws before Make. Only the first
    /// motion is asked when the file itself has none.
    /// </summary>
    private readonly string first = file.Figure ?? file.Motions?.Values.FirstOrDefault()?.Figure
        ?? throw new PuppetException($"The puppet \"{key}\" names no figure.");

    /// <exception cref="PuppetException">There is nothing to show.</exception>
    public PuppetData Make()
    {
        var skins = file.Skins is { Count: > 0 } named ? named : new() { [string.Empty] = new PuppetFile.SkinEntry() };
        // The first view is cut even when no motion uses it, since a puppet at rest shows it.
        var views = entries.Values.Select(entry => entry.Figure ?? first).Prepend(first).Distinct().ToArray();
        foreach (var (name, skin) in skins)
        {
            foreach (var view in views) Cut(name, skin, view);
        }

        var plain = skins.Keys.First();
        // PuppetData falls back to the first skin for whatever another lacks, so this one figure
        // has to exist.
        if (!figures.ContainsKey((plain, first))) throw new PuppetException(string.Join(' ', problems));
        var motions = new List<PuppetMotion>();
        foreach (var (name, entry) in entries)
        {
            if (Join(name, entry, entry.Figure ?? first, plain) is { } motion) motions.Add(motion);
        }

        return new PuppetData(key, [.. skins.Keys], motions, first, figures, problems);
    }

    private void Cut(string skinName, PuppetFile.SkinEntry skin, string view)
    {
        var name = skin.Drawing ?? file.Drawing ?? key;
        if (library.Load<ParsedDrawing>(name) is not { } drawing)
        {
            Complain($"the drawing \"{name}\" isn't there");
            return;
        }

        if (drawing.Groups.GetValueOrDefault(view) is not { } figure || !FigureCutter.IsFigure(figure))
        {
            Complain($"\"{name}\" has no figure \"{view}\"");
            return;
        }

        var cutter = new FigureCutter(drawing, figure, skin.Hide ?? []);
        // One figure serves all motions of its view, so what any of them wears is borrowed before
        // the figure is cut. A null bone value needs nothing borrowed.
        foreach (var (motion, entry) in entries)
        {
            if ((entry.Figure ?? first) != view) continue;
            foreach (var (bone, from) in entry.Wear ?? [])
            {
                if (from is null || cutter.Borrow(bone, from)) continue;
                Complain($"{motion}: \"{bone}\" can't be borrowed from \"{from}\", for one of the two isn't in \"{name}\"");
            }
        }

        figures[(skinName, view)] = cutter.Cut();
    }

    private PuppetMotion? Join(string name, PuppetFile.MotionEntry entry, string view, string skin)
    {
        // No complaint here: Cut has already told why the figure is missing.
        if (!figures.TryGetValue((skin, view), out var figure)) return null;
        if (entry.Motion is null || library.Load<KeyedMotion>(entry.Motion) is not { } keys)
        {
            Complain($"{name}: the motion \"{entry.Motion}\" isn't there");
            return null;
        }

        // A back has no eyes: only what no view has is a mistake.
        foreach (var bone in keys.Bones.Keys)
        {
            // The motion is kept either way; an unknown bone is only reported.
            if (figure.Find(bone) < 0 && !InDrawing(bone))
                Complain($"{name}: \"{keys.Name}\" moves the bone \"{bone}\", which no figure has");
        }

        // MotionTrack tells events in array order, so they are sorted by time; equal times keep
        // the file's order.
        var events = (entry.Events ?? []).OrderBy(item => item.At).ToArray();
        // With a length of 2 s, an event at 2 passes and one at 2.5 is reported. It stays in the
        // list.
        foreach (var item in events.Where(item => !(item.At >= 0 && item.At <= keys.Length)))
            Complain($"{name}: \"{item.Name}\" at {item.At} s never happens, the motion lasts {keys.Length} s");
        return new PuppetMotion(name, view, keys, entry.Loop ?? keys.Loop, events, entry.Wear ?? []);
    }

    /// <summary>
    /// For "arm" both "arm" and "side_arm" count, but "forearm" doesn't.
    /// </summary>
    private bool InDrawing(string bone) =>
        library.Load<ParsedDrawing>(file.Drawing ?? key) is { } drawing
        && drawing.Groups.Any(group =>
            (group.Key == bone || group.Key.EndsWith($"_{bone}", StringComparison.Ordinal)) && FigureCutter.IsBone(group.Value));

    /// <summary>
    /// Skins that share a drawing run into the same gap, so equal texts are kept once.
    /// </summary>
    private void Complain(string problem)
    {
        var text = $"The puppet \"{key}\": {problem}.";
        if (!problems.Contains(text)) problems.Add(text);
    }
}
