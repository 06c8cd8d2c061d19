namespace BrassKey.Game.Frame.Standins;

/// <summary>A page to read, such as the terms of use.</summary>
public sealed class PagePanel : PopupPanel
{
    private float fullHeight;

    [Authored]
    public ButtonPro closeBtn { get; set; } = null!;

    [Authored]
    public TextBlend titleText { get; set; } = null!;

    [Authored]
    public TextBlend pageText { get; set; } = null!;

    [Authored]
    public ScrollView scroll { get; set; } = null!;

    public static void Show(string title, string text) => UIPanelManager._Instance.ShowPanel(nameof(PagePanel), title, text);

    public override void Initialized() => fullHeight = TweenTarget!.Height;

    public override void OnStart() => closeBtn.AddListener(Close);

    /// <param name="para">The title and the text.</param>
    public override void Show(params object?[] para)
    {
        base.Show(para);
        if (para is not [string title, string text]) return;
        titleText.text = title;
        pageText.text = text;
        pageText.SetLayout(horizontal: false);
        // A short text gets a short page.
        var frame = TweenTarget!.Height - scroll.Rect.Height;
        TweenTarget.Height = Math.Min(fullHeight, pageText.Rect.Height + frame);
        scroll.StopMoving();
        scroll.VerticalPosition = 1;
    }
}
