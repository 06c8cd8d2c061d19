/*
 * Checks that the story of the last guest in the album opens above the bar at the bottom of the
 * screen, where there is least room for it.
 */
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Store.Album;

namespace BrassKey.Game.Tests.Store;

public class AlbumTests
{
    [Fact]
    public void The_last_guests_story_opens_in_sight()
    {
        using var game = new StoreGame();
        HotelManagers.I.HotelDataManager.VisitorUnlock(300028);
        var album = (IllustratedPanel)StoreGame.Panels.ShowPanel(UICommon.ILLUSTTRATED_PANEL);
        game.Host.Advance(1);
        // 0 is the lower end of the list, where the last option can be tapped.
        album.ScrollRect.VerticalPosition = 0;
        game.Tap(album.allLayout.Object.AllBelow<IllustratedOption>().Last().thisBtn);
        game.Host.Advance(1);
        // The lower edge of the story is compared in world coordinates, since its own are relative
        // to its parent.
        Assert.True(album.detail.Rect.ToWorld(album.detail.Rect.LocalMin).Y > UICommon.MAIN_BOTTOM_HEIGHT);
    }
}
