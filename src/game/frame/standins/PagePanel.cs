/*
 * Shows a titled text in a scrolling popup that shrinks to fit short texts. Show passes both
 * strings through UIPanelManager by panel name, and they arrive in Open.
 */
namespace BrassKey.Game.Frame.Standins;

/// <summary>A page to read, such as the terms of use.</summary>
public sealed class PagePanel : PopupPanel
{
    /// <summary>
    /// The authored height, kept because Open overwrites the target's own height.
    /// </summary>
    private float fullHeight;

    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend pageText { get; set; } = null!;
    [Authored] public ScrollView scroll { get; set; } = null!;

    public static void Show(string title, string text) => UIPanelManager._Instance.ShowPanel(nameof(PagePanel), title, text);

    public override void Initialized() => fullHeight = TweenTarget!.Height;

    public override void OnStart() => closeBtn.AddListener(Close);

    [Shown]
    public void Open(string title, string text)
    {
        base.Show();
        titleText.text = title;
        pageText.text = text;
        pageText.SetLayout(horizontal: false);
        // A short text gets a short page.
        var frame = TweenTarget!.Height - scroll.Rect.Height;
        // With a full height of 800 and a frame of 200, a text of 300 gives 500, while one of 900
        // stays at 800 and scrolls.
        TweenTarget.Height = Math.Min(fullHeight, pageText.Rect.Height + frame);
        scroll.StopMoving();
        scroll.VerticalPosition = 1;
    }
}
