namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A place for a clue that answers a question.</summary>
public sealed class ClueSortOption : MonoCtrlBase
{
    private const float MAX_SIZE = 220;
    private const float NudgeTime = 0.12f;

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

    public bool IsEmpty => curItem.Gone();

    /// <returns>False when another clue lies there.</returns>
    public bool Init(PckItem? pckItem)
    {
        if (!IsEmpty) return false;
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
        if (!IsEmpty) curItem!.Object.SetParent(tempTran, keepPlace: false);
        curItem = null;
    }

    /// <summary>An empty place asks for a clue. A full one points at the button that empties it.</summary>
    public void Nudge()
    {
        var (spot, size) = IsEmpty ? (Object, 1.1f) : (closeBtn.Object, 1.4f);
        spot.KillTweens();
        spot.Rect.Scale = Vector2.One;
        spot.Rect.TweenScale(size, NudgeTime).SetLoops(4, LoopType.Yoyo);
    }

    protected override void Awake() => closeBtn.AddListener(() =>
    {
        var item = curItem;
        curItem = null;
        CloseCall?.Invoke(item);
        Init(null);
    });
}
