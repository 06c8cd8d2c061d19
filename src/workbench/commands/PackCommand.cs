/*
 * Refreshes the packed content under the content root and reports success unless that throws;
 * words typed behind the command are ignored.
 */
using BrassKey.Engine.Assets;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Commands;

/// <summary>Packs the texts; the build calls it.</summary>
public sealed class PackCommand : ICommand
{
    public string Name => "pack";

    public string Help => "pack                                         packs the authored texts into the game's tables";

    public bool Run(IReadOnlyList<string> line)
    {
        ContentBuild.Refresh(ContentFolder.Find().Root);
        return true;
    }
}
