using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;

namespace BrassKey.Game.Case.Scripts.Comics;

/// <summary>The pictures of a comic. They come and go by their triggers, always from the beginning.</summary>
public sealed class ComicCtrl : CtrlPanelBase, IEventSystemHelperPro
{
    /// <summary>The detective, who wears what the player chose.</summary>
    [Authored] private Skeleton? zhentanSk { get; set; } = null;

    /// <summary>Where conversations are held.</summary>
    [Authored] private RectTransform? DialogContent { get; set; } = null;

    private UIPanelBase? ComicPanel;

    public Skeleton? ZhentanSk => zhentanSk;

    public void Init(TriggerCtrlType type, ComicPanel panel)
    {
        InitPanel(type);
        ComicPanel = panel;
        ResourcesLoadCompleted();
    }

    public override void ResourcesLoadCompleted()
    {
        base.ResourcesLoadCompleted();
        pause = false;
    }

    [Hears(DecodeCommand.OpenDialog)]
    private void OpenDialog(DialogAsset talk) =>
        Tell(ComicPanelMessage.OpenDialog, talk, this, TriggerCtrlType.comic, (Action<string?>)TriggerCtrl!.DialogEffectEnd);

    [Hears(DecodeCommand.ComicFinish)]
    private void Finish() => Tell(ComicPanelMessage.Finish);

    [Hears(DecodeCommand.DialogFocusChanged)]
    private void DialogFocusChanged() => TriggerCtrl?.DialogFocusChanged();

    [Hears(DecodeCommand.CaptionEnd)]
    private void CaptionEnd(string? key) => TriggerCtrl?.DialogEffectEnd(key);

    /// <summary>Puts a conversation into its place, hidden until it begins.</summary>
    public void InCtrlContent(MonoCtrlBase ctrl)
    {
        ctrl.Object.SetParent((DialogContent ?? Rect).Object, keepPlace: false);
        ctrl.Rect.Scale = Vector2.One;
        ctrl.Object.Active = false;
        ctrl.InitLayout();
    }

    public void OnPointerDown(PointerEvent pointer) => TriggerCtrl?.OnPointerDown(pointer);

    public void OnPointerUp(PointerEvent pointer)
    {
        TriggerCtrl?.OnPointerUp(pointer);
        // Who taps has read faster than we type. A caption that this tap brings begins later and isn't meant.
        foreach (var caption in Object.AllBelow<ComicDialogCtrl>()) caption.FinishTyping();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
    }

    public void OnBeginDrag(PointerEvent pointer) => TriggerCtrl?.OnBeginDrag(pointer);

    public void OnDrag(PointerEvent pointer) => TriggerCtrl?.OnDrag(pointer);

    public void OnEndDrag(PointerEvent pointer) => TriggerCtrl?.OnEndDrag(pointer);

    private void Tell(ComicPanelMessage message, params object?[] objs) => ComicPanel?.Invoke((int)message, objs);
}
