/*
 * Lists, grouped by file, the texts a language lacks and those whose English differs from what
 * they were translated from. It reads and prints, and succeeds however much is left to do.
 */
using BrassKey.Engine.Assets;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Workbench.Checks;

namespace BrassKey.Workbench.Commands;

/// <summary>Tells a translator what is left to do.</summary>
public sealed class TranslateCommand : ICommand
{
    public string Name => "translate";

    public string Help => "translate LANGUAGE                           lists the texts that a language lacks, and those whose English has changed since";

    public bool Run(IReadOnlyList<string> line)
    {
        if (line is not [var language]) throw new UsageException("translate takes a language by its English name.");
        // Called for its exception: an unknown language name stops here, before the name is used
        // to look for texts.
        SystemLanguageExtend.CreateFrom(language, throwErrorName: true);
        var content = ContentFolder.Find().Root;
        // Both results are made into lists because each is grouped for printing and counted for
        // the last line.
        var missing = Translation.Missing(content, language).ToList();
        var outdated = Translation.Outdated(content, language).ToList();
        Print(missing.GroupBy(text => text.File, text => $"{text.Id} = {OneLine(text.English)}"));
        Print(outdated.GroupBy(text => text.File, text => $"{text.Id}\n    was {OneLine(text.Was)}\n    is  {OneLine(text.Is)}"));
        Console.WriteLine($"{language}: {missing.Count} missing, {outdated.Count} with other English than they were written from.");
        return true;

        void Print(IEnumerable<IGrouping<string, string>> files)
        {
            foreach (var file in files) Console.WriteLine($"{Path.GetRelativePath(content, file.Key)}\n  {string.Join("\n  ", file)}\n");
        }
    }

    /// <summary>
    /// A line break inside a text is shown as a backslash and an n, which keeps each entry on its
    /// own line.
    /// </summary>
    private static string OneLine(string text) => text.Replace("\n", "\\n", StringComparison.Ordinal);
}
