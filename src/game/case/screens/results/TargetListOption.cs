namespace BrassKey.Game.Case.Screens.Results;

/// <summary>One thing that a case asks for: in colour when it was found.</summary>
public sealed class TargetListOption : MonoBase
{
    private const float MAX_SIZE = 270;

    private static readonly Rgba Missing = new(0.5f, 0.5f, 0.5f);

    private List<Image> pictures = [];
    private bool thisShow;

    [Authored] public Image detailImg { get; set; } = null!;

    /// <summary>The item's key.</summary>
    public string Value { get; private set; } = string.Empty;

    public void Init(string key) => Value = key;

    /// <summary>Takes the item's picture.</summary>
    public void Init(PckItem item)
    {
        item.FitInto(detailImg.Object, MAX_SIZE);
        pictures = item.Object.AllBelow<Image>();
        PckShow(thisShow);
    }

    public void Show(bool found)
    {
        thisShow = found;
        detailImg.Color = found ? Rgba.White : Missing;
        PckShow(found);
    }

    private void PckShow(bool found)
    {
        foreach (var picture in pictures) picture.Look = picture.Look with { Grey = found ? 0 : 1 };
    }
}
