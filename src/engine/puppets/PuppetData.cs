using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;

namespace BrassKey.Engine.Puppets;

/// <summary>What a kind of puppet can look like and do. Any number of puppets share it.</summary>
public sealed class PuppetData : IDrawnAhead
{
    private readonly Dictionary<string, PuppetMotion> byName;
    private readonly IReadOnlyDictionary<(string Skin, string Figure), PuppetFigure> figures;
    private readonly string firstFigure;

    internal PuppetData(
        string key,
        IReadOnlyList<string> skins,
        IReadOnlyList<PuppetMotion> motions,
        string firstFigure,
        IReadOnlyDictionary<(string Skin, string Figure), PuppetFigure> figures,
        IReadOnlyList<string> problems)
    {
        Key = key;
        Skins = skins;
        Motions = motions;
        Problems = problems;
        this.firstFigure = firstFigure;
        this.figures = figures;
        byName = motions.ToDictionary(motion => motion.Name);
    }

    public string Key { get; }

    /// <summary>The first is worn when nobody says otherwise.</summary>
    public IReadOnlyList<string> Skins { get; }

    /// <summary>In the order of the file.</summary>
    public IReadOnlyList<PuppetMotion> Motions { get; }

    /// <summary>
    /// Missing figures, motions and bones, in plain sentences. A motion that lacks one of the first two is left out.
    /// </summary>
    public IReadOnlyList<string> Problems { get; }

    bool IDrawnAhead.FillsScreen => false;

    public PuppetMotion? Find(string motion) => byName.GetValueOrDefault(motion);

    /// <summary>Makes the pixels of what a puppet shows first. Can be called on any thread.</summary>
    public void DrawAhead(SpriteSheets sheets) => Figure(Skins[0], null).SheetFor(sheets.Scale, sheets.Scale);

    /// <summary>A view in a skin. What a skin lacks is shown in the first one.</summary>
    internal PuppetFigure Figure(string skin, string? view)
    {
        view ??= firstFigure;
        return figures.GetValueOrDefault((skin, view)) ?? figures[(Skins[0], view)];
    }
}
