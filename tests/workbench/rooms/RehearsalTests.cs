/*
 * Plays the rehearsal script through a Player in a temporary folder and passes if nothing throws;
 * the player is disposed before its folder is deleted.
 */
using BrassKey.Workbench.Play;

namespace BrassKey.Workbench.Tests.Rooms;

public class RehearsalTests
{
    [Fact]
    public void The_rehearsal_room_answers_all_that_a_player_does()
    {
        var folder = Directory.CreateTempSubdirectory("brasskey").FullName;
        using (var player = new Player(folder, Path.Combine(folder, "shots")))
            player.Run(PlayFile.Read(Path.Combine(AppContext.BaseDirectory, "rooms", "rehearsal.play.json")));
        Directory.Delete(folder, recursive: true);
    }
}
