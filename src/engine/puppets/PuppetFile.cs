namespace BrassKey.Engine.Puppets;

/// <summary>A puppet as its file has it.</summary>
internal sealed record PuppetFile
{
    /// <summary>Another puppet, from which this one takes whatever it doesn't say itself.</summary>
    public string? Like { get; init; }

    public string? Drawing { get; init; }

    /// <summary>The view of all motions that name none.</summary>
    public string? Figure { get; init; }

    public Dictionary<string, SkinEntry>? Skins { get; init; }

    public Dictionary<string, MotionEntry>? Motions { get; init; }

    public PuppetFile Over(PuppetFile below)
    {
        var motions = new Dictionary<string, MotionEntry>(below.Motions ?? []);
        foreach (var (name, motion) in Motions ?? []) motions[name] = motion;
        return new PuppetFile
        {
            Drawing = Drawing ?? below.Drawing,
            Figure = Figure ?? below.Figure,
            Skins = Skins ?? below.Skins,
            Motions = motions,
        };
    }

    /// <param name="Drawing">A second file with the same figures in other clothes.</param>
    /// <param name="Hide">Bones and groups that aren't shown.</param>
    internal sealed record SkinEntry(string? Drawing = null, HashSet<string>? Hide = null);

    internal sealed record MotionEntry(
        string? Motion = null,
        string? Figure = null,
        bool? Loop = null,
        Dictionary<string, string?>? Wear = null,
        PuppetEvent[]? Events = null);
}
