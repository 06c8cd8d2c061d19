namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>The name at a person's feet. Touching it means the person.</summary>
public sealed class SuspectSign : MonoCtrlBase
{
    [Authored] public TextBlend nameText { get; set; } = null!;

    public Action? ClickCall { get; set; }

    public void Init(string? nameStr) => nameText.text = nameStr;

    protected override void Awake() => Object.Need<ButtonPro>().AddListener(() => ClickCall?.Invoke());
}
