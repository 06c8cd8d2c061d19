namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A clue that answered a question.</summary>
public sealed class ClueGridOption : MonoCtrlBase
{
    private const float MAX_SIZE = 220;

    [Authored] public SceneObject detailCon { get; set; } = null!;

    /// <summary>The clue whose picture belongs here.</summary>
    public string Key { get; set; } = string.Empty;

    public void Init(PckItem pckItem) => pckItem.FitInto(detailCon, MAX_SIZE, order: int.MaxValue);
}
