namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>The name at a person's feet.</summary>
public sealed class SuspectSign : MonoCtrlBase
{
    [Authored] public TextBlend nameText { get; set; } = null!;

    public void Init(string? nameStr) => nameText.text = nameStr;
}
