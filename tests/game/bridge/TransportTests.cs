/*
 * Drives the whole bridge from the game's calls down to the desktop library that answers them, and
 * back. Calls with a direct result answer at once, while callbacks of purchases and videos wait
 * until game.Step runs a frame on the game's thread. Messages can also start in the library: Send
 * passes them to the listeners registered under their key. Tests collect what they hear in a list
 * and check it both before and after the step, because the moment of delivery matters as much as
 * the content.
 */
using BrassKey.Engine.Logging;
using BrassKey.Game.Bridge;
using BrassKey.Game.Bridge.Purchases;
using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Standin;
using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Tests.Bridge;

public sealed class TransportTests : IDisposable
{
    /// <summary>
    /// A key outside the reserved range that nothing answers, so the call gives null and not an
    /// empty record.
    /// </summary>
    private const int UnknownKey = 77;

    private readonly BridgeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_desktop_answers_honestly()
    {
        Assert.False(KilnAgent.HasInterstitial() || KilnAgent.HasBanner());
        Assert.Equal(0, KilnAgent.GetBannerHeight(true));
        Assert.False(KilnAgent.CallNativeReturn<BoolNativeData>(12)!.Data);
        Assert.Null(KilnAgent.CallNativeReturn<BoolNativeData>(UnknownKey));
        // 0x0F000006 is 251658246 in decimal, the number in the message. Callers may not use keys
        // from the system's own range directly.
        var refused = Assert.Throws<ArgumentException>(() => KilnAgent.CallNativeReturn<BoolNativeData>(0x0F000006));
        Assert.Equal("Key is bad. Do not use system reserved key. Key is: 251658246", refused.Message);

        KilnAgent.Rate(null);
        KilnAgent.Share(null, KilnAgentMediaType.Image, KilnAgentMediaPlatform.None, false);
        KilnAgent.SendMessage(1, 2, "Terms");
        KilnAgent.SendMessage(15, 0, "mail");
        KilnAgent.Return(ReturnState.Exit, 0);
        // One entry for each of the five calls above, in their order.
        Assert.Equal(["thanked", "nothing opens", "TermsOfService: Terms", "copied mail", "closed"], game.Seen);
    }

    [Fact]
    public void Analytics_can_be_read_on_the_spot()
    {
        KilnAgent.OnEvent(EventPlatform.UMeng, "kd_start");
        KilnAgent.OnEvent(EventPlatform.UMeng, "kd_case", new() { ["click"] = "3" });
        KilnAgent.OnEvent(EventPlatform.Adjust, "silent", new() { ["a"] = "b" });
        KilnAgent.OnEvent(EventPlatform.UMeng, null);
        KilnAgent.SendMessage(7, 1, new Offer());
        KilnAgent.SendMessage(9, 0, "one\ntwo");
        // Cuts the time stamp off each line by its length, which works because the game's clock
        // stands still at that moment.
        var lines = game.Journal.TrimEnd().Split(Environment.NewLine).Select(line => line["2030-03-04 18:00:00 ".Length..]);
        // The Adjust event and the event without a name leave no line. The line break in the error
        // becomes " | ", so that one entry stays one line.
        Assert.Equal(
            ["started", "event UMeng kd_start", "event UMeng kd_case click=3", "message 7 1 ad=ad_case_hint ready=False room=", "error one | two"],
            lines);
    }

    [Fact]
    public void Late_answers_come_in_a_later_frame()
    {
        var heard = new List<string>();
        InAppPurchase.QueryDetails(InAppProductType.Consume, null, result => heard.Add($"{result!.State} {result.ProductsList.Count}"));
        // Disposing the returned handle before the frame cancels the callback.
        InAppPurchase.QueryPurchases(InAppProductType.Consume, _ => heard.Add("cancelled")).Dispose();
        InAppPurchase.Buy("noads", InAppProductType.Consume, response => heard.Add(response!.State.ToString()));
        // A null callback is allowed; the answer is then dropped.
        InAppPurchase.Buy("noads", InAppProductType.Consume, null);
        Assert.Empty(heard);
        game.Step();
        Assert.Equal(["OK 0", "Failed"], heard);
    }

    /// <summary>
    /// Null bytes reach the callback as a null record. Empty bytes give a record whose missing
    /// state reads as Failed, and four zero bytes give OK. The answer is fetched during Buy and
    /// only delivered in the step: otherwise the last handler would serve all three requests and
    /// "b" would get null.
    /// </summary>
    [Fact]
    public void No_record_and_an_empty_one_are_not_the_same()
    {
        var heard = new List<InAppState?>();
        game.Library.Answer(0x0F00000F, _ => null);
        InAppPurchase.Buy("a", InAppProductType.Consume, response => heard.Add(response?.State));
        game.Library.Answer(0x0F00000F, _ => []);
        InAppPurchase.Buy("b", InAppProductType.Consume, response => heard.Add(response?.State));
        game.Library.Answer(0x0F00000F, request => request.ReadString() == "c" ? [0, 0, 0, 0] : null);
        InAppPurchase.Buy("c", InAppProductType.Consume, response => heard.Add(response?.State));
        game.Step();
        Assert.Equal([null, InAppState.Failed, InAppState.OK], heard);
    }

    [Fact]
    public void Answers_from_another_thread_reach_the_game_on_its_own()
    {
        var thread = 0;
        InAppPurchase.QueryPurchases(InAppProductType.Consume, _ => thread = Environment.CurrentManagedThreadId);
        BridgeGame.Elsewhere(game.Library.Step);
        // No managed thread has the id 0, so 0 means that the callback has not run yet.
        Assert.Equal(0, thread);
        game.Step();
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }

