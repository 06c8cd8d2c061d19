/*
 * Builds one LanOption row for each display language when the panel first updates, and on every
 * update marks the current language's row and scrolls to it. A click on a row comes back through
 * ClickCall to LanBtnClick, which changes the setting, swaps the locale, saves and moves the mark.
 * The rows and the marked one are kept in fields between these steps.
 */
namespace BrassKey.Game.Frame.Settings;

/// <summary>Lets the player choose the language of all texts.</summary>
public sealed class LanguagePanel : ClosablePanel
{
    private Dictionary<SystemLanguageExtend, LanOption>? lanOptionPair;
    /// <summary>
    /// Null when the current language has no row: then no row is marked and the list starts at its
    /// top.
    /// </summary>
    private LanOption? lastLanOption;

    [Authored] public RectTransform topRect { get; set; } = null!;
    [Authored] public RectTransform botRect { get; set; } = null!;
    [Authored] public TextBlend guideText { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ScrollView scrollRect { get; set; } = null!;
    [Authored] public SceneObject lanOptionTemplate { get; set; } = null!;

    public override void OnStart() => closeBtn.AddListener(Close);

    public override void InitLayout()
    {
        base.InitLayout();
        var safeTop = UIPanelManager._Instance.GetSafeAreaTop();
        topRect.AnchoredPosition = new Vector2(0, UICommon.TOP_POS_Y - safeTop);
        botRect.OffsetMax = botRect.OffsetMax with { Y = -UICommon.BOTTOM_POS_Y - safeTop };
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        lanOptionPair ??= MakeRows();
        lastLanOption = lanOptionPair.GetValueOrDefault(I18n.Instance.CurrentLanguageExtend);
        foreach (var row in lanOptionPair.Values) row.Focus(row == lastLanOption);
        ShowChosen();
    }

    public override void UpdateText() => guideText.text = I18n.GetText("Setting_text_language");

    private Dictionary<SystemLanguageExtend, LanOption> MakeRows()
    {
        var rows = new Dictionary<SystemLanguageExtend, LanOption>();
        var list = scrollRect.Content;
        foreach (var (language, name) in I18n.Instance.CurrentHolder.DisplayLanguages)
        {
            var row = lanOptionTemplate.Clone(list.Object).Need<LanOption>();
            row.Init(language, name);
            row.ClickCall = LanBtnClick;
            row.Object.Active = true;
            rows.Add(language, row);
        }

        // At least as tall as the view, so that all - seen in ShowChosen is not negative.
        list.Height = Math.Max(list.Object.Need<LayoutGroup>().PreferredSize.Y, scrollRect.Rect.Height);
        return rows;
    }

    /// <summary>The list starts at its top, unless the player's own language would be out of sight there.</summary>
    private void ShowChosen()
    {
        var (all, seen) = (scrollRect.Content.Height, scrollRect.Rect.Height);
        // The chosen row's lower edge, if rows are equally tall. With all 2000, seen 800 and
        // SiblingIndex 11 of 20 rows it is 1200, so the position is 1 - 800 / 1200, about 0.33.
        // The last row would give 1600 / 1200, which Math.Min holds to 1, the bottom.
        var row = lastLanOption is null ? 0 : all * (lastLanOption.Object.SiblingIndex + 1) / lanOptionPair!.Count;
        scrollRect.VerticalPosition = row <= seen ? 1 : 1 - Math.Min(1, (row - (seen / 2)) / (all - seen));
    }

    private void LanBtnClick(SystemLanguageExtend language)
    {
        if (language == I18n.Instance.CurrentLanguageExtend) return;
        // First the setting: whether labels run from the right depends on it.
        UserManager.UserData.SetLanguage(language);
        I18n.Instance.SetLocaleHolder(language, refresh: true);
        UserManager.SaveData();
        lastLanOption?.Focus(false);
        lastLanOption = lanOptionPair![language];
        lastLanOption.Focus(true);
    }
}
