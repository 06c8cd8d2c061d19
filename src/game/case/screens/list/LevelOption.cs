namespace BrassKey.Game.Case.Screens.List;

/// <summary>The card of a case. It shows how the case stands; what a tap does is the list's affair.</summary>
public abstract class LevelOption : MonoBase
{
    /// <summary>Where the number of a waiting card stands, with a price below it and without one.</summary>
    protected const float label_POSY_level = 94;
    protected const float label_POSY_focus = 40;

    private const string NameKey = "Level_title_{0}";

    /// <summary>The picture of a lost case lies in the dark.</summary>
    private static readonly SpriteLook Frozen = new() { Solid = 0.72f, SolidColour = Rgba.Parse("#1d2740") };

    /// <summary>Mark the upper and lower edge, by which the card knows whether it can be seen.</summary>
    [Authored] public RectTransform tAnchor { get; set; } = null!;
    [Authored] public RectTransform bAnchor { get; set; } = null!;

    /// <summary>The picture of the case.</summary>
    [Authored] public Image detailImg { get; set; } = null!;

    /// <summary>Lies in its place while the player may not see it.</summary>
    [Authored] public SceneObject bgImg { get; set; } = null!;
    [Authored] public SceneObject markFreeze { get; set; } = null!;
    [Authored] public SceneObject markLock { get; set; } = null!;
    [Authored] public SceneObject markWait { get; set; } = null!;
    [Authored] public SceneObject markCompleted { get; set; } = null!;

    /// <summary>How long a lost case stays closed.</summary>
    [Authored] public Label timmerText { get; set; } = null!;
    [Authored] public TextBlend timmerGuideText { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;

    /// <summary>What opening the case costs.</summary>
    [Authored] public TextBlend apText { get; set; } = null!;
    [Authored] public ButtonPro thisBtn { get; set; } = null!;

    /// <summary>Hear of a tap, and of the end of a freeze; with whether to enter in any case.</summary>
    public Action<LevelOption, LevelConfigAssetData, LevelListData, bool>? ClickCall { get; set; }

    public Action<LevelOption, LevelConfigAssetData, LevelListData, bool>? TimmerEndCall { get; set; }

    protected LevelConfigAssetData curData { get; private set; } = null!;

    protected LevelListData levelData { get; private set; } = null!;

    public virtual void Init(LevelConfigAssetData data, LevelListData saveData)
    {
        curData = data;
        RefreshData(saveData);
        Select(false);
        OnRefreshText();
    }

    public virtual void RefreshData(LevelListData saveData)
    {
        levelData = saveData;
        Completed(saveData.success);
        markLock.Active = saveData.status == LevelStatus.@lock;
        markWait.Active = saveData.status == LevelStatus.waitUnlock;
        markFreeze.Active = saveData.status == LevelStatus.freeze;
        apText.text = string.Format(CultureInfo.InvariantCulture, Common.AP_REDUCE_TEXT_FORMAT, curData.unlockCost);
    }

    /// <summary>Slides the card in from below.</summary>
    public virtual void Show(float screenHeight, float delay)
    {
    }

    public virtual void Select(bool select)
    {
    }

    public void Completed(bool completed) => markCompleted.Active = completed;

    public void InvokeClickCall() => ClickCall?.Invoke(this, curData, levelData, false);

    public override void OnUpdate()
    {
        if (levelData.status == LevelStatus.freeze)
        {
            var left = levelData.FreezeLeft();
            if (left.TotalSeconds <= 0) TimmerEndCall?.Invoke(this, curData, levelData, false);
            else timmerText.Text = Utils.ToStringFormat(left, Common.DT_FORMAT_MINUTE);
        }

        Object.Alpha = UIPanelManager._Instance.Visible(tAnchor, bAnchor) ? 1 : 0;
    }

    public override void OnRefreshText()
    {
        nameText.text = I18n.GetTextOrNull(string.Format(CultureInfo.InvariantCulture, NameKey, curData.key), LevelListResources.Texts);
        timmerGuideText.text = I18n.GetText("Case_text_waiting");
    }

    protected override void Start() => thisBtn.AddListener(InvokeClickCall);

    /// <summary>Turns the card face up, or face down.</summary>
    protected void ShowPicture(bool show, float maxSize)
    {
        bgImg.Active = !show;
        detailImg.Object.Active = show;
        if (!show || curData.stamp is not { } stamp) return;
        detailImg.Sprite = stamp;
        detailImg.Look = levelData.status == LevelStatus.freeze ? Frozen : default;
        detailImg.Rect.Size = stamp.Size * (maxSize / SizeToFit(stamp));
    }

    /// <summary>The side that is to become as long as the card allows.</summary>
    protected virtual float SizeToFit(Sprite stamp) => Math.Max(stamp.Size.X, stamp.Size.Y);
}
