namespace BrassKey.Game.Case.Screens.List;

/// <summary>The card of an ordinary case.</summary>
public sealed class LevelSimpleOption : LevelOption
{
    private const float MAX_SIZE = 360;
    private const float ORI_POSY = 231.56f;
    private const float DURATION = 0.5f;

    private Tween? tweener;

    /// <summary>The sheet, which lies a little askew and slides.</summary>
    [Authored] public RectTransform rootRect { get; set; } = null!;
    [Authored] public SceneObject selectMask { get; set; } = null!;
    [Authored] public SceneObject norMask { get; set; } = null!;

    /// <summary>The case can be played.</summary>
    [Authored] public SceneObject unlockMark { get; set; } = null!;

    /// <summary>The number of a waiting case.</summary>
    [Authored] public Label waitLabelText { get; set; } = null!;

    public void SetRotate(float rotate) => rootRect.Rotation = rotate;

    public override void RefreshData(LevelListData saveData)
    {
        base.RefreshData(saveData);
        var playable = saveData.status is LevelStatus.open or LevelStatus.freeze;
        unlockMark.Active = playable;
        ShowPicture(playable, MAX_SIZE);
        var costs = !ABTestManager.LooksCost;
        apText.Object.Active = costs;
        waitLabelText.Text = (saveData.index_display + 1).ToString(CultureInfo.CurrentCulture);
        waitLabelText.Rect.AnchoredPosition = waitLabelText.Rect.AnchoredPosition with { Y = costs ? label_POSY_level : label_POSY_focus };
    }

    /// <summary>Until the card lies still, a tap there was meant for what the player saw before.</summary>
    public override void Show(float screenHeight, float delay)
    {
        tweener?.Kill();
        thisBtn.Interactable = false;
        rootRect.AnchoredPosition = rootRect.AnchoredPosition with { Y = ORI_POSY - screenHeight };
        tweener = rootRect.TweenY(ORI_POSY, DURATION).SetEase(Ease.OutQuint).SetDelay(delay)
            .OnComplete(() => thisBtn.Interactable = true);
    }

    public override void Select(bool select) => (selectMask.Active, norMask.Active) = (select, !select);
}
