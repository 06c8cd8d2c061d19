/*
 * Shows the wanted things of a case in rows of three and marks those already found. Show builds
 * the options once and renews only their marks on later calls, while Close destroys the panel, so
 * a list is never carried over to another case. MakeOptions also derives the size of the view from
 * the number of rows. UpdatePanel stops the clock and OnHide lets it run again; the two belong
 * together.
 */
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Results;

/// <summary>Lists the things that a case asks for. The clock stands still meanwhile.</summary>
public sealed class MultiTargetDetailPanel : ClosablePanel
{
    private const int column = 3;
    private const float OPTION_HEIGHT = 358;
    private const float LAYOUT_SPACE = 32;
    private const float VIEW_OFF_HEIGHT = 309;
    private const float VIEW_MIN_HEIGHT = 667;
    private const float BG_OFF_HEIGHT = 160;
    private const float HEIGHT_GUIDE_ORI = 180;
    private const float HEIGHT_GUIDE_TL = 124;
    private const float viewConPOSY = 50;

    /// <summary>Between the things of a row, while it has room and when it is full.</summary>
    private static readonly Vector2 OP_SPACE = new(64, 16);

    private readonly List<TargetListOption> targetOptionList = [];
    private LevelConfigAssetData curData = null!;
    private DecodeLevelSaveData curLevelSaveData = null!;

    [Authored] public SceneObject optionTemplate { get; set; } = null!;
    [Authored] public SceneObject rowTemplate { get; set; } = null!;
    [Authored] public RectTransform layoutContent { get; set; } = null!;
    [Authored] public RectTransform topConRect { get; set; } = null!;
    [Authored] public RectTransform viewRect { get; set; } = null!;
    [Authored] public RectTransform bgRect { get; set; } = null!;
    [Authored] public SceneObject timeGroup { get; set; } = null!;
    [Authored] public TextBlend timeGuideText { get; set; } = null!;
    [Authored] public Label timeText { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    public override void OnStart() => closeBtn.AddListener(Close);

    public override void InitLayout()
    {
        base.InitLayout();
        // Everything at the top moves by the safe area: with a value of 40 the view lands at 10
        // instead of 50.
        var top = UIPanelManager._Instance.GetSafeAreaTop();
        topConRect.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - top);
        viewRect.AnchoredPosition = new Vector2(0, viewConPOSY - top);
    }

    [Shown]
    public void Show(LevelConfigAssetData config, DecodeLevelSaveData progress, MultiTargetAsset? targets)
    {
        curData = config;
        curLevelSaveData = progress;
        // Needs curData to be set already, because MakeOption builds the picture address from its
        // key. Without a target asset the list stays empty.
        if (targetOptionList.Count == 0) MakeOptions(targets?.tarList ?? []);
        // Runs on each Show, since more things may have been found since the options were made.
        foreach (var option in targetOptionList) option.Show(curLevelSaveData.ClueItemList.Contains(option.Value));
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        LevelManager.Instance.TimeLimitPause(true);
        timeGroup.Active = curData.timeLimit;
        // The guide text is made lower when the time group needs room beside it.
        guideText.Rect.Height = curData.timeLimit ? HEIGHT_GUIDE_TL : HEIGHT_GUIDE_ORI;
    }

    public override void UpdateText()
    {
        titleText.text = CaseTexts.Title;
        guideText.text = CaseTexts.Goal;
        // A case without a record counts as not free, and its time is shown.
        var isFree = LevelManager.Instance.GetLevelData(curData.key) is { timeFree: true };
        timeGuideText.text = I18n.GetText(isFree ? "Case_text_unlimited" : "Case_text_remaintime");
        timeText.Object.Active = !isFree;
        timeText.Text = LevelManager.Instance.GetTimeLimitValue();
    }

    public override void OnHide() => LevelManager.Instance.TimeLimitPause(false);

    protected override void Close() => UIPanelManager._Instance.HidePanel(_PanelName, destroy: true);

    private void MakeOptions(List<string> keys)
    {
        foreach (var names in keys.Chunk(column))
        {
            var row = rowTemplate.Clone(layoutContent.Object);
            // A full row has to squeeze three things in and gets a gap of 16; a shorter one gets
            // 64.
            row.Need<LayoutGroup>().Spacing = new Vector2(names.Length == column ? OP_SPACE.Y : OP_SPACE.X, 0);
            foreach (var name in names) MakeOption(row, name);
        }

        // Rounds up, so 7 things take 3 rows. The height is then 3 * 390 - 32 = 1138, as no gap
        // follows the last row, which makes the view 1447 and the background 1287 high. An empty
        // list would give -32 and is held at 0; the view then keeps its minimum of 667, which is
        // just what one row needs.
        var rows = (keys.Count + column - 1) / column;
        var height = Math.Max(0, (rows * (OPTION_HEIGHT + LAYOUT_SPACE)) - LAYOUT_SPACE);
        layoutContent.Height = height;
        layoutContent.AnchoredPosition = new Vector2(0, -height / 2);
        viewRect.Height = Math.Max(height + VIEW_OFF_HEIGHT, VIEW_MIN_HEIGHT);
        bgRect.Height = viewRect.Height - BG_OFF_HEIGHT;
        bgRect.AnchoredPosition = new Vector2(0, bgRect.Height / 2);
    }

    private void MakeOption(SceneObject row, string key)
    {
        var option = optionTemplate.Clone(row).Need<TargetListOption>();
        // The key goes in at once, so Show can mark the option without waiting for its picture.
        option.Init(key);
        targetOptionList.Add(option);
        AsyncAssetUtils.InstantiateAsync(ResourcesType.decode, PictureAddress.Item(curData.key, key), item =>
        {
            // Loading may end after the panel was destroyed, or bring nothing. The option then
            // stays as the key alone left it.
            if (item is not null && !option.Gone()) option.Init(item.Need<PckItem>());
        });
    }
}
