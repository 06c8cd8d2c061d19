namespace BrassKey.Game.Frame.Texts;

/// <summary>Shows texts that run from right to left. Typing uncovers finished signs, because their letters join.</summary>
public sealed class RTLText : Label, ITextData
{
    private Action? effectCall;
    private Routine? effectRoutine;

    public float preferredHeight => PreferredHeight;

    public float preferredWidth => PreferredWidth;

    public void Init(TextLook look)
    {
        Style = look.Style with { RightToLeft = true, Anchor = Mirror(look.Style.Anchor, look.ForceTextAnchor) };
        Color = look.Color;
        Touch = look.RaycastTarget;
        Icons = look.Icons;
    }

    public void SetText(string? text)
    {
        Text = text ?? string.Empty;
        // The text before may never have been typed to its end.
        ShownSigns = int.MaxValue;
    }

    public void PlayEffect(Wait wait, Action? callback)
    {
        effectCall = callback;
        effectRoutine?.Stop();
        ShownSigns = 0;
        effectRoutine = StartRoutine(Uncover(wait));
    }

    public void EffectEnd()
    {
        effectRoutine?.Stop();
        ShownSigns = int.MaxValue;
        effectCall?.Invoke();
    }

    /// <summary>What stands at the left in other languages stands at the right in these.</summary>
    private static Anchor Mirror(Anchor anchor, bool force) => anchor switch
    {
        Anchor.UpperLeft when !force => Anchor.UpperRight,
        Anchor.MiddleLeft when !force => Anchor.MiddleRight,
        _ => anchor,
    };

    private IEnumerator<Wait> Uncover(Wait wait)
    {
        yield return wait;
        for (var count = SignCount; ShownSigns < count;)
        {
            ShownSigns++;
            yield return wait;
        }

        ShownSigns = int.MaxValue;
        effectCall?.Invoke();
    }
}
