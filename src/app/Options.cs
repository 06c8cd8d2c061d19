/*
 * Turns the command line into an Options record or into one problem text, never both.
 */
using System.Diagnostics.CodeAnalysis;

namespace BrassKey.App;

/// <summary>What the command line asks for.</summary>
internal sealed record Options(string DataFolder, bool Timing)
{
    private const string Usage = "Known are --data DIR (where progress is kept) and --timing (tells how long the start took).";

    /// <summary>
    /// The word after --data is taken as the folder whatever it says, and a later --data replaces
    /// an earlier one. Of several problems the first is told.
    /// </summary>
    public static bool TryParse(string[] words, [NotNullWhen(true)] out Options? options, [NotNullWhen(false)] out string? problem)
    {
        options = null;
        problem = null;
        string? data = null;
        var timing = false;
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i] == "--timing") timing = true;
            else if (words[i] == "--data" && i + 1 < words.Length && words[i + 1].Length > 0) data = words[++i];
            else problem ??= words[i] == "--data" ? $"--data needs a folder. {Usage}" : $"\"{words[i]}\" means nothing here. {Usage}";
        }

        if (problem is not null) return false;
        options = new Options(data ?? UsualFolder(), timing);
        return true;
    }

    /// <summary>
    /// DoNotVerify gives the path even if the folder doesn't exist yet; otherwise it would come
    /// back empty.
    /// </summary>
    private static string UsualFolder() => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "BrassKeyHotel");
}
