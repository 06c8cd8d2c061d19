namespace BrassKey.Game.Case.Scripts.Talk;

/// <summary>Writes words of the case on a thing in its scene: on a card, a sign, a letter.</summary>
[TemplateKey("words", nameof(textKey))]
public sealed class CaseText : Component
{
    /// <summary>The label; its own object's where none is named.</summary>
    [Authored] private TextBlend? target { get; set; }

    /// <summary>The case's text to show.</summary>
    [Authored] private string textKey { get; set; } = "";

    protected override void Start() => (target ?? Object.Need<TextBlend>()).text = TalkLines.Text(textKey);
}
