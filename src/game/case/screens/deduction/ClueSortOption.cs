using BrassKey.Game.Case.Engine.Control;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A place for a clue that answers a question.</summary>
public sealed class ClueSortOption : MonoCtrlBase
{
    private const float MAX_SIZE = 220;

    private PckItem? curItem;

    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public TextBlend labelText { get; set; } = null!;

    /// <summary>The empty place.</summary>
    [Authored] public SceneObject bg { get; set; } = null!;

    /// <summary>What lies over a clue.</summary>
    [Authored] public SceneObject mask { get; set; } = null!;

    /// <summary>Holds the clue.</summary>
    [Authored] public SceneObject detailCon { get; set; } = null!;

    /// <summary>Takes the clue that the player removes.</summary>
    public Action<PckItem?>? CloseCall { get; set; }

    /// <returns>False when another clue lies there.</returns>
    public bool Init(PckItem? pckItem)
    {
        if (!curItem.Gone()) return false;
        var isEmpty = pckItem is null;
        labelText.Object.Active = bg.Active = isEmpty;
        mask.Active = detailCon.Active = !isEmpty;
        if (pckItem is null)
        {
            labelText.text = I18n.GetText("Case_text_dragClue");
            return true;
        }

        curItem = pckItem;
        pckItem.FitInto(detailCon, MAX_SIZE, order: int.MaxValue);
        return true;
    }

    /// <summary>Gives the clue away, to be used elsewhere.</summary>
    public void Revert(SceneObject tempTran)
    {
        if (!curItem.Gone()) curItem.Object.SetParent(tempTran, keepPlace: false);
        curItem = null;
    }

    protected override void Awake() => closeBtn.AddListener(() =>
    {
        var item = curItem;
        curItem = null;
        CloseCall?.Invoke(item);
        Init(null);
    });
}
