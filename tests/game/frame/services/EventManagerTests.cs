/*
 * Calls the reporting methods of EventManager and SDKManager and compares the lines that the game
 * fixture collected. Reported hands over what has come in since it was last called, so a test
 * calls it once to discard earlier lines and again to check its own. Several tests repeat a call
 * on purpose, since the main rule here is which repetitions stay silent. One of them also restarts
 * the game, which shows that this memory is saved.
 */
using BrassKey.Game.Bridge.Purchases;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Services;
using BrassKey.Game.Store.Goods;

namespace BrassKey.Game.Tests.Frame.Services;

public sealed class EventManagerTests : IDisposable
{
    private readonly FrameGame game = new();

    /// <summary>
    /// Drops the lines that starting the game produced, so that the tests see only their own.
    /// </summary>
    public EventManagerTests() => game.Reported();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// In the first round a success with 2 hints yields three lines, while the two tutorial calls
    /// with "5_1" leave one and the three Adjust calls leave two. After the restart the same round
    /// adds only the second game step, and the failure is new because "021" had only been solved
    /// before.
    /// </summary>
    [Fact]
    public void What_happens_again_is_reported_once()
    {
        Play();
        Assert.Equal(
            [
                "event UMeng kd_user_step_game_pre count=1",
                "event UMeng kd_user_step_game_1st count=1",
                "event UMeng kd_game_decode_all decode_fin_withint=021",
                "event UMeng kd_game_decode_all decode_fin=021",
                "event UMeng kd_game_decode_all dencode_hint=021_2",
                "event UMeng kd_game_lead decode_lead1=5_1",
                "event Adjust start13",
                "event Adjust startL",
                "event UMeng kd_ad_click_first click=021",
            ],
            game.Reported());

        game.Restart();
        game.Reported();
        Play();
        EventManager.DecodeLose("021");
        Assert.Equal(["event UMeng kd_user_step_game_2nd count=1", "event UMeng kd_game_decode_all decode_fail=021"], game.Reported());

        static void Play()
        {
            // Builds thirteen cases with the keys "001" to "013", since the Adjust calls below go
            // up to number 13.
            var cases = Enumerable.Range(1, 13).Select(number => new LevelConfigAssetData { key = $"{number:000}" });
            LevelManager.Instance.RepairListData([new() { chapter = true, key = "00", datas = [.. cases] }]);
            EventManager.PlayCaseGame();
            EventManager.DecodeSucess("021", 2);
            EventManager.TutorialShow_level_1("5_1");
            EventManager.TutorialShow_level_2("5_1");
            SDKManager.OnEvent_Adjust_Case_start(12);
            SDKManager.OnEvent_Adjust_Case_start(13);
            SDKManager.OnEvent_Adjust_Case_end(13);
            SDKManager.IncenticeFirstClick();
        }
    }

    /// <summary>
    /// A finish counts only after a show, and a show only when none is open. The first finish and
    /// the second show are therefore silent, which leaves three lines from five calls.
    /// </summary>
    [Fact]
    public void A_wish_is_reported_again_after_it_was_granted()
    {
        EventManager.ServiceFinish("tea");
        EventManager.ServiceShow("tea");
        EventManager.ServiceShow("tea");
        EventManager.ServiceFinish("tea");
        EventManager.ServiceShow("tea");
        Assert.Equal(["match_show=tea", "match_finish=tea", "match_show=tea"], game.Reported().Select(line => line.Split(' ')[^1]));
    }

    /// <summary>
    /// The actual time handed over lies minutesAhead before the game's clock, so 150 gives 150 / 60
    /// = 2.5 hours and -180 gives -3. Five minutes are too little for an hours line, but the
    /// general line is still sent.
    /// </summary>
    [Theory]
    [InlineData(150, "2.5")]
    [InlineData(-180, "-3")]
    [InlineData(5, null)]
    public void A_wrong_clock_is_reported_once(int minutesAhead, string? hours)
    {
        for (var times = 0; times < 2; times++) EventManager.ActualTime(game.Host.Clock.Now.AddMinutes(-minutesAhead));
        // Without hours the second line is meaningless, so the range below cuts the array to its
        // first entry.
        string[] expected = ["event UMeng kd_actual actual_all=1", $"event UMeng kd_actual kd_actual={hours}"];
        Assert.Equal(expected[..(hours is null ? 1 : 2)], game.Reported());
    }

    /// <summary>
    /// The first payment comes before the store has told its prices and gives only the income line.
    /// After StoreInfoResult the same payment adds a line with the price and the 75 diamonds.
    /// </summary>
    [Fact]
    public void A_purchase_is_reported_with_its_price_when_that_is_known()
    {
        EventManager.PaymentNormal("inapp_diamond_2");
        StoreManager.StoreInfoResult(new ProductsResult { ProductsList = [new() { Id = "inapp_diamond_2", Price = "€ 1.99" }] });
        EventManager.PaymentNormal("inapp_diamond_2");
        Assert.Equal(
            [
                "event UMeng kd_shop_income income_item=inapp_diamond_2",
                "event UMeng kd_shop_income income_item=inapp_diamond_2",
                "event UMeng um_plus_game_pay game_cash=€ 1.99 game_item=钻石 game_amount=75 game_level=-1 game_user_level=-1",
            ],
            game.Reported());
    }
}
