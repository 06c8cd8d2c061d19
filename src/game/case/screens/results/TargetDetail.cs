namespace BrassKey.Game.Case.Screens.Results;

/// <summary>What a case is about, and how much time is left, while it is being searched.</summary>
public sealed class TargetDetail : TargetReadyDetail
{
    private const float HEIGHT_Detail_ORI = 280;
    private const float HEIGHT_Detail_TL = 220;

    [Authored] public SceneObject timeGroup { get; set; } = null!;
    [Authored] public Label tlTimeText { get; set; } = null!;

    public override void InitDisplay(LevelConfigAssetData config)
    {
        base.InitDisplay(config);
        detailText.Rect.Height = config.timeLimit ? HEIGHT_Detail_TL : HEIGHT_Detail_ORI;
        timeGroup.Active = config.timeLimit;
        if (config.timeLimit) tlTimeText.Text = LevelManager.Instance.GetTimeLimitValue();
    }
}
