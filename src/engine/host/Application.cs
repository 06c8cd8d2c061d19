using System.Net.NetworkInformation;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Run;

namespace BrassKey.Engine.Host;

/// <summary>
/// The game as the desktop treats it: looked at, minimised, brought back, closed. Everything is told on the game's own
/// thread, between two frames.
/// </summary>
public sealed class Application
{
    private volatile bool quitRequested;
    private bool? internetReachable;

    /// <summary>Another window was chosen, or this one again.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>The game rests from now on: one more frame, then none until it is restored.</summary>
    public event Action? Minimised;

    public event Action? Restored;

    /// <summary>
    /// What only its owner knows has to go into the store now. It comes more than once a second, and whenever the player
    /// turns away.
    /// </summary>
    public event Action? Saving;

    /// <summary>The last moment to change something.</summary>
    public event Action? Quitting;

    /// <summary>A text is to go where other programs can paste it from.</summary>
    public event Action<string>? Copied;

    public static Application Current => GameRun.Current.Get<Application>();

    public bool HasFocus { get; private set; } = true;

    public bool IsMinimised { get; private set; }

    public bool QuitRequested => quitRequested;

    /// <summary>
    /// Whether somebody outside may answer. A game whose clock is in somebody's hand must repeat exactly, so it is alone
    /// unless told otherwise.
    /// </summary>
    public bool InternetReachable
    {
        get => internetReachable ?? (GameRun.Current.Clock is SystemClock && NetworkInterface.GetIsNetworkAvailable());
        set => internetReachable = value;
    }

    /// <summary>Asks for the end of the game, which comes after the current frame. Any thread may ask.</summary>
    public void Quit() => quitRequested = true;

    public void Copy(string text) => Copied?.Invoke(text);

    internal void ReportFocus(bool focused)
    {
        if (HasFocus == focused) return;
        HasFocus = focused;
        foreach (var listener in Delegate.EnumerateInvocationList(FocusChanged)) Tell(() => listener(focused), nameof(FocusChanged));
    }

    internal void ReportMinimised(bool minimised)
    {
        if (IsMinimised == minimised) return;
        IsMinimised = minimised;
        if (minimised) TellAll(Minimised, nameof(Minimised));
        else TellAll(Restored, nameof(Restored));
    }

    internal void ReportSaving() => TellAll(Saving, nameof(Saving));

    internal void ReportQuitting() => TellAll(Quitting, nameof(Quitting));

    private static void TellAll(Action? listeners, string name)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Tell(listener, name);
    }

    private static void Tell(Action listener, string name)
    {
        try
        {
            listener();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Application.{name}");
        }
    }
}
