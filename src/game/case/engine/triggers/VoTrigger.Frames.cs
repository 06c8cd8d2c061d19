using BrassKey.Engine.Device;
using BrassKey.Game.Case.Engine.Triggers.Dispatch;
using BrassKey.Game.Case.Engine.Triggers.Gestures;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Game.Case.Engine.Triggers.Sensors;

namespace BrassKey.Game.Case.Engine.Triggers;

public sealed partial class VoTrigger
{
    /// <summary>Nobody needs as long as this for a case's last words: whoever has to wait longer waits for something else.</summary>
    private const float ReadingTime = 6;

    private readonly FingerSlide fingerSlide = new();
    private readonly FingerPress fingerPress = new();
    private readonly Pinch pinch = new();
    private readonly Turning turning = new();
    private readonly Rubbing rubbing = new();
    private readonly Tilt tilt = new();
    private float condTimer;
    private bool isDischarging;

    /// <summary>All that is looked at in every frame in which the trigger is active. Each look finds the clause that the last one left.</summary>
    /// <param name="shake">Whether the device is being shaken.</param>
    public void OnUpdate(bool shake)
    {
        if (CurrentClause is null) return;
        CheckAction_None();
        CheckClickHandle();
        CheckAction_WaitTime();
        CheckAction_Gyroscope();
        CheckAction_UVScroll();
        CheckAction_GyroAttitude();
        CheckAction_PhoneCharging();
        CheckAction_MultiFinger();
        CheckAction_MultiSlide();
        CheckAction_MultiPress();
        CheckAction_DoubleFingerZoomPro();
        CheckAction_Rotate();
        CheckAction_Erasure();
        if (shake) CheckAction_Shake();
    }

    private void CheckAction_None() => FireFirst(ActionType.None, FireRule.Success);

    private void CheckClickHandle()
    {
        if (CurrentClause?.First(ActionType.Click) is { } item) clicks.Wait(item);
    }

    /// <summary>A case that is won after its last words doesn't keep anybody who has read them.</summary>
    /// <returns>Whether it is won now.</returns>
    internal bool EndReading()
    {
        if (!WinsByWaiting || CurrentClause!.First(ActionType.WaitTime) is not { waitTime: < ReadingTime } item) return false;
        Fire(CurrentClause, item, FireRule.NotFailed);
        return true;
    }

    private void CheckAction_WaitTime()
    {
        if (CurrentClause is not { } clause || clause.First(ActionType.WaitTime) is not { } item) return;
        condTimer += GameLoop.StepSeconds;
        if (condTimer < item.waitTime) return;
        condTimer = 0;
        Fire(clause, item, FireRule.NotFailed);
    }

    private void CheckAction_Gyroscope()
    {
        if (CurrentClause is not { } clause) return;
        foreach (var item in clause.events)
        {
            if (item.actionType == ActionType.Gyroscope && Tilt.IsHeld(item.gyroPro)) Fire(clause, item, FireRule.NotFailed);
        }
    }

    /// <summary>Moves the picture of a repeating image on.</summary>
    private void CheckAction_UVScroll()
    {
        if (CurrentClause?.First(ActionType.UVScroll) is { } item && thisGraphic is RawImage picture)
            picture.UvOffset += new Vector2(item.USpeed, item.VSpeed) * GameLoop.StepSeconds;
    }

    private void CheckAction_GyroAttitude()
    {
        if (CurrentClause is not { } clause) return;
        foreach (var item in clause.events)
        {
            if (item.actionType == ActionType.GyroAttitude) item.CheckAdditionAction(tilt.Turn(item));
        }
    }

    /// <summary>Being plugged in counts only once the device was seen running on its own.</summary>
    private void CheckAction_PhoneCharging()
    {
        if (CurrentClause is not { } clause || clause.First(ActionType.PhoneCharging) is not { } item) return;
        var battery = Handset.Current.Battery;
        isDischarging |= battery == Battery.Discharging;
        if (isDischarging && battery == Battery.Charging) Fire(clause, item, FireRule.NotFailed);
    }

    private void CheckAction_MultiFinger()
    {
        if (CurrentClause is not { } clause) return;
        foreach (var item in clause.events)
        {
            if (item.actionType == ActionType.MultiFinger && TouchHits.RestOn(this, item.fingers)) Fire(clause, item, FireRule.NotFailed);
        }
    }

    private void CheckAction_MultiSlide()
    {
        if (CurrentClause is { } clause && clause.First(ActionType.MultiSlide) is not null) fingerSlide.Step(this, clause);
    }

    private void CheckAction_MultiPress()
    {
        if (CurrentClause is { } clause && clause.First(ActionType.MultiPress) is not null) fingerPress.Step(this, clause);
    }

    private void CheckAction_DoubleFingerZoomPro()
    {
        if (CurrentClause is { } clause && clause.First(ActionType.DoubleFingerZoom) is { } item) pinch.Step(this, clause, item);
    }

    private void CheckAction_Rotate()
    {
        if (CurrentClause?.First(ActionType.Rotate) is { } item) turning.Step(this, item);
    }

    private void CheckAction_Erasure()
    {
        if (IsPressed && CurrentClause is { } clause && clause.First(ActionType.Erasure) is { } item) rubbing.Step(this, clause, item);
    }

    private void CheckAction_Shake() => FireAll(ActionType.Shake);
}
