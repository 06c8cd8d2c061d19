/*
 * Creates a case folder from a drawing folder, then adds the scene, hints, English texts and walk
 * that CaseDraft derives. Wrong input is refused before anything is written, and the draft is made
 * before the folder, so a draft that throws leaves no half-made case behind.
 */
using BrassKey.Engine.Assets;
using BrassKey.Workbench.Drafts;

namespace BrassKey.Workbench.Commands;

/// <summary>Begins a case with what its drawing and notes know.</summary>
public sealed class NewCommand : ICommand
{
    public string Name => "new";

    public string Help => "new KEY --from DIR                           begins a case: scene, hints, texts and a walk from the drawing in DIR";

    public bool Run(IReadOnlyList<string> line)
    {
        var arguments = new Arguments(line, [], ["from"]);
        if (arguments.Words is not [var key] || arguments.Option("from") is not { } source) throw new UsageException("new takes the case's key, and --from the folder of its drawing.");
        if (!File.Exists(Path.Combine(source, "CtrlPanel.svg"))) throw new UsageException($"There is no CtrlPanel.svg in {source}.");
        var content = ContentFolder.Find();
        var target = Path.Combine(content.Root, "cases", key);
        // An existing case is refused, so the writes below can't replace authored work in it.
        if (Directory.Exists(target)) throw new UsageException($"The case {key} is there already.");

        var draft = new CaseDraft(key, source, name => content.Matching(name).Count > 0);
        Directory.CreateDirectory(Path.Combine(target, "texts"));
        // Copying comes before the generated files are written: a CtrlPanel.json or TipAsset.json
        // from the source would otherwise collide with the one just made, as File.Copy doesn't
        // overwrite. Extensions are compared by case, so a file ending in ".SVG" stays behind.
        foreach (var file in Directory.EnumerateFiles(source).Where(file => Path.GetExtension(file) is ".svg" or ".json" or ".ogg"))
            File.Copy(file, Path.Combine(target, Path.GetFileName(file)));
        File.WriteAllText(Path.Combine(target, "CtrlPanel.json"), draft.Scene);
        File.WriteAllText(Path.Combine(target, "TipAsset.json"), draft.Hints);
        File.WriteAllText(Path.Combine(target, "texts", "English.txt"), draft.Texts);
        // The walk lies outside the case, in the tests folder beside the content root.
        var walk = Path.GetFullPath(Path.Combine(content.Root, "..", "tests", "walks", $"{key}.json"));
        File.WriteAllText(walk, draft.Walk);
        Console.WriteLine($"The case {key} is there. Look at it with: play {Path.GetRelativePath(Environment.CurrentDirectory, walk)} --shots pictures");
        return true;
    }
}
