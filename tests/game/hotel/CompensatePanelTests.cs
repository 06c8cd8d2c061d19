/*
 * Checks that the compensation panel pays its coins and diamonds exactly once, whichever of its
 * three ways out is used.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim.Tables;
using BrassKey.Game.Hotel.View.Rewards;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Hotel;

public sealed class CompensatePanelTests : IDisposable
{
    private readonly PanelGame game = new();

    public static TheoryData<string> WaysOut => new("okBtn", "closeBtn", "the back key");

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(WaysOut))]
    public void However_it_is_closed_it_gives_once(string way)
    {
        // Read before the panel opens, so that the comparison covers a payment made on opening as
        // well as on closing.
        var (coins, diamonds) = (PropertyManager.UserGetProfit(), PropertyManager.UserGetDiamond());
        var panel = game.Show<CompensatePanel>(UICommon.COMPENSATE_PANEL, new CompensateData { coin = 500, diamond = 20 });
        // The second round works on a panel that the first has already closed. It must not pay
        // again, or the sums would be 1000 and 40.
        for (var times = 0; times < 2; times++)
        {
            if (way == "okBtn") panel.okBtn.OnPointerClick(null!);
            else if (way == "closeBtn") panel.closeBtn.OnPointerClick(null!);
            else panel.Escape();
        }

        Assert.Equal((coins + new BigNum(500), diamonds + 20), (PropertyManager.UserGetProfit(), PropertyManager.UserGetDiamond()));
        Assert.False(RealGame.Panels.CheckPanelShow(UICommon.COMPENSATE_PANEL));
    }
}
