using BrassKey.Engine.Run;
using BrassKey.Game.Bridge.Purchases;
using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Standin;
using BrassKey.Game.Bridge.Transport;
using BrassKey.Game.Frame.Services;

namespace BrassKey.Game.Tests.Store;

/// <summary>The real game on a platform that sells and shows films, and that can be closed and started again.</summary>
public sealed class StoreGame : RealGame
{
    private const int ShowFilm = 0x0F000005;
    private const int QueryPurchases = 0x0F00000E;
    private const int PurchaseUpdate = 0x0F000002;

    public StoreGame(DateTime? start = null) => Start(start ?? new DateTime(2030, 3, 4, 18, 0, 0, DateTimeKind.Local));

    /// <summary>What the platform says the player has paid for, by purchase and product.</summary>
    public Dictionary<string, string> Owned { get; } = [];

    private static DesktopLibrary Platform => (DesktopLibrary)GameRun.Current.Need<IKilnLibrary>();

    /// <summary>Closes the game and opens it after a while.</summary>
    public void Restart(TimeSpan later)
    {
        var then = Host.Clock.Now + later;
        Host.Dispose();
        Start(then);
    }

    /// <summary>The platform tells that a purchase changed its state.</summary>
    public void Tell(InAppTransactionState state, string purchase, string product)
    {
        var details = new PurchaseDetails { PurchaseID = purchase, ProductID = product };
        Platform.Send(PurchaseUpdate, 0, new PurchaseResponse { TransactionState = state, PurchaseDetails = details });
        Host.Step(4);
    }

    private static byte[] Encode(INativeDataWriter record) => NativeDataWriter.Encode(record)!;

    private void Start(DateTime time)
    {
        Open(() => { }, time);
        Platform.Answer(ShowFilm, _ => Encode(new KilnAgentAdsReturn { Status = KilnAgentAdsReturn.AdsStatus.Successful }));
        Platform.Answer(QueryPurchases, _ => Encode(new PurchasesResult
        {
            Purchases = [.. Owned.Select(owned => new PurchaseDetails { PurchaseID = owned.Key, ProductID = owned.Value })],
        }));
        Host.Step(4);
        // Films are looked for as long as somebody offers one.
        SDKManager.AddIncentiveListener(_ => { }, false);
        Host.Advance(1.1);
    }
}
