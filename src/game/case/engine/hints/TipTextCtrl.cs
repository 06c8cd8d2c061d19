/*
 * Fills one box with the texts and pictures of a hint step and sizes the box to fit them. Init
 * takes a step, decides whether what the box already holds may stay, adds the entries and measures
 * the result. Pictures are kept by entry and wait under tempTran between uses, while texts come
 * from a pool. Both buttons close the box through Hide, and the OK button then also reports the id
 * of a skip step.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>The box in which hints are written.</summary>
public sealed class TipTextCtrl : MonoCtrlBase
{
    private const float MIN_HEIGHT = 300;
    private const float HEIGHT_OFF = 150;
    private const string PictureMark = "P-";

    /// <summary>Where entries wait until they are needed again.</summary>
    [Authored] private RectTransform tempTran { get; set; } = null!;
    [Authored] private LayoutGroup content { get; set; } = null!;
    [Authored] private TextBlend textTemplate { get; set; } = null!;
    [Authored] private ButtonPro okBtn { get; set; } = null!;
    [Authored] private ButtonPro closeBtn { get; set; } = null!;
    [Authored] private TextBlend okText { get; set; } = null!;

    private readonly Dictionary<string, SceneObject> displayPairs = [];
    private PooledList<TextBlend> texts = null!;

    /// <summary>The hint whose puzzle the player may skip here.</summary>
    private string? curID;

    /// <summary>The hint whose words stand in the box.</summary>
    private string? saidID;

    /// <summary>Runs when the box closes without an answer.</summary>
    public Action? CloseClickCall { get; set; }

    /// <summary>Runs with the hint's id when the player wants to skip its puzzle.</summary>
    public Action<string>? OkClickCall { get; set; }

    /// <summary>
    /// Has to run before Init, which needs the pool made here.
    /// </summary>
    public override void OnStart()
    {
        texts = new(textTemplate.Object, tempTran.Object);
        okBtn.AddListener(OkBtnClick);
        closeBtn.AddListener(CloseBtnClick);
    }

    public void Init(string? id, TipInfo step)
    {
        // How a puzzle goes stays above the offer to skip it.
        if (step.tipType != TipType.skip || !Object.Active || saidID != id) Clear();
        Object.Active = true;
        // Only a text step is remembered, so an offer to skip that follows a contents step finds
        // no match for its id and starts with an empty box.
        saidID = step.tipType == TipType.text ? id : null;
        curID = step.tipType == TipType.skip ? id : null;
        okText.text = I18n.GetText(step.tipType == TipType.skip ? "Case_button_gameskip" : "Hotel_btn_iknow");
        if (step.tipType == TipType.skip) PopText(I18n.GetText("Case_text_gameSkip"));
        else foreach (var entry in step.contents ?? [""]) Add(entry, step);

        content.Rebuild();
        var height = content.PreferredSize.Y;
        content.Rect.Height = height;
        // A content height of 100 gives a box of 300, one of 200 gives 350.
        Rect.Height = Math.Max(height + HEIGHT_OFF, MIN_HEIGHT);
    }

    public void Hide()
    {
        Object.Active = false;
        CloseClickCall?.Invoke();
    }

    private void CloseBtnClick()
    {
        Fingers.Current.ChangeScreen();
        Hide();
    }

    private void OkBtnClick()
    {
        // Kept before closing, because CloseClickCall runs first and may start another step that
        // overwrites curID.
        var skipped = curID;
        CloseBtnClick();
        if (!string.IsNullOrEmpty(skipped)) OkClickCall?.Invoke(skipped);
    }

    private void Add(string entry, TipInfo step)
    {
        if (!entry.StartsWith(PictureMark, StringComparison.Ordinal))
        {
            PopText(CaseTexts.Of(step.textKey ?? ""));
            return;
        }

        // Each picture exists once, so an entry named twice in a step shows a single picture.
        if (!displayPairs.TryGetValue(entry, out var picture))
        {
            // An entry without a template is left out and not remembered, so the next step that
            // names it looks again.
            if (AsyncAssetUtils.GetTemplateWithPair(ResourcesType.decode, entry) is not { } template) return;
            displayPairs[entry] = picture = template.Create();
        }

        picture.SetParent(content.Object, keepPlace: false);
        picture.Rect.Scale = Vector2.One;
    }

    private void PopText(string? value)
    {
        var text = texts.Add(content.Object);
        text.text = value;
        text.SetLayout(horizontal: false);
    }

    private void Clear()
    {
        texts.Clear();
        foreach (var picture in displayPairs.Values) picture.SetParent(tempTran.Object, keepPlace: false);
    }
}
