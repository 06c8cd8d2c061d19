/*
 * Fills the card from a question's data and gives each answering clue an option from a pool. The
 * pictures come from CluePictures, which keeps one for each clue and may deliver it late, so an
 * option's Key tells whether it still wants what arrives. Init may be called again at any time,
 * since it parks the former options first. Hide keeps the pictures for the next Init; Clear
 * releases them.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>Tells once more what the player has worked out: a question's answer, and the clues that gave it.</summary>
public sealed class ClueListDetail : MonoBase
{
    private readonly CluePictures pictures = new();
    private readonly List<ClueGridOption> options = [];
    private ObjPool<ClueGridOption>? optionPool;

    [Authored] public SceneObject optionTemplate { get; set; } = null!;
    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public RectTransform arrow { get; set; } = null!;
    [Authored] public SceneObject tempTran { get; set; } = null!;
    [Authored] public SceneObject optionCon { get; set; } = null!;
    [Authored] public Image iconImg { get; set; } = null!;

    /// <summary>By <see cref="ClueQAType"/>.</summary>
    [Authored] public Sprite[] iconSprites { get; set; } = [];
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;

    /// <summary>Puts it away.</summary>
    public Action? CloseCall { get; set; }

    /// <param name="tarRect">The question's button, at which the card points.</param>
    /// <param name="curLvKey">The case.</param>
    /// <param name="data">The question.</param>
    public void Init(RectTransform tarRect, string curLvKey, QAAssetData data)
    {
        Object.Active = true;
        detailText.text = CaseTexts.Of(data.winGuide);
        detailText.SetLayout(horizontal: false);
        titleText.text = ClueTexts.Title(data.QAType);
        iconImg.Sprite = iconSprites[(int)data.QAType];
        iconImg.SetNativeSize();
        // Only X follows the button, converted into the card's own space; the arrow keeps its
        // height.
        arrow.LocalPosition = arrow.LocalPosition with { X = Rect.ToLocal(tarRect.WorldPosition).X };

        optionPool ??= new(optionTemplate);
        foreach (var option in options) Park(option);
        options.Clear();
        foreach (var key in data.AKeys) AddOption(curLvKey, key);
    }

    public void Hide() => Object.Active = false;

    /// <summary>Lets go of all pictures.</summary>
    public void Clear() => pictures.Clear();

    /// <summary>
    /// Doesn't hide the card itself: that is left to whoever set CloseCall.
    /// </summary>
    public void Close() => CloseCall?.Invoke();

    protected override void Awake() => closeBtn.AddListener(Close);

    private void AddOption(string curLvKey, string key)
    {
        var option = optionPool!.PopOne();
        // Set before the picture is asked for, because CluePictures may answer within the call.
        option.Key = key;
        option.Object.SetParent(optionCon, keepPlace: false);
        option.Object.ToFront();
        option.Rect.Scale = Vector2.One;
        options.Add(option);
        pictures.Get(curLvKey, key, picture =>
        {
            // The option may have been parked or given to another clue meanwhile. The picture then
            // needs no release, as CluePictures still keeps it.
            if (option.Key == key) option.Init(picture);
        });
    }

    private void Park(ClueGridOption option)
    {
        option.Key = string.Empty;
        // Takes the pictures out first. CluePictures hands the same ones out again, and the
        // option's next clue would otherwise share its place with the old one.
        foreach (var picture in option.detailCon.AllBelow<PckItem>()) picture.Object.SetParent(tempTran, keepPlace: false);
        option.Object.SetParent(tempTran, keepPlace: false);
        optionPool!.PushOne(option);
    }
}
