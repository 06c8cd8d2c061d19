namespace BrassKey.Workbench.Commands;

public interface ICommand
{
    string Name { get; }

    /// <summary>How to write it, and what it is for, in one line.</summary>
    string Help { get; }

    /// <exception cref="UsageException">It was typed wrongly.</exception>
    /// <returns>Whether it succeeded; the last line printed says why not.</returns>
    bool Run(IReadOnlyList<string> line);
}
