/*
 * A button that holds one answered question and passes itself to ClickCall when tapped, so the
 * panel can open the review and mark which button is open.
 */
namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>Opens a question that was answered.</summary>
public sealed class QATypeOption : MonoCtrlBase
{
    /// <summary>Two for each <see cref="ClueQAType"/>: closed, and open.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];
    [Authored] public ButtonPro thisBtn { get; set; } = null!;
    [Authored] public Image thisImg { get; set; } = null!;

    public Action<QATypeOption>? ClickCall { get; set; }

    public QAAssetData Data { get; private set; } = null!;

    public void Init(QAAssetData data)
    {
        Data = data;
        ChangeState(false);
    }

    /// <summary>
    /// Relies on the order of the sprites: type value 1 uses index 2 closed and 3 open.
    /// </summary>
    public void ChangeState(bool open) => thisImg.Sprite = sprites[(2 * (int)Data.QAType) + (open ? 1 : 0)];

    protected override void Awake() => thisBtn.AddListener(() => ClickCall?.Invoke(this));
}
