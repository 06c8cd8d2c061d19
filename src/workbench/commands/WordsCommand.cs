/*
 * Replaces the authors' page on scene words with the text that TriggerPage makes from the code.
 */
using BrassKey.Engine.Assets;
using BrassKey.Workbench.Drafts;

namespace BrassKey.Workbench.Commands;

/// <summary>Writes the page that lists all words of case scenes.</summary>
public sealed class WordsCommand : ICommand
{
    public string Name => "words";

    public string Help => "words                                        writes docs/triggers.md anew, after a change to what scenes can say";

    public bool Run(IReadOnlyList<string> line)
    {
        // The page lies in "docs" beside the content folder; that folder must exist, since writing
        // doesn't create it.
        File.WriteAllText(Path.Combine(ContentFolder.Find().Root, "..", "docs", TriggerPage.File), TriggerPage.Text);
        return true;
    }
}
