/*
 * Checks the four words of the command line and hands them to FontCutter, which returns the number
 * of characters that is printed.
 */
using BrassKey.Workbench.Fonts;

namespace BrassKey.Workbench.Commands;

/// <summary>Cuts a large font to a national character set.</summary>
public sealed class FontCommand : ICommand
{
    public string Name => "font";

    public string Help => "font SOURCE MEMBER SET TARGET                cuts a font to gb2312, big5, jisx0208 or ksx1001";

    public bool Run(IReadOnlyList<string> line)
    {
        // No options are declared, so a word beginning with two dashes is refused here.
        var arguments = new Arguments(line, [], []);
        // The pattern wants exactly four words, and the second has to be a whole number, the
        // face's index.
        if (arguments.Words is not [var source, var member, var set, var target] || !int.TryParse(member, out var face))
            throw new UsageException("font takes the source, the number of the face in it, a character set and the new file.");
        if (!CharacterSet.Names.Contains(set)) throw new UsageException($"There is no character set \"{set}\"; choose one of {string.Join(", ", CharacterSet.Names)}.");
        Console.WriteLine($"{FontCutter.Cut(source, face, set, target)} characters.");
        return true;
    }
}
