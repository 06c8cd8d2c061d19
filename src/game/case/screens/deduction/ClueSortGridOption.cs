namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A clue that may answer the question.</summary>
public sealed class ClueSortGridOption : MonoCtrlBase
{
    private const float MAX_SIZE = 139;
    private const float OFFY = 11.5f;

    /// <summary>Between the card and its pin.</summary>
    private const int ItemIndex = 1;

    private Action<ClueSortGridOption>? clickCall;

    [Authored] public ButtonPro thisBtn { get; set; } = null!;

    /// <summary>The clue that lies here, or will when its picture is there.</summary>
    public string Key { get; private set; } = string.Empty;

    public PckItem? curItem { get; private set; }

    /// <summary>Stands for another clue from now on.</summary>
    public void Await(string key) => (Key, curItem) = (key, null);

    public void Init(PckItem pckItem, Action<ClueSortGridOption> action)
    {
        (Key, curItem, clickCall) = (pckItem.Value!, pckItem, action);
        pckItem.FitInto(Object, MAX_SIZE, OFFY, ItemIndex);
    }

    protected override void Awake() => thisBtn.AddListener(() => clickCall?.Invoke(this));
}
