/*
 * Parses a content entry into a tree of nodes, compiles that into object plans and wraps them in a
 * Template. One problem list passes through both steps, so a single TemplateException can name the
 * mistakes of parser and compiler together.
 */
using BrassKey.Engine.Assets;

namespace BrassKey.Engine.Templates;

/// <summary>Makes templates out of the content folder's JSON files.</summary>
internal sealed class TemplateReader(AssetLibrary assets, ComponentCatalogue components, IShorthand? shorthand = null) : IAssetReader<Template>
{
    /// <summary>
    /// Lives as long as the reader, so later templates reuse files already read.
    /// </summary>
    private readonly TemplateFiles files = new(assets.Content, shorthand);

    public bool Reads(ContentEntry entry) => entry.Is(".json");

    /// <exception cref="TemplateException">The file has mistakes; all of them are named.</exception>
    public Template Read(ContentEntry entry, string? part)
    {
        var problems = new List<string>();
        var root = new NodeParser(files, components, problems).ParseFile(entry.Key);
        var compiler = new TemplateCompiler(assets, problems);
        var objects = root is null ? [] : compiler.Compile(root, entry.Key);
        if (problems.Count == 0) return new Template(entry.Key, objects, compiler.Sprites, compiler.Puppets);
        throw new TemplateException(entry.Key, assets.Content.Shown(entry), problems);
    }
}
