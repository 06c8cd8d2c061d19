/*
 * Shows the case's goal on a card that types its text, and moves the lesson on when the card is
 * first put away. InitTarget connects the buttons: tarBtn opens the card through ShowTargetDetail,
 * okBtn closes it through CloseTarget, and detail_bgBtn cuts the typing short. effectShow links
 * the last two steps of that path, the start of the typing and the tap that ends it.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Scripts.Lesson;

/// <content>The card that tells what the case is about, and the button that shows it again.</content>
public sealed partial class TutorialCtrl
{
    private const float tar_MAX_SIZE = 80;
    private const float tut_2_1_scale = 0.5f;
    private const float tut_2_1_MAX_SIZE = 590;
    private const float GrowTime = 0.35f;

    [Authored] private ButtonPro tarBtn { get; set; } = null!;
    [Authored] private Image tarImg { get; set; } = null!;
    [Authored] private SceneObject obj_2_1 { get; set; } = null!;
    [Authored] private TextBlend tut_text_2_1_title { get; set; } = null!;
    [Authored] private TextBlend tut_text_2_1_detail { get; set; } = null!;
    [Authored] private TextBlend tut_text_2_1_ok { get; set; } = null!;
    [Authored] private Image tut_img_2_1 { get; set; } = null!;
    [Authored] private ButtonPro okBtn { get; set; } = null!;
    [Authored] private ButtonPro detail_bgBtn { get; set; } = null!;

    /// <summary>The card's text is still being typed.</summary>
    private bool effectShow;

    /// <summary>Puts the card away; the lesson goes on when it was its first time.</summary>
    /// <returns>Whether it was there.</returns>
    public bool CloseTarget()
    {
        if (!obj_2_1.Active) return false;
        obj_2_1.Active = false;
        // Only step 2 waits for the card. When it is opened again later, closing it leaves the
        // lesson where it is.
        if (curStep == 2) ShowStep(3, 1);
        return true;
    }

    private void InitTarget()
    {
        obj_2_1.Active = false;
        if (curLvConfigData.targetStamp is { } stamp) tarImg.Fit(stamp, tar_MAX_SIZE);
        tarBtn.AddListener(() => ShowTargetDetail(curLvConfigData));
        okBtn.AddListener(() => CloseTarget());
        detail_bgBtn.AddListener(DetailEffectEnd);
    }

    private void ShowTargetDetail(LevelConfigAssetData data)
    {
        // A case without a stamp has no card: the button then does nothing.
        if (data.targetStamp is not { } stamp) return;
        obj_2_1.ToFront();
        // A growth still running from an earlier tap must stop before the scale goes back to 0.5.
        obj_2_1.KillTweens();
        obj_2_1.Active = true;
        obj_2_1.Rect.Scale = new Vector2(tut_2_1_scale);
        obj_2_1.Rect.TweenScale(1, GrowTime).SetEase(Ease.OutQuint);
        tut_img_2_1.Fit(stamp, tut_2_1_MAX_SIZE);
        tut_text_2_1_title.text = CaseTexts.Title;
        tut_text_2_1_detail.text = CaseTexts.Goal;
        tut_text_2_1_ok.text = I18n.GetText("Hotel_btn_iknow");
        // Set before the effect starts, so that an effect that ends at once still leaves it false.
        effectShow = true;
        tut_text_2_1_detail.PlayEffect(() => effectShow = false);
    }

    private void DetailEffectEnd()
    {
        if (effectShow) tut_text_2_1_detail.EffectEnd();
    }
}
