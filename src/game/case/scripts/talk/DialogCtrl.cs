using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;

namespace BrassKey.Game.Case.Scripts.Talk;

/// <summary>
/// A conversation. Each tap brings the next bubble; what is being typed then stands at once, and stays in sight.
/// </summary>
public sealed class DialogCtrl : MonoCtrlBase, IPointerClickHandler, IPointerDownHandler
{
    /// <summary>What a bubble has above its first line.</summary>
    private const float BubbleEdge = 40;

    [Authored] private ScrollView scrollRect { get; set; } = null!;
    [Authored] private LayoutGroup layout { get; set; } = null!;
    [Authored] private Dialog dialogObj { get; set; } = null!;

    /// <summary>Shows that a tap brings more.</summary>
    [Authored] private SceneObject moreMark { get; set; } = null!;

    /// <summary>The detective, until her wardrobe is there.</summary>
    [Authored] private Sprite usualHead { get; set; } = null!;

    private readonly List<Dialog> dialogList = [];
    private DialogAsset? dialogAsset;
    private IPointerClickHandler? eventHelper;
    private CtrlPanelBase? CtrlPanelBase;
    private TriggerCtrlType curCtrlType;
    private Action<string?>? effectCall;
    private Dialog? lastDialog;

    /// <summary>The player has tapped after the last words.</summary>
    private bool isDone;

    /// <summary>The next entry.</summary>
    private int dioIndex;

    /// <summary>How many entries don't stand yet.</summary>
    private int diaCount;

    /// <summary>The conversation that is on.</summary>
    public string? Talk => Object.ActiveInTree ? dialogAsset?.key : null;

    /// <summary>All of it was said.</summary>
    public bool IsOver => diaCount <= 0;

    /// <summary>The player still listens, or reads the last words.</summary>
    public bool IsHeard => Object.ActiveInTree && !isDone && !(IsOver && lastDialog is not { IsRead: false });

    /// <param name="talk">What is said.</param>
    /// <param name="scene">Where.</param>
    /// <param name="type">The kind of scene.</param>
    /// <param name="said">Hears the conversation's key at its end.</param>
    public void Init(DialogAsset? talk, CtrlPanelBase? scene, TriggerCtrlType type, Action<string?>? said)
    {
        dialogList.ForEach(dialog => dialog.Object.Destroy());
        dialogList.Clear();
        lastDialog = null;
        dialogAsset = talk;
        eventHelper = scene as IPointerClickHandler;
        CtrlPanelBase = scene;
        curCtrlType = type;
        effectCall = said;
        (dioIndex, isDone) = (0, false);
        diaCount = dialogAsset?.dialogs.Count ?? 0;
        moreMark.Active = false;
        // Whoever waits for the end of an empty conversation would wait for ever.
        if (dialogAsset is not null && diaCount == 0) effectCall?.Invoke(dialogAsset.key);
        else DialogNext();
    }

    public override void InitLayout() => Rect.Stretch();

    public override void OnUpdate() => lastDialog?.Read();

    public void OnPointerClick(PointerEvent pointer)
    {
        eventHelper?.OnPointerClick(pointer);
        DialogNext();
    }

    /// <summary>Keeps presses from what lies behind. An item's large picture would cover what is said next.</summary>
    public void OnPointerDown(PointerEvent pointer) =>
        UIPanelManager._Instance.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.CloseTips);

    private void DialogNext()
    {
        if (dialogAsset is null) return;
        var isOver = dioIndex >= dialogAsset.dialogs.Count;
        var hurried = lastDialog is { IsTyping: true } ? lastDialog : null;
        // This may end the conversation and begin another one.
        hurried?.EffectEnd();
        if (isOver)
        {
            if (hurried is not null) return;
            isDone = true;
            CtrlPanelBase?.Invoke((int)DecodeCommand.DialogRead);
            return;
        }

        var next = MakeDialog(dialogAsset.dialogs[dioIndex]);
        if (hurried is not null && !CanShowBoth(hurried, next))
        {
            // Nobody has read yet what would have to go. The next tap brings the bubble.
            next.Object.Destroy();
            return;
        }

        dioIndex++;
        moreMark.Active = dioIndex < dialogAsset.dialogs.Count;
        dialogList.Add(next);
        lastDialog = next;
        next.Object.Active = true;
        RepairContent();
        next.Type(CheckEnd);
        CtrlPanelBase?.Invoke((int)DecodeCommand.DialogFocusChanged);
    }

    private Dialog MakeDialog(DialogModel model)
    {
        var dialog = dialogObj.Object.Clone(layout.Object).Need<Dialog>();
        var head = (model.customHead ? model.head : null) ?? SkinStoreResources.GetCurSkinLevelHeadSprite() ?? usualHead;
        dialog.Show(new DialogData(layout.Rect.Width, model, head, curCtrlType));
        return dialog;
    }

    private bool CanShowBoth(Dialog upper, Dialog lower) =>
        upper.GetHeight() - BubbleEdge + layout.Spacing.Y + lower.GetHeight() + layout.Padding.Bottom <= scrollRect.Rect.Height;

    private void RepairContent()
    {
        var height = layout.Padding.Height + (layout.Spacing.Y * (dialogList.Count - 1)) + dialogList.Sum(dialog => dialog.GetHeight());
        layout.Rect.Height = curCtrlType == TriggerCtrlType.comic ? height : Math.Max(height, scrollRect.Rect.Height);
        layout.Rebuild();
        scrollRect.StopMoving();
        scrollRect.VerticalPosition = 0;
    }

    private void CheckEnd()
    {
        if (--diaCount <= 0) effectCall?.Invoke(dialogAsset!.key);
    }
}
