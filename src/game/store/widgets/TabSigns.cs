namespace BrassKey.Game.Store.Widgets;

/// <summary>A row of signs, of which the chosen one comes to the front.</summary>
public sealed class TabSigns : MonoBase
{
    private static readonly Vector2 focu_Size = new(289, 118);
    private static readonly Vector2 unFocu_Size = new(216, 90);

    [Authored] public LayoutGroup layoutCon { get; set; } = null!;
    [Authored] public ButtonPro[] subBtns { get; set; } = [];
    [Authored] public Image[] subImgs { get; set; } = [];
    [Authored] public TextBlend[] subText { get; set; } = [];

    /// <summary>A sign in front, and one behind.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];

    /// <summary>The words on them.</summary>
    [Authored] public Rgba focuCol { get; set; }
    [Authored] public Rgba unFocuCol { get; set; }

    /// <param name="choose">Hears which sign was tapped.</param>
    public void Listen(Action<int> choose)
    {
        for (var i = 0; i < subBtns.Length; i++)
        {
            var index = i;
            subBtns[i].AddListener(() => choose(index));
        }
    }

    /// <param name="names">The ids of their words.</param>
    public void UpdateText(params ReadOnlySpan<string> names)
    {
        for (var i = 0; i < names.Length; i++) subText[i].text = I18n.GetText(names[i]);
    }

    /// <param name="index">The sign that comes to the front; -1 for none.</param>
    public void Front(int index)
    {
        for (var i = 0; i < subBtns.Length; i++)
        {
            var isFront = i == index;
            subImgs[i].Sprite = sprites[isFront ? 0 : 1];
            subBtns[i].Rect.Size = isFront ? focu_Size : unFocu_Size;
            subText[i].Color = isFront ? focuCol : unFocuCol;
        }

        layoutCon.Rebuild();
    }
}
