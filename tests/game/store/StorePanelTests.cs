/*
 * Buys the last furniture set left through the store panel's own button and checks the price paid
 * and the layout that remains.
 */
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Store.Goods;
using BrassKey.Game.Store.Widgets;

namespace BrassKey.Game.Tests.Store;

public class StorePanelTests
{
    [Fact]
    public void The_last_set_is_cheaper_for_what_one_has_and_takes_its_section_along()
    {
        using var game = new StoreGame();
        PropertyManager.UserAddDiamond(60, true);
        // With the other sets marked as bought, only the first is still on offer. Three of its
        // pieces are unlocked beforehand, which lowers the price to just the 60 diamonds given, so
        // the balance ends at 0.
        foreach (var suit in Common.GOODS_FURNITURES.Skip(1)) StoreManager.PurchasesTokenData.Furnitures.Add(suit);
        foreach (var piece in Common.FURNITURE_SUITS["inapp_fur_xy"].Take(3)) HotelManagers.I.HotelDataManager.FurnitureUnlock(piece);
        var store = (StorePanel)StoreGame.Panels.ShowPanel(UICommon.STORE_PANEL, StoreType.Furnitures);
        game.Host.Advance(1);
        // Measured before the purchase, because the layout shrinks once the emptied section goes.
        var height = store.allLayout.Rect.Height;
        game.Tap(store.allLayout.Object.AllBelow<StoreOption>().Last().button);
        game.Host.Step(2);
        Assert.Equal(0, PropertyManager.UserGetDiamond());
        Assert.Equal(4, store.allLayout.Object.Children.Count);
        Assert.True(store.allLayout.Rect.Height < height);
    }
}