    [Fact]
    public void The_newest_request_gets_the_reward_of_the_poster()
    {
        var heard = new List<string>();
        var first = KilnAgent.ShowIncentiveVideo(_ => heard.Add("first"), null);
        Assert.False(KilnAgent.HasIncentiveVideo());
        KilnAgent.ShowIncentiveVideo(answer => heard.Add($"second {answer!.Status}"), "{}");
        // Giving up the older request must not take the reward away from the newer one.
        first.Dispose();
        game.EndPoster!(true);
        // The poster has already ended, so this second end must not produce another answer.
        game.EndPoster(false);
        Assert.True(KilnAgent.HasIncentiveVideo());
        Assert.Empty(heard);
        game.Step();

        KilnAgent.ShowIncentiveVideo(answer => heard.Add($"third {answer!.Status}"), null);
        game.EndPoster(false);
        game.Step();
        Assert.Equal(["second Successful", "third Failed"], heard);
    }

    [Fact]
    public void Purchase_updates_reach_the_one_listener()
    {
        var heard = new List<string>();
        void Update(PurchaseResponse? record) => BridgeGame.Elsewhere(() => game.Library.Send(0x0F000002, 0, record));
        // Nobody listens yet. This update is dropped and not kept for later, or "none" would be
        // heard first.
        Update(new PurchaseResponse());
        InAppPurchase.SetPurchaseUpdatedListener(_ => heard.Add("replaced"));
        // Setting a listener replaces the one before it.
        InAppPurchase.SetPurchaseUpdatedListener(response => heard.Add(response!.PurchaseDetails?.PurchaseID ?? "none"));
        Update(new PurchaseResponse { PurchaseDetails = new() { PurchaseID = "p1" } });
        Update(new PurchaseResponse());
        Assert.Empty(heard);
        game.Step();
        Assert.Equal(["p1", "none"], heard);

        // What is no record is refused, and the game goes on.
        Update(null);
        game.Step();
        Assert.Contains(game.Log, entry => entry.Kind == LogKind.Exception && entry.Text.Contains("type is not NativeData"));
    }

    [Fact]
    public void A_failing_listener_stops_neither_the_others_nor_the_caller()
    {
        var calls = 0;
        var counting = new Listener(() => calls++);
        MessageFlow.Register(5, new Listener(() => throw new InvalidOperationException("no")), null);
        MessageFlow.Register(5, counting, null);
        MessageFlow.Register(5, counting, Schedulers.MainNet);
        game.Library.Send(5, 0, null);
        // The throwing listener comes first, yet the one registered with a null scheduler has run
        // before Send returns. The registration with MainNet has added nothing by then, as no
        // frame was stepped.
        Assert.Equal(1, calls);
        // Removes all listeners of the key at once.
        MessageFlow.UnRegister(5);
        game.Library.Send(5, 0, null);
        Assert.Equal(1, calls);
        // The constructor of ArgumentNullException with one string takes it as the parameter name,
        // so the text is found there and not alone in Message.
        Assert.Equal("CallBack is null. key: 5", Assert.Throws<ArgumentNullException>(() => MessageFlow.Register(5, null!, null)).ParamName);
    }

    [Fact]
    public void Minimising_and_restoring_is_told_at_once()
    {
        var heard = new List<string>();
        KilnAgent.Events.ApplicationEnterBackground += () => heard.Add("away");
        KilnAgent.Events.ApplicationBecomeActive += () => heard.Add("back");
        game.Library.EnterBackground();
        // Even from another thread these events are raised without waiting for a frame; no step is
        // run in this test.
        BridgeGame.Elsewhere(game.Library.BecomeActive);
        // A state that stands for neither event is ignored.
        game.Library.Send(0x0F000003, 3, null);
        Assert.Equal(["away", "back"], heard);
    }

    [Fact]
    public void A_full_journal_is_put_aside()
    {
        // The logs folder does not exist yet, so opening the journal has to create it.
        var file = Path.Combine(Directory.CreateTempSubdirectory("brasskey").FullName, "logs", "native.log");
        using (var journal = Journal.Open(file)) journal.Write("long", new string('x', 1 << 20));
        // Opening finds a file of more than 1 MiB, moves it to the .old name and starts a new one.
        // The first journal must be closed before that.
        using (var journal = Journal.Open(file)) journal.Write("short", null);
        Assert.True(new FileInfo(file).Length < 100 && File.Exists(file + ".old"));
        Directory.Delete(Path.GetDirectoryName(Path.GetDirectoryName(file))!, recursive: true);
    }

    [Fact]
    public void Whoever_holds_the_journal_keeps_nobody_from_playing()
    {
        var file = Path.GetTempFileName();
        // The lock lets no one else open the file. Opening the journal and writing to it must
        // still pass without an exception, and the entry is lost.
        using (File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        using (var journal = Journal.Open(file)) journal.Write("unheard", null);
        File.Delete(file);
    }

    private sealed class Listener(Action heard) : IMessageCallback
    {
        public void OnMessageReceived(Message msg) => heard();
    }

    private sealed class Offer : INativeDataWriter
    {
        /// <summary>
        /// The journal prints these fields as ad, ready and room, so their order and types must
        /// match what it reads.
        /// </summary>
        public void Writer(NativeDataWriter writer)
        {
            writer.WriteString("ad_case_hint");
            writer.Write(false);
            writer.WriteString(null);
        }
    }
}
