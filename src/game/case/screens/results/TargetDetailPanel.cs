using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Tells what a case is about. The clock stands still meanwhile.</summary>
public sealed class TargetDetailPanel : PopupPanel
{
    private const float MAX_SIZE = 590;

    private LevelConfigAssetData? lvConfigData;
    private Action? tutAction;

    /// <summary>The text is still being typed.</summary>
    private bool effectPlay;

    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public Image targetImg { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;

    /// <summary>How long the case took last time, if there was one.</summary>
    [Authored] public TextBlend timeGuideText { get; set; } = null!;

    /// <summary>Shown for a case with a clock: how long there is, or that the clock is gone.</summary>
    [Authored] public SceneObject timeGroup { get; set; } = null!;
    [Authored] public TextBlend tlGuideText { get; set; } = null!;
    [Authored] public Label tlTimeText { get; set; } = null!;
    [Authored] public TextBlend timeFreeGuideText { get; set; } = null!;

    public override void OnStart() => closeBtn.AddListener(CloseBtnClick);

    /// <param name="config">The case.</param>
    /// <param name="read">What follows when the player has read.</param>
    [Shown]
    public void Show(LevelConfigAssetData config, Action? read = null)
    {
        lvConfigData = config;
        tutAction = read;
        if (lvConfigData.targetStamp is { } stamp) targetImg.Fit(stamp, MAX_SIZE);
        LevelManager.Instance.TimeLimitPause(true);
        base.Show();
    }

    public override void UpdateText()
    {
        if (lvConfigData is not { } config) return;
        titleText.text = CaseTexts.Title;
        detailText.text = CaseTexts.Goal;
        guideText.text = I18n.GetText("Case_button_continue");
        effectPlay = true;
        detailText.PlayEffect(() => effectPlay = false);

        var data = LevelManager.Instance.GetLevelData(config.key);
        var isFree = data is { timeFree: true };
        timeGroup.Active = config.timeLimit;
        var lastTime = TimeSpan.FromSeconds(data?.sucessTime ?? 0);
        timeGuideText.Object.Active = !config.timeLimit && lastTime > TimeSpan.Zero;
        tlGuideText.Object.Active = tlTimeText.Object.Active = !isFree;
        timeFreeGuideText.Object.Active = isFree;
        timeFreeGuideText.text = I18n.GetText("Case_text_unlimited");
        tlGuideText.text = I18n.GetText("Case_text_limittime");
        tlTimeText.Text = LevelManager.Instance.GetTimeLimitValue();
        timeGuideText.text = $"{I18n.GetText("Case_text_lasttime")} {(int)lastTime.TotalMinutes:00}:{lastTime:ss}";
    }

    public override bool Escape()
    {
        Finish();
        return true;
    }

    public override void OnHide() => LevelManager.Instance.TimeLimitPause(false);

    /// <summary>The first tap is for those who read faster than the text is typed.</summary>
    private void CloseBtnClick()
    {
        if (!effectPlay)
        {
            Finish();
            return;
        }

        effectPlay = false;
        detailText.EffectEnd();
    }

    private void Finish()
    {
        var action = tutAction;
        tutAction = null;
        action?.Invoke();
        Close();
    }
}
