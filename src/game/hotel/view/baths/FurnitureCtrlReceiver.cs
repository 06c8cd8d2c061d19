namespace BrassKey.Game.Hotel.View.Baths;

/// <summary>Lies over a machine while the player serves at it: some want to be tapped, the bath wants to be rubbed.</summary>
public sealed class FurnitureCtrlReceiver : MonoBase, IPointerClickHandler, IDragHandler
{
    private bool isRubbed;
    private int steps;
    private Vector2 turn;
    private int side;
    private Action? served;

    [Authored] public CtrlSlider slider { get; set; } = null!;
    [Authored] public FingerEffect finger { get; set; } = null!;

    /// <param name="isRubbed">Strokes count, not taps.</param>
    /// <param name="done">Runs when that was enough.</param>
    public void Begin(bool isRubbed, Action done)
    {
        (this.isRubbed, served, steps, side) = (isRubbed, done, 0, 0);
        Object.Active = true;
        slider.SetProcess(0);
        finger.Show(isRubbed ? FingerCtrlType.drag : FingerCtrlType.click);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isRubbed) Step();
    }

    public void OnBeginDrag(PointerEvent pointer) => (turn, side) = (pointer.PressPosition, 0);

    /// <summary>Each time the stroke turns back counts.</summary>
    public void OnDrag(PointerEvent pointer)
    {
        var way = pointer.Position - turn;
        var now = way.X < 0 || way.Y < 0 ? -1 : way.X > 0 || way.Y > 0 ? 1 : 0;
        if (!isRubbed || now == 0 || now == side) return;
        (side, turn) = (now, pointer.Position);
        Step();
    }

    public void OnEndDrag(PointerEvent pointer)
    {
    }

    private void Step()
    {
        slider.SetProcess(++steps / HotelCommon.FUNC_OPERATE_COUNT);
        if (steps == (int)HotelCommon.FUNC_OPERATE_COUNT) served?.Invoke();
    }
}
