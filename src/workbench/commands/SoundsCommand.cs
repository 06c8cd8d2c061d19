/*
 * Has SoundStudio make all sounds into the "sounds" folder under the content root, and reports
 * success unless that throws; further words are ignored.
 */
using BrassKey.Engine.Assets;
using BrassKey.Workbench.Sounds;

namespace BrassKey.Workbench.Commands;

/// <summary>Makes all music and sounds anew.</summary>
public sealed class SoundsCommand : ICommand
{
    public string Name => "sounds";

    public string Help => "sounds                                       composes and packs all sounds anew (needs oggenc)";

    public bool Run(IReadOnlyList<string> line)
    {
        SoundStudio.MakeAll(Path.Combine(ContentFolder.Find().Root, "sounds"));
        return true;
    }
}
