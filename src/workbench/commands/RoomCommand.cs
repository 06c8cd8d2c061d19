/*
 * Opens the rehearsal room in a real window and returns when the window's run ends. The content is
 * refreshed first, and the game's data goes to a temporary folder.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Workbench.Packing;
using BrassKey.Workbench.Rooms;

namespace BrassKey.Workbench.Commands;

/// <summary>Opens the rehearsal room in a window.</summary>
public sealed class RoomCommand : ICommand
{
    public string Name => "room";

    public string Help => "room                                         opens the rehearsal room, where the engine shows all it does";

    public bool Run(IReadOnlyList<string> line)
    {
        if (line.Count > 0) throw new UsageException("room takes nothing else.");
        ContentBuild.Refresh(ContentFolder.Find().Root);
        using var data = new TemporaryFolder();
        // The host is made and disposed inside the try, so a HostException from starting or
        // running becomes a printed message and a failed command.
        try
        {
            using var host = new WindowHost(RoomGame.Setup(data.Path, () => RoomGame.Open(RoomGame.Rehearsal)));
            host.Run();
            return true;
        }
        catch (HostException exception)
        {
            Console.WriteLine(exception.Message);
            return false;
        }
    }
}
