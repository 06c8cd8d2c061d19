namespace BrassKey.Game.Frame.Standins;

/// <summary>A poster of the house in place of a rewarded film. Whoever looks at it to the end has earned the reward.</summary>
public sealed class PosterPanel : UIPanelBase
{
    private const float Duration = 5;

    private Action<bool>? ended;
    private Tween? countdown;
    private Poster shown = new();

    [Authored] public Poster[] posters { get; set; } = [];
    [Authored] public Image picture { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend lineText { get; set; } = null!;

    /// <summary>Runs round the seconds that are left.</summary>
    [Authored] public Image ring { get; set; } = null!;
    [Authored] public Label secondsText { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;

    /// <param name="ended">Called once: true when the poster was seen to its end, false when the player closed it.</param>
    public static void Show(Action<bool> ended) => UIPanelManager._Instance.ShowPanel(nameof(PosterPanel), ended);

    public override void OnStart() => closeBtn.AddListener(() => End(false));

    public override void UpdateText()
    {
        titleText.text = I18n.GetText(shown.Title);
        lineText.text = I18n.GetText(shown.Line);
    }

    [Shown]
    public void Open(Action<bool> call)
    {
        // Only one film runs at a time; who waits for the one before must still hear of its end.
        CutShort();
        ended = call;
        shown = posters[Dice.Current.Range(0, posters.Length)];
        picture.Sprite = shown.Picture;
        base.Show();
        countdown?.Kill();
        ShowLeft(Duration);
        countdown = Tween.Value(Object, Duration, 0, Duration, ShowLeft).SetEase(Ease.Linear).OnComplete(() => End(true));
    }

    public override void EnterAnimation() => PopIn();

    public override bool Escape()
    {
        End(false);
        return true;
    }

    public override void OnHide()
    {
        countdown?.Kill();
        CutShort();
    }

    private void End(bool watched)
    {
        var call = ended;
        // Hiding tells whoever still waits that the poster was cut short.
        ended = null;
        UIPanelManager._Instance.HidePanel(_PanelName);
        call?.Invoke(watched);
    }

    private void CutShort()
    {
        var call = ended;
        ended = null;
        call?.Invoke(false);
    }

    private void ShowLeft(float seconds)
    {
        ring.Fill = seconds / Duration;
        secondsText.Text = MathF.Ceiling(seconds).ToString(CultureInfo.CurrentCulture);
    }
}
