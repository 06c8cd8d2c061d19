/*
 * Show keeps the caller's action and opens the panel, and UpdatePanel resets the key and the halo
 * and starts a wait of one second. Close then sends the key to the hotel's tab while it shrinks.
 * When the shrinking ends the panel is hidden, and OnHide runs the action.
 */
namespace BrassKey.Game.Hotel.View;

/// <summary>Hands the player the key of the hotel, which flies to the tab that it opens.</summary>
public sealed class HotelUnlockPanel : UIPanelBase
{
    private const float ShownFor = 1;
    private const float FlightTime = 0.5f;
    private const float FRAME_SCALE_MIN = 0.1f;
    private const float HoloSpeed = -180;

    [Authored] private RectTransform holoRect { get; set; } = null!;
    [Authored] private RectTransform keyRect { get; set; } = null!;

    private Tween? bgTweener;
    private Action? hideCall;

    /// <param name="arrived">What to do when the key has arrived.</param>
    [Shown]
    public void Show(Action? arrived = null)
    {
        hideCall = arrived;
        base.Show();
    }

    public override void EnterAnimation() => PopIn();

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        // The last showing left the key small and away from the centre, so it is stopped and put
        // back first.
        keyRect.Object.KillTweens();
        keyRect.Object.Active = true;
        (keyRect.Scale, keyRect.LocalPosition) = (Vector2.One, Vector2.Zero);
        holoRect.Object.Active = true;
        bgTweener = Halo.Spin(holoRect, bgTweener, HoloSpeed);
        Tween.Wait(keyRect.Object, ShownFor, Close);
    }

    /// <summary>The key can't be refused.</summary>
    public override bool Escape() => true;

    public override void OnHide()
    {
        base.OnHide();
        // The field is emptied before the call, so the action runs once, and may itself show this
        // panel with another action.
        var call = hideCall;
        hideCall = null;
        call?.Invoke();
    }

    private void Close()
    {
        bgTweener?.Kill();
        holoRect.Object.Active = false;
        var panels = UIPanelManager._Instance;
        if (panels.NotificationFunc(UICommon.MAIN_PANEL, MainPanelMessage.HotelTab) is RectTransform tab)
            keyRect.TweenWorld(tab.WorldPosition, FlightTime).SetEase(Ease.Linear);
        // Hiding hangs on the shrinking and not on the flight, so the panel also closes when no
        // tab was found.
        keyRect.TweenScale(FRAME_SCALE_MIN, FlightTime).OnComplete(() => panels.HidePanel(_PanelName));
    }
}
