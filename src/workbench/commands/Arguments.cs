using BrassKey.Game.Bridge.Languages;

namespace BrassKey.Workbench.Commands;

/// <summary>The words of a command line: plain ones in order, and options such as <c>--lang Arabic</c> or <c>--marks</c>.</summary>
public sealed class Arguments
{
    private readonly List<string> words = [];
    private readonly Dictionary<string, string> options = [];

    /// <param name="line">What was typed behind the command.</param>
    /// <param name="flags">Options that stand alone.</param>
    /// <param name="valued">Options that a value follows.</param>
    public Arguments(IReadOnlyList<string> line, IReadOnlyCollection<string> flags, IReadOnlyCollection<string> valued)
    {
        for (var i = 0; i < line.Count; i++)
        {
            if (!line[i].StartsWith("--", StringComparison.Ordinal))
            {
                words.Add(line[i]);
                continue;
            }

            var name = line[i][2..];
            if (flags.Contains(name)) options[name] = string.Empty;
            else if (!valued.Contains(name)) throw new UsageException($"There is no option --{name} here.");
            else if (i + 1 == line.Count) throw new UsageException($"--{name} wants a value.");
            else options[name] = line[++i];
        }
    }

    public IReadOnlyList<string> Words => words;

    public bool Has(string option) => options.ContainsKey(option);

    public string? Option(string name) => options.GetValueOrDefault(name);

    /// <summary>The language named behind "--lang".</summary>
    public SystemLanguageExtend? Language => Option("lang") is { } name ? SystemLanguageExtend.CreateFrom(name, throwErrorName: true) : null;

    public double Number(string name, double missing) =>
        Option(name) is not { } text ? missing
        : double.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var number) ? number
        : throw new UsageException($"--{name} wants a number, not \"{text}\".");
}
