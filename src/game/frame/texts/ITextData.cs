namespace BrassKey.Game.Frame.Texts;

/// <summary>One of the two ways in which a text widget shows its text.</summary>
public interface ITextData
{
    float preferredHeight { get; }

    float preferredWidth { get; }

    /// <summary>Takes over how the text shall look.</summary>
    void Init(TextLook look);

    void SetText(string? text);

    /// <summary>Types the text, one step each <paramref name="wait"/>.</summary>
    void PlayEffect(Wait wait, Action? callback);

    /// <summary>Shows the whole text.</summary>
    void EffectEnd();
}
