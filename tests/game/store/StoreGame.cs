using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Game.Bridge.Purchases;
using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Standin;
using BrassKey.Game.Bridge.Transport;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Services;
using BrassKey.Game.Frame.Start;

namespace BrassKey.Game.Tests.Store;

/// <summary>The real game on a platform that sells and shows films, and that can be closed and started again.</summary>
public sealed class StoreGame : IDisposable
{
    private const int ShowFilm = 0x0F000005;
    private const int QueryPurchases = 0x0F00000E;
    private const int PurchaseUpdate = 0x0F000002;

    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly List<string> errors = [];

    public StoreGame(DateTime? start = null) => Host = Start(start ?? new DateTime(2030, 3, 4, 18, 0, 0, DateTimeKind.Local));

    public HeadlessHost Host { get; private set; }

    /// <summary>What the platform says the player has paid for, by purchase and product.</summary>
    public Dictionary<string, string> Owned { get; } = [];

    public static UIPanelManager Panels => UIPanelManager._Instance;

    private static DesktopLibrary Platform => (DesktopLibrary)GameRun.Current.Need<IKilnLibrary>();

    public static T Find<T>()
        where T : Component => Panels.CanvasRoot.Object.AllBelow<T>(includeInactive: true).Single();

    /// <summary>Closes the game and opens it after a while.</summary>
    public void Restart(TimeSpan later)
    {
        var then = Host.Clock.Now + later;
        Host.Dispose();
        Host = Start(then);
    }

    /// <summary>The platform tells that a purchase changed its state.</summary>
    public void Tell(InAppTransactionState state, string purchase, string product)
    {
        var details = new PurchaseDetails { PurchaseID = purchase, ProductID = product };
        Platform.Send(PurchaseUpdate, 0, new PurchaseResponse { TransactionState = state, PurchaseDetails = details });
        Host.Step(4);
    }

    public void Tap(Component button)
    {
        // A panel that pops in moves its buttons at first.
        Host.Advance(0.5);
        Host.Tap(button.Rect.ToWorld((button.Rect.LocalMin + button.Rect.LocalMax) / 2));
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(folder, recursive: true);
        Assert.Empty(errors);
    }

    private static byte[] Encode(INativeDataWriter record) => NativeDataWriter.Encode(record)!;

    private HeadlessHost Start(DateTime time)
    {
        var host = new HeadlessHost(BrassKeyGame.Setup(folder, () => { }) with { LogSink = Hear }, start: time);
        Platform.Answer(ShowFilm, _ => Encode(new KilnAgentAdsReturn { Status = KilnAgentAdsReturn.AdsStatus.Successful }));
        Platform.Answer(QueryPurchases, _ => Encode(new PurchasesResult
        {
            Purchases = [.. Owned.Select(owned => new PurchaseDetails { PurchaseID = owned.Key, ProductID = owned.Value })],
        }));
        host.Step(4);
        // Films are looked for as long as somebody offers one.
        SDKManager.AddIncentiveListener(_ => { }, false);
        host.Advance(1.1);
        return host;
    }

    private void Hear(LogEntry entry)
    {
        if (entry.Kind is LogKind.Error or LogKind.Exception) errors.Add(entry.Text);
    }
}
