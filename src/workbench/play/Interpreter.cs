using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Play;

/// <summary>Knows how the English words of a walk-through read in the language that it is played in.</summary>
internal sealed class Interpreter(string content, string language)
{
    private readonly List<(string English, string Own)> texts =
        [.. from folder in TextFile.Folders(content)
            let table = TextFile.ByLanguage(folder)
            let own = table(language).ToDictionary()
            from text in table(TextPacker.Base)
            select (text.Value, own[text.Key])];

    /// <summary>Whether a text on the screen is the one with these words.</summary>
    public bool Finds(string words, string shown) =>
        shown.Contains(words, StringComparison.Ordinal)
        || texts.Exists(text => text.English.Contains(words, StringComparison.Ordinal) && shown.Contains(text.Own, StringComparison.Ordinal));
}
