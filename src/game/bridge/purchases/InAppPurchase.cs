using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Bridge.Purchases;

/// <summary>The client of the platform's shop. It grants nothing itself; all answers come on the main thread.</summary>
public static class InAppPurchase
{
    /// <summary>The one listener for purchases that change their state. Updates before the first listener are dropped.</summary>
    public static void SetPurchaseUpdatedListener(Action<PurchaseResponse?>? updateListener) =>
        GameRun.Current.Get<Proxy>().UpdateListener = updateListener;

    public static IKilnAgentDisposable QueryDetails(
        InAppProductType type, IReadOnlyCollection<string>? productIds, Action<ProductsResult?> callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        return Ask(SystemCall.QueryDetails, new WriterOnlyQueryDetailsData(type, productIds), callback);
    }

    /// <summary>Asks for what the player owns and the shop still reports.</summary>
    public static IKilnAgentDisposable QueryPurchases(InAppProductType type, Action<PurchasesResult?> callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        return Ask(SystemCall.QueryPurchases, new IntNativeData((int)type), callback);
    }

    /// <param name="stateAction">Hears whether the purchase could be started.</param>
    public static void Buy(string? productId, InAppProductType type, Action<InAppResponse?>? stateAction) =>
        Ask(SystemCall.Buy, new WriterOnlyInternalLaunchBuyData(productId, type), stateAction ?? (static _ => { }));

    private static IKilnAgentDisposable Ask<TAnswer, TIn>(int key, TIn value, Action<TAnswer?> callback)
        where TAnswer : class, INativeDataReader, new()
        where TIn : INativeDataWriter =>
        KilnAgent.CallNativeCallbackImpl(key, value, callback, Schedulers.MainNet, 0);

    private sealed class Proxy : IMessageCallback
    {
        public Proxy() => MessageFlow.Register(SystemMessage.PurchaseUpdate, this, Schedulers.MainNet);

        public Action<PurchaseResponse?>? UpdateListener { get; set; }

        public void OnMessageReceived(Message msg)
        {
            var response = msg.CovertNativeData<PurchaseResponse>();
            UpdateListener?.Invoke(response);
        }
    }
}
