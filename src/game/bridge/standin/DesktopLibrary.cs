using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using BrassKey.Game.Bridge.Purchases;
using BrassKey.Game.Bridge.Records;
using BrassKey.Game.Bridge.Transport;

namespace BrassKey.Game.Bridge.Standin;

/// <summary>
/// The native library of a machine without advert, analytics and purchase services. It answers honestly that there is
/// nothing, keeps analytics in a local journal and plays house posters as rewarded videos. Late answers wait for
/// <see cref="Step"/>, so the same game always hears them in the same frame.
/// </summary>
public sealed class DesktopLibrary : IKilnLibrary, IDisposable
{
    private readonly IDesktopServices services;
    private readonly Journal journal;
    private readonly Dictionary<int, Func<NativeDataReader, byte[]?>> answers;
    private readonly ConcurrentQueue<(long Token, byte[]? Answer)> late = new();
    private NativeMessageCallback? messageProxy;
    private NativeAnswerCallback? connectionCallback;
    private bool posterShows;

    public DesktopLibrary(IDesktopServices services, Journal journal)
    {
        this.services = services;
        this.journal = journal;
        answers = new()
        {
            [SystemCall.HasInterstitial] = _ => Encode(new BoolNativeData(false)),
            [SystemCall.HasBanner] = _ => Encode(new BoolNativeData(false)),
            [SystemCall.GetBannerHeight] = _ => Encode(new FloatNativeData(0)),
            [SystemCall.HasIncentiveVideo] = _ => Encode(new BoolNativeData(!posterShows)),
            [SystemCall.QueryDetails] = _ => Encode(new ProductsResult()),
            [SystemCall.QueryPurchases] = _ => Encode(new PurchasesResult()),
            [SystemCall.Buy] = _ => Encode(new InAppResponse { Message = "There is no shop on this machine." }),
            [GameKey.SafeArea] = _ => Encode(new SafeArea()),
            [GameKey.Feedback] = _ => Encode(new BoolNativeData(false)),
            [GameKey.HasAdCard] = _ => Encode(new BoolNativeData(false)),
        };
    }

    /// <summary>Gives a call another answer from now on. Null answers without a record, no bytes with an empty one.</summary>
    public void Answer(int key, Func<NativeDataReader, byte[]?> answer) => answers[key] = answer;

    /// <summary>Hands out the late answers that wait. Called once a frame, on the main thread.</summary>
    public void Step()
    {
        // Whoever asks again while being answered is answered in the next frame.
        for (var waiting = late.Count; waiting > 0 && late.TryDequeue(out var next); waiting--)
        {
            using var block = new NativeBlock(next.Answer);
            connectionCallback?.Invoke(0, next.Token, block.Pointer, block.Size);
        }
    }

    /// <summary>The window was minimised; losing the focus alone does not count.</summary>
    public void EnterBackground() => Send(SystemMessage.Lifecycle, EventCenter.EnteredBackground, null);

    public void BecomeActive() => Send(SystemMessage.Lifecycle, EventCenter.BecameActive, null);

    /// <summary>Sends the game a message, on the calling thread.</summary>
    public void Send(int key, int state, INativeDataWriter? record)
    {
        using var block = new NativeBlock(Encode(record));
        messageProxy?.Invoke(key, state, block.Pointer, block.Size, record is null ? Message.TypeNothing : Message.TypeNativeData);
    }

    public void KilnAgent_KilnStarted() => journal.Write("started", null);

    public void KilnAgent_SetMessageProxy(NativeMessageCallback? callback) => messageProxy = callback;

    public void KilnAgent_SetConnectionCallback(NativeAnswerCallback? callback) => connectionCallback = callback;

    public void KilnAgent_CallNative(int key, nint data, int size)
    {
        switch (key)
        {
            case SystemCall.OnEvent when NativeBlock.ReadRecord<OnEventNativeData>(data, size) is { } happened:
                journal.Write($"event {happened.Platform}", happened.Name);
                break;
            case SystemCall.OnEventPlus when NativeBlock.ReadRecord<OnEventPlusNativeData>(data, size) is { } happened:
                var fields = (happened.Data?.Data ?? []).Select(field => $" {field.Key}={field.Value}");
                journal.Write($"event {happened.Platform}", happened.Name + string.Concat(fields));
                break;
            case SystemCall.Rate:
                services.ThankForRating();
                break;
        }
    }

    public nint KilnAgent_CallNativeReturn(int key, nint data, int size, out int answerSize)
    {
        var answer = Ask(key, data, size);
        answerSize = answer?.Length ?? 0;
        return new NativeBlock(answer).Pointer;
    }

    public void KilnAgent_DestroyByteArray(nint data) => Marshal.FreeHGlobal(data);

    public void KilnAgent_CallNativeCallBack(int key, long token, nint data, int size)
    {
        if (key == SystemCall.ShowIncentiveVideo && !answers.ContainsKey(key)) ShowPoster(token);
        else late.Enqueue((token, Ask(key, data, size)));
    }

    public void KilnAgent_KilnPostMessage(int id, int state, nint data, int size, byte dataType)
    {
        var message = new Message(id, state, dataType, data, size);
        var text = dataType == Message.TypeString ? message.CovertData<string>() ?? string.Empty : string.Empty;
        switch (id)
        {
            case GameKey.TextPage:
                services.ShowPage((TextPage)state, text);
                break;
            case GameKey.Copy:
                services.Copy(text);
                break;
            case GameKey.ErrorTrace:
                journal.Write("error", text);
                break;
            default:
                var words = dataType == Message.TypeNativeData && message.RawData is { } record ? RecordWords.Of(id, record) : text;
                journal.Write($"message {id} {state}", words);
                break;
        }
    }

    public void KilnAgent_Share(nint path, int mediaType, int platform, bool showMark) => services.SayNothingOpens();

    public void KilnAgent_Return(int state, long code)
    {
        if (state == (int)ReturnState.Exit) services.CloseWindow();
    }

    public long KilnAgent_TickCount() => Clock.Milliseconds;

    public void Dispose() => journal.Dispose();

    private static byte[]? Encode(INativeDataWriter? record) => NativeDataWriter.Encode(record);

    private byte[]? Ask(int key, nint data, int size) =>
        answers.TryGetValue(key, out var answer) ? answer(new NativeDataReader(NativeBlock.Copy(data, size))) : null;

    private void ShowPoster(long token)
    {
        // The poster that hangs answers for whoever asked last: all videos share one token.
        if (posterShows) return;
        posterShows = true;
        var ended = false;
        services.ShowPoster(watched =>
        {
            if (ended) return;
            ended = true;
            posterShows = false;
            var status = watched ? KilnAgentAdsReturn.AdsStatus.Successful : KilnAgentAdsReturn.AdsStatus.Failed;
            late.Enqueue((token, Encode(new KilnAgentAdsReturn { Status = status })));
        });
    }

    /// <summary>The game's top bars leave room for a camera by themselves; a window cuts nothing off.</summary>
    private readonly record struct SafeArea : INativeDataWriter
    {
        public void Writer(NativeDataWriter writer)
        {
            writer.Write(28);
            writer.Write(0);
        }
    }
}
