/*
 * Checks the daily gifts against clocks that jump, damaged records and doubling by a film. A gift
 * needs a valid time, so TellTime has to run after each start or restart of the game and before
 * SignIn. It takes the time from GameTime, which follows the game's own clock, so that Restart can
 * move the days at will. SignIn returns null when no gift is due.
 */
using BrassKey.Engine.Host;
using BrassKey.Game.Bridge;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Time;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Store.Skins;
using BrassKey.Game.Store.Social;

namespace BrassKey.Game.Tests.Store;

public class SignInTests
{
    private static StoredData Gifts => SignInPanel.Instance;

    [Fact]
    public void A_clock_that_ran_ahead_brings_nothing_twice_and_locks_for_a_day()
    {
        using var game = new StoreGame();
        TellTime(game);
        Assert.NotNull(Take());
        Assert.Null(Take());
        game.Restart(TimeSpan.FromDays(400));
        TellTime(game);
        Assert.NotNull(Take());
        // The last gift now lies 400 days in the future, so none is given here. A day later there
        // is one again: the player is not locked out for 400 days.
        game.Restart(TimeSpan.FromDays(-400));
        TellTime(game);
        Assert.Null(Take());
        game.Restart(TimeSpan.FromDays(1));
        TellTime(game);
        Assert.NotNull(Take());
    }

    [Fact]
    public void A_damaged_record_ends_no_gifts()
    {
        using var game = new StoreGame();
        TellTime(game);
        (Gifts.SignInCount, Gifts.LastSignIn) = (-3, long.MinValue);
        // A count of -3 fits no day, and long.MinValue overflows when it is subtracted from the
        // time. A gift must come all the same.
        Assert.NotNull(Take());
    }

    [Fact]
    public void A_film_doubles_all_but_the_outfit()
    {
        using var game = new StoreGame();
        TellTime(game);
        SkinStoreResources.LoadResources(null);
        game.Host.Step(3);
        // Six gifts are taken, so the next is the seventh, the one with the outfit.
        Gifts.SignInCount = 6;
        var (coins, stamina) = (PropertyManager.UserGetProfit(), PropertyManager.UserGetAP());
        Gifts.SignIn(SignInGenerateConfigure.GenOne(), isDouble: true);
        // The rain cape itself brings ten.
        Assert.Equal((coins + new BigNum(10000), stamina + 10 + 40, 20), (PropertyManager.UserGetProfit(), PropertyManager.UserGetAP(), PropertyManager.UserGetDiamond()));
        // The default outfit and the rain cape, which is there once although the gift was doubled.
        Assert.Equal([10001, 10004], SkinStoreManager.I.SkinSaveData.ownIDs);
        Assert.True(Gifts.FirstMode);
    }

    private static DayConfig? Take() => Gifts.SignIn(SignInGenerateConfigure.GenTwo(), isDouble: false);

    private static void TellTime(StoreGame game)
    {
        Application.Current.InternetReachable = true;
        var time = UnstableTimeManager.Instance;
        time.Source = new GameTime();
        time.RequestTime();
        // The answer to the request arrives later, so the host is stepped until the time is valid,
        // for 20 seconds at most.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                game.Host.Step();
                return time.Valid;
            },
            20_000));
    }

    /// <summary>
    /// Both ways of asking give the game's own time, so no network is needed and the answer moves
    /// with the clock of the test.
    /// </summary>
    private sealed class GameTime : ITimeSource
    {
        public long RequestTimestampFromNtp(string server) => KilnAgent.Timestamp;

        public long RequestTimestampFromHttp(string server) => KilnAgent.Timestamp;
    }
}
