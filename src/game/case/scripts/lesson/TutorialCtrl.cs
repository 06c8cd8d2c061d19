using BrassKey.Game.Case.Engine.Control;

namespace BrassKey.Game.Case.Scripts.Lesson;

/// <summary>
/// Teaches the game in its first case. It lies over the case screen and borrows the scene for the first steps. What the
/// player has done it hears from the scene's own triggers.
/// </summary>
public sealed partial class TutorialCtrl : MonoCtrlBase
{
    /// <summary>Seconds in which the player may find the bed alone.</summary>
    private const float timeCold = 15;

    /// <summary>The only word that ends the search for the bed.</summary>
    private const string Bed = "bed";

    /// <summary>The last major step: the lesson is over, and its bar stays.</summary>
    public const int Over = 5;

    [Authored] private RectTransform topConRect { get; set; } = null!;
    [Authored] private ButtonPro skipBtn { get; set; } = null!;
    [Authored] private TextBlend skipText { get; set; } = null!;
    [Authored] private ButtonPro pauseBtn { get; set; } = null!;

    /// <summary>Darkens the case screen.</summary>
    [Authored] private Graphic thisImg { get; set; } = null!;

    /// <summary>Lies over the scene while that is here, and frames it as the case screen does.</summary>
    [Authored] private RectTransform sceneMask { get; set; } = null!;

    /// <summary>Darkens the scene.</summary>
    [Authored] private Graphic decodeMaskImg { get; set; } = null!;
    [Authored] private Rgba bgCol { get; set; } = Rgba.Black;

    private LevelConfigAssetData curLvConfigData = null!;
    private DecodeCtrl DecodeCtrl = null!;
    private DecodePanel DecodePanel = null!;
    private int curStep;
    private int curSubStep;
    private float timmer;
    private bool beginTimmer;

    /// <summary>The case screen has its scene back.</summary>
    private bool inDecode;

    public override void InitLayout()
    {
        Rect.Stretch();
        skipBtn.AddListener(SkipBtnClick);
        pauseBtn.AddListener(PauseBtnClick);
    }

    /// <param name="data">The case's configuration.</param>
    /// <param name="decodeCtrl">The scene of the case.</param>
    /// <param name="decodePanel">The screen it belongs to.</param>
    /// <param name="offTop">What the device takes of the screen's upper edge.</param>
    /// <param name="offScale">The size at which the screen shows the scene.</param>
    public void Init(LevelConfigAssetData data, DecodeCtrl decodeCtrl, DecodePanel decodePanel, float offTop, float offScale)
    {
        (curLvConfigData, DecodeCtrl, DecodePanel) = (data, decodeCtrl, decodePanel);
        skipBtn.Object.Active = true;
        pauseBtn.Object.Active = false;
        topConRect.AnchoredPosition = new Vector2(0, UICommon.TOP_BUTTON_POS_Y - offTop);
        skipText.text = I18n.GetText("Hotel_guide_button_skip");
        Object.Active = true;
        ShowBackdrop(true);
        InitTarget();
        Borrow(offScale);
        decodeCtrl.SetTutorialNextStepCall(TutorialNextStep);
        decodeCtrl.TutorialHideCtrl(true);
        decodePanel.TutorialHideTop(false);
    }

    /// <summary>The scene tells that the player has done something.</summary>
    public void TutorialNextStep(string? value)
    {
        switch (curStep, curSubStep)
        {
            case (3, 7):
                if (value == Bed) ShowStep(4, 2);
                break;
            case (3, 3):
                DecodeRecove();
                ShowStep(3, 4);
                break;
            case (3 or 4, _):
                ShowStep(curStep, curSubStep + 1);
                break;
        }
    }

    protected override void Update()
    {
        // Whoever is carrying it there needn't be shown how.
        if (DecodeCtrl.IsBringing) HandCtrl.Hide();
        if (!beginTimmer) return;
        timmer += GameLoop.StepSeconds;
        if (timmer >= timeCold) ShowStep(4, 1);
    }

    private void SkipBtnClick()
    {
        switch (curStep)
        {
            case >= Over:
                return;
            case 2:
                obj_2_1.Active = false;
                break;
            case 3:
                DecodeRecove();
                ShowBackdrop(false);
                break;
            case 4:
                LetWalk(true);
                break;
        }

        ShowStep(curStep + 1, 1);
    }

    private static void PauseBtnClick() => UIPanelManager._Instance.ShowPanel(UICommon.DECODE_PAUSE_PANEL);

    private void ShowBackdrop(bool show)
    {
        thisImg.Color = show ? bgCol : default;
        thisImg.Touch = show;
    }

    /// <summary>Takes the scene out of the case screen, so that it alone isn't dark.</summary>
    private void Borrow(float scale)
    {
        inDecode = false;
        DecodeCtrl.Object.SetParent(Object, keepPlace: false);
        DecodeCtrl.Object.ToBack();
        var area = DecodeCtrl.GetSceneContent();
        sceneMask.Size = area.Size;
        sceneMask.Scale = new Vector2(scale);
        sceneMask.WorldPosition = area.WorldPosition;
        decodeMaskImg.Color = bgCol;
        DecodeCtrl.Invoke((int)DecodeCommand.ShowCtrlContent, false);
    }

    private void DecodeRecove()
    {
        if (inDecode) return;
        inDecode = true;
        sceneMask.Object.Active = false;
        DecodeCtrl.Object.SetParent(DecodePanel.Object, keepPlace: false);
        DecodeCtrl.Object.ToBack();
        DecodeCtrl.Invoke((int)DecodeCommand.ShowCtrlContent, true);
    }

    private void LetWalk(bool value) => DecodeCtrl.Invoke((int)DecodeCommand.DetectivePause, value);
}
