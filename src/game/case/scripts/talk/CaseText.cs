namespace BrassKey.Game.Case.Scripts.Talk;

/// <summary>Writes words of the case on a label of its scene: on a card, a sign, a letter.</summary>
[TemplateKey("words", nameof(textKey))]
public sealed class CaseText : Component
{
    /// <summary>The case's text to show.</summary>
    [Authored] public string textKey { get; set; } = "";

    protected override void Start() => Object.Need<TextBlend>().text = TalkLines.Text(textKey);
}
