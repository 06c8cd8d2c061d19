using System.Text.RegularExpressions;

namespace BrassKey.Workbench.Drafts;

/// <summary>What the draughtsman wrote beside the drawing: the title, what opens which close-up, and what useless things answer.</summary>
internal sealed partial class CaseNotes
{
    public CaseNotes(string file)
    {
        var text = File.Exists(file) ? File.ReadAllText(file) : string.Empty;
        Title = Heading().Match(text) is { Success: true } heading ? heading.Groups[1].Value.Trim() : "A new case";
        foreach (Match way in Ways().Matches(text)) Openers.TryAdd(way.Groups[2].Value, way.Groups[1].Value);
        foreach (Match joke in Jokes().Matches(text)) Answers.TryAdd(joke.Groups[1].Value, joke.Groups[2].Value);
        foreach (Match skin in Dresses().Matches(text)) Skins.TryAdd(Lower(skin.Groups[1].Value), skin.Groups[2].Value);
        Mirrored = [.. Mirrors().Matches(text).Select(person => Lower(person.Groups[1].Value))];
    }

    public string Title { get; }

    /// <summary>The things that open close-ups, by these.</summary>
    public Dictionary<string, string> Openers { get; } = [];

    public Dictionary<string, string> Answers { get; } = [];

    /// <summary>What people wear, by their names.</summary>
    public Dictionary<string, string> Skins { get; } = [];

    /// <summary>Who looks to the left.</summary>
    public HashSet<string> Mirrored { get; }

    private static string Lower(string name) => name.ToLowerInvariant();

    [GeneratedRegex(@"^# \w+ (.+)$", RegexOptions.Multiline)]
    private static partial Regex Heading();

    [GeneratedRegex(@"`(\w+)`[^`\n]{0,12}(?:->|→) ?`?view_(\w+)")]
    private static partial Regex Ways();

    [GeneratedRegex("""`(\w+)`:? "([^"]+)["]""")]
    private static partial Regex Jokes();

    [GeneratedRegex(@"(\w+) \(skin `(\w+)`\)")]
    private static partial Regex Dresses();

    [GeneratedRegex(@"(\w+) (?:is )?\(?mirrored")]
    private static partial Regex Mirrors();
}
