namespace BrassKey.Game.Frame.Standins;

/// <summary>
/// Stands where a screen is still being furnished: a card that says so. It keeps those going who opened it,
/// and hides when the real screen would.
/// </summary>
public sealed class StandInPanel : UIPanelBase
{
    private static readonly IReadOnlySet<object?> Names =
        typeof(UICommon).GetFields().Where(field => field.IsLiteral).Select(field => field.GetRawConstantValue()).ToHashSet();

    /// <summary>The screens behind the main screen's tabs, each with the message that hides it.</summary>
    private static readonly IReadOnlyDictionary<string, Enum> HideMessages = new Dictionary<string, Enum>
    {
        [UICommon.LEVEL_PANEL] = LevelPanelMessage.Hide,
    };

    private Action? closed;

    [Authored]
    public ButtonPro closeBtn { get; set; } = null!;

    [Authored]
    public TextBlend titleText { get; set; } = null!;

    [Authored]
    public TextBlend detailText { get; set; } = null!;

    private bool IsTab => HideMessages.ContainsKey(_PanelName);

    /// <returns>The card for a screen, or null when there is no screen of that name.</returns>
    public static Template? TemplateFor(string panelName) => Names.Contains(panelName)
        ? ResourcesUtils.Load<Template>(ResourcesType.common, HideMessages.ContainsKey(panelName) ? "StandIn/Tab" : "StandIn/Popup")
        : null;

    public override void OnStart()
    {
        closeBtn.AddListener(Close);
        // A tab is left by choosing another one.
        closeBtn.Object.Active = !IsTab;
    }

    public override void UpdateText()
    {
        titleText.text = I18n.GetText("Main_text_unfin");
        detailText.text = I18n.GetText("Main_text_furnishing");
    }

    public override void Show(params object?[] para)
    {
        closed = para.OfType<Action>().FirstOrDefault();
        base.Show(para);
    }

    public override void EnterAnimation() => PopIn();

    /// <summary>The back key closes popups; behind a tab it belongs to the main screen.</summary>
    public override bool Escape()
    {
        if (IsTab) return false;
        Close();
        return true;
    }

    public override void Invoke(int id, params object?[] objs)
    {
        if (HideMessages.TryGetValue(_PanelName, out var hide) && id == Convert.ToInt32(hide, CultureInfo.InvariantCulture))
            Object.Active = objs is [false, ..];
    }

    private void Close()
    {
        UIPanelManager._Instance.HidePanel(_PanelName);
        closed?.Invoke();
    }
}
