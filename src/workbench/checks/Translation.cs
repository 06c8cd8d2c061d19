using System.Diagnostics;
using System.Text.RegularExpressions;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Checks;

/// <summary>How far the texts of a language keep up with the English ones.</summary>
public static partial class Translation
{
    private const string Uncommitted = "0000000";

    /// <summary>The texts that a language lacks, and which therefore show in English.</summary>
    /// <param name="content">The content folder.</param>
    /// <param name="language">The language's English name.</param>
    public static IEnumerable<(string File, string Id, string English)> Missing(string content, string language) =>
        from folder in TextFile.Folders(content)
        let own = Texts(folder, Traditional.Source(language))
        from text in Texts(folder, TextPacker.Base)
        where !own.ContainsKey(text.Key)
        select (FileOf(folder, language), text.Key, text.Value);

    /// <summary>
    /// The texts whose English has changed since somebody last wrote them, as the project's history knows: it still has the
    /// English beside which each line was written.
    /// </summary>
    /// <param name="content">The content folder.</param>
    /// <param name="language">The language's English name.</param>
    public static IEnumerable<(string File, string Id, string Was, string Is)> Outdated(string content, string language)
    {
        foreach (var folder in TextFile.Folders(content).Where(folder => File.Exists(FileOf(folder, language))))
        {
            var now = Texts(folder, TextPacker.Base);
            var known = new Dictionary<string, IReadOnlyDictionary<string, string>>();
            foreach (var line in Git(folder, "blame", "-s", "--", $"{language}.txt"))
            {
                if (BlamedText().Match(line) is not { Success: true } text) continue;
                var (commit, id) = (text.Groups[1].Value, text.Groups[2].Value);
                if (commit.StartsWith(Uncommitted, StringComparison.Ordinal) || !now.TryGetValue(id, out var english)) continue;
                if (!known.TryGetValue(commit, out var then))
                    known.Add(commit, then = TextFile.Parse(Git(folder, "show", $"{commit}:./{TextPacker.Base}.txt"), commit).Texts);
                if (then.TryGetValue(id, out var was) && was != english) yield return (FileOf(folder, language), id, was, english);
            }
        }
    }

    /// <summary>
    /// The languages that the player can choose and that still speak some English. That is no mistake: a new text must not wait
    /// for its last translator.
    /// </summary>
    public static IReadOnlyList<(string Language, int Missing)> Unfinished(string content) =>
        [.. from language in TextFile.Read(Path.Combine(content, "texts", "main", "languages.txt")).Texts.Keys
            let missing = Missing(content, language).Count()
            where missing > 0
            select (language, missing)];

    private static string FileOf(string folder, string language) => Path.Combine(folder, $"{language}.txt");

    private static IReadOnlyDictionary<string, string> Texts(string folder, string language) =>
        File.Exists(FileOf(folder, language)) ? TextFile.Read(FileOf(folder, language)).Texts : new Dictionary<string, string>();

    /// <returns>Nothing where the project lies without its history.</returns>
    private static string[] Git(string folder, params string[] words)
    {
        using var git = Process.Start(new ProcessStartInfo("git", words) { WorkingDirectory = folder, RedirectStandardOutput = true, RedirectStandardError = true })!;
        var errors = git.StandardError.ReadToEndAsync();
        var said = git.StandardOutput.ReadToEnd();
        errors.Wait();
        git.WaitForExit();
        return git.ExitCode == 0 ? said.Split('\n') : [];
    }

    /// <summary>The commit, and the id of the text that it wrote: "1a2b3c4d  12) id = text".</summary>
    [GeneratedRegex(@"^\^?(\w+)\s+\d+\) ([^#=]+?)\s*=")]
    private static partial Regex BlamedText();
}
