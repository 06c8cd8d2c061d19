/*
 * Shows how the present task stands and opens the task screen on a tap. RefreshTask picks the mark
 * for the status and starts or stops the shaking, whose endless sequence is kept in taskShakeTween
 * so that TaskTweenStop can end it.
 */
namespace BrassKey.Game.Frame.Main;

/// <content>The button of the present task.</content>
public sealed partial class MainPanel
{
    private const float taskRotate = -5;

    private Sequence? taskShakeTween;

    [Authored]
    public ButtonPro taskBtn { get; set; } = null!;

    [Authored]
    public TextBlend taskText { get; set; } = null!;

    [Authored]
    public Image taskMarkImg { get; set; } = null!;

    /// <summary>The task is completed, or in progress.</summary>
    [Authored]
    public Sprite[] taskMarkSprites { get; set; } = [];

    [Hears(MainPanelMessage.RefreshTask)]
    private void RefreshTask(TaskStatus status)
    {
        switch (status)
        {
            case TaskStatus.doing:
                taskBtn.Object.Active = true;
                taskMarkImg.Sprite = taskMarkSprites[1];
                TaskShake();
                break;
            case TaskStatus.completed:
                taskBtn.Object.Active = true;
                taskMarkImg.Sprite = taskMarkSprites[0];
                TaskTweenStop();
                break;
            case TaskStatus.sucess:
                taskBtn.Object.Active = false;
                break;
        }
    }

    /// <summary>Reminds the player of the task now and then.</summary>
    private void TaskShake()
    {
        // A second "doing" would otherwise overwrite the field and leave the older endless
        // sequence running out of reach.
        TaskTweenStop();
        // One round waits 7 seconds, then shakes twice with 0.6 seconds between.
        taskShakeTween = Sequence.Create(taskBtn.Object).AppendWait(7).Append(Burst()).AppendWait(0.6f).Append(Burst());
        taskShakeTween.SetLoops(-1);

        // Six is even, so the yoyo ends upright where it began.
        Tween Burst() => taskBtn.Rect.TweenRotation(taskRotate, 0.1f).SetEase(Ease.Flash).SetLoops(6, LoopType.Yoyo);
    }

    private void TaskTweenStop()
    {
        taskShakeTween?.Kill();
        // Killing the sequence in mid-shake would leave the button tilted.
        taskBtn.Rect.Rotation = 0;
    }

    private void TaskBtnClick()
    {
        EndGuide(TutMode.hotel_task);
        Panels.ShowPanel(UICommon.TASK_PURE_PANEL);
    }
}
