/*
 * Shows the player's present task as a button that opens the task panel. A RefreshTask message
 * hides it once the task is sucess; otherwise the message picks the mark and starts or stops the
 * shaking.
 */
namespace BrassKey.Game.Frame.Main;

/// <summary>The main screen's button of the present task.</summary>
public sealed class TaskButton : Component
{
    private const float taskRotate = -5;

    private Sequence? taskShakeTween;

    [Authored] private ButtonPro taskBtn { get; set; } = null!;
    [Authored] private Image taskMarkImg { get; set; } = null!;

    /// <summary>The task is completed, or in progress.</summary>
    [Authored] private Sprite[] taskMarkSprites { get; set; } = [];

    protected override void Start() => taskBtn.AddListener(TaskBtnClick);

    [Hears(MainPanelMessage.RefreshTask)]
    private void RefreshTask(TaskStatus status)
    {
        taskBtn.Object.Active = status != TaskStatus.sucess;
        if (status == TaskStatus.sucess) return;
        // Sprite 1 goes with doing and sprite 0 with what is left, so the authored array needs
        // both, in that order.
        taskMarkImg.Sprite = taskMarkSprites[status == TaskStatus.doing ? 1 : 0];
        if (status == TaskStatus.doing) TaskShake();
        else TaskTweenStop();
    }

    /// <summary>Reminds the player of the task now and then.</summary>
    private void TaskShake()
    {
        TaskTweenStop();
        // A round lasts 7 + 0.6 + 0.6 + 0.6 = 8.8 seconds: six legs of 0.1 make a burst, and their
        // even number brings the button back upright.
        taskShakeTween = Sequence.Create(taskBtn.Object).AppendWait(7).Append(Burst()).AppendWait(0.6f).Append(Burst());
        taskShakeTween.SetLoops(-1);

        Tween Burst() => taskBtn.Rect.TweenRotation(taskRotate, 0.1f).SetEase(Ease.Flash).SetLoops(6, LoopType.Yoyo);
    }

    private void TaskTweenStop()
    {
        taskShakeTween?.Kill();
        // A kill in the middle of a burst would leave the button tilted.
        taskBtn.Rect.Rotation = 0;
    }

    private static void TaskBtnClick()
    {
        TutorialPanel.GoOn(TutMode.hotel_task);
        UIPanelManager._Instance.ShowPanel(UICommon.TASK_PURE_PANEL);
    }
}
