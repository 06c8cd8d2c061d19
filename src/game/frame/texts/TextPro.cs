/*
 * Reveals left-to-right text by raising the label's count of shown units: PlayEffect starts it at
 * zero, and a routine adds one per wait up to the text's length before calling back.
 */
namespace BrassKey.Game.Frame.Texts;

/// <summary>Shows texts that run from left to right, and types them letter by letter.</summary>
public sealed class TextPro : Label, ITextData
{
    private Action? effectCall;
    private Routine? effectRoutine;

    public float preferredHeight => PreferredHeight;

    public float preferredWidth => PreferredWidth;

    public void Init(TextLook look)
    {
        Style = look.Style;
        Color = look.Color;
        Touch = look.RaycastTarget;
        Icons = look.Icons;
    }

    public void SetText(string? text)
    {
        Text = text ?? string.Empty;
        if (Text.Length > 0) ShownUnits = Text.Length;
    }

    public void PlayEffect(Wait wait, Action? callback)
    {
        if (Text.Length == 0) return;
        effectCall = callback;
        ShownUnits = 0;
        effectRoutine?.Stop();
        effectRoutine = StartRoutine(Type(wait));
    }

    /// <summary>
    /// Leaves the routine running: on its next wake the loop finds nothing left to show, so the
    /// callback still comes from there, once.
    /// </summary>
    public void EffectEnd() => ShownUnits = Math.Max(ShownUnits, Text.Length);

    private IEnumerator<Wait> Type(Wait wait)
    {
        while (ShownUnits < Text.Length)
        {
            ShownUnits++;
            yield return wait;
        }

        effectCall?.Invoke();
    }
}
