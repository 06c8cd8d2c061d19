/*
 * Tells listeners when the state of an offer changes and how much time is left. EventStatusChanged
 * runs the change calls, then announces the time afresh; OnUpdate also hands in the time left,
 * which is passed on only when its whole second differs from shownSeconds.
 */
namespace BrassKey.Game.Hotel.Sim.Events;

/// <content>Those who show how it stands with an offer.</content>
public sealed partial class HotelEventManager
{
    private Action? EventChangedCall;
    private Action<string>? EventTimmerCall;
    private int shownSeconds = -1;

    /// <param name="action">Hears whenever something else begins, and once now.</param>
    /// <param name="timmerCall">Hears how much time is left.</param>
    public void AddEventChangedCall(Action? action, Action<string>? timmerCall)
    {
        // Removing first keeps a listener that registers twice from being called twice.
        EventChangedCall -= action;
        EventChangedCall += action;
        EventTimmerCall -= timmerCall;
        EventTimmerCall += timmerCall;
        action?.Invoke();
        ShowLeft();
    }

    public void RemoveEventChangedCall(Action? action, Action<string>? timmerCall)
    {
        EventChangedCall -= action;
        EventTimmerCall -= timmerCall;
    }

    private void EventStatusChanged()
    {
        EventChangedCall?.Invoke();
        ShowLeft();
    }

    private void ShowLeft()
    {
        // Forgets the last second, so that a newcomer hears the time even if it was just
        // announced.
        shownSeconds = -1;
        if (HotelEventSaveData.status != HotelEventStatus.none) ShowLeft(HotelEventSaveData.Left());
    }

    private void ShowLeft(TimeSpan left)
    {
        // Fractions are cut off: 59.9 seconds count as 59, and overdue time as 0.
        var seconds = Math.Max(0, (int)left.TotalSeconds);
        if (seconds == shownSeconds || EventTimmerCall is null) return;
        shownSeconds = seconds;
        EventTimmerCall(Utils.ToStringFormat(TimeSpan.FromSeconds(seconds), Common.DT_FORMAT_MINUTE));
    }
}
