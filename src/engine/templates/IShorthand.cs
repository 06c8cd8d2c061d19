using System.Text.Json;

namespace BrassKey.Engine.Templates;

/// <summary>What a game's authors write in short, unfolded before a file is read as a template.</summary>
public interface IShorthand
{
    /// <summary>The words that objects of a file may hold beyond those of all templates; null for files that are read as they stand.</summary>
    IReadOnlyCollection<string>? Words(string key);

    /// <param name="key">The file's key.</param>
    /// <param name="written">The file.</param>
    /// <param name="problems">Takes what is wrong with it, each with its object.</param>
    JsonElement Unfold(string key, JsonElement written, ICollection<string> problems);
}
