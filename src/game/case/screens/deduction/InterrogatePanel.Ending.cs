/*
 * Plays the end of an accusation and pays its reward once. PlayEnding sends the questioning away,
 * starts the typed story, opens the final scene and moves the figures. Story and light then run
 * side by side, and when both are done a reading time begins that ends in Pay. GoOn cuts this
 * short, and unpaid keeps the two ways from paying twice. ResetEnding stops the tweens and puts
 * the parts back for another round.
 */
namespace BrassKey.Game.Case.Screens.Deduction;

/// <content>The light goes to whoever it was, and the story is told to its end.</content>
public sealed partial class InterrogatePanel
{
    private const float SuspectY_End = 34;
    private const float Suspect_END_SCALE = 1.2f;
    private const float WIN_CON_SCALE = 0.8f;
    private const float Step = 0.4f;
    private const float ScaleTime = 0.2f;
    private const float LightTime = 0.6f;
    private const float ReadingTime = 1.5f;
    private const int RatePlace = 2;

    private static readonly Rgba maskColor_ori = new(1, 1, 1, 0.3f);
    private static readonly Vector2 MASK_SIZE_ORI = new(924.3845f, 484);
    /// <summary>
    /// Only the height differs from MASK_SIZE_ORI, so the light grows from 484 to 762 without
    /// getting wider.
    /// </summary>
    private static readonly Vector2 MASK_SIZE_END = new(924.3845f, 762);

    /// <summary>The right person was named.</summary>
    private bool solved;
    private bool typing;

    /// <summary>The light stands on whoever it was.</summary>
    private bool lit;

    /// <summary>The coins are still to come.</summary>
    private bool unpaid;

    /// <summary>What stands behind the persons while they are looked at.</summary>
    [Authored] public Image personImg { get; set; } = null!;

    /// <summary>The name and words of a person, and the buttons below.</summary>
    [Authored] public RectTransform signBottom { get; set; } = null!;
    [Authored] public SceneObject topGroup { get; set; } = null!;
    [Authored] public SceneObject winGroup { get; set; } = null!;
    [Authored] public RectTransform finishTran { get; set; } = null!;

    /// <summary>The light on whoever it was.</summary>
    [Authored] public Image maskImg { get; set; } = null!;
    [Authored] public TextBlend winGuideText { get; set; } = null!;
    [Authored] public ButtonPro winBtn { get; set; } = null!;

    /// <summary>
    /// A shift by the whole canvas width takes a thing out of sight on either side.
    /// </summary>
    private static float FarAway => Panels.RealCanvasSize.X;

    private void ResetEnding()
    {
        solved = typing = lit = unpaid = false;
        // Tweens are stopped before anything is put back, or one still running could overwrite the
        // values below. The wait for the coins hangs on maskImg and ends here too.
        foreach (var part in (ReadOnlySpan<SceneObject>)[personImg.Object, questionRow.Object, signBottom.Object, topGroup, winGroup, finishTran.Object, maskImg.Object])
            part.KillTweens();
        pauseBtn.Object.Active = true;
        personImg.Object.Alpha = 1;
        foreach (var part in (ReadOnlySpan<SceneObject>)[personImg.Object, questionRow.Object, signBottom.Object, personArea.Object]) part.Active = true;
        questionRow.AnchoredPosition = questionRow.AnchoredPosition with { X = 0 };
        signBottom.AnchoredPosition = signBottom.AnchoredPosition with { X = 0 };
        topGroup.Active = winGroup.Active = finishTran.Object.Active = false;
        // Undoes LightUp, which moved the figures into finishTran.
        figureLine.Object.SetParent(personArea.Object, keepPlace: false);
        figureLine.Object.ToBack();
    }

    private void PlayEnding()
    {
        clueListDetail.Hide();
        signTran.Object.Active = false;
        personImg.Object.TweenAlpha(0, Step);
        signBottom.TweenX(FarAway, Step);
        // All three tweens take the same time, so the end of this one serves to switch off all
        // three parts.
        questionRow.TweenX(FarAway, Step).OnComplete(() =>
        {
            foreach (var part in (ReadOnlySpan<SceneObject>)[personImg.Object, questionRow.Object, signBottom.Object]) part.Active = false;
        });

        topGroup.Active = winGroup.Active = finishTran.Object.Active = true;
        // Set before the effect starts, because StoryTold clears typing at its end.
        typing = unpaid = true;
        winGuideText.PlayEffect(StoryTold);
        maskImg.Object.Active = false;
        finishTran.Scale = new Vector2(1, WIN_CON_SCALE);
        // The light waits until the scene has its full size, since the figures are moved into it
        // then.
        finishTran.TweenScale(Vector2.One, Step).OnComplete(LightUp);
        topGroup.Alpha = winGroup.Alpha = 0;
        topGroup.TweenAlpha(1, Step);
        winGroup.TweenAlpha(1, Step);
        if (chosen.Count == 1) ShowCulprit(chosen[0]);
        else ShowCulprits();
    }

    private void LightUp()
    {
        pauseBtn.Object.Active = false;
        figureLine.Object.SetParent(finishTran.Object);
        figureLine.Object.SiblingIndex = 1;
        maskImg.Object.Active = true;
        maskImg.Color = maskColor_ori;
        maskImg.Rect.Size = MASK_SIZE_ORI;
        maskImg.TweenAlpha(1, Step);
        // The part runs from 0 to 1; at 0.5 the light is 623 high.
        Tween.Value(maskImg.Object, 0, 1, LightTime, part => maskImg.Rect.Size = Vector2.Lerp(MASK_SIZE_ORI, MASK_SIZE_END, part))
            .SetEase(Ease.OutBack)
            .OnComplete(() =>
            {
                lit = true;
                PayWhenTold();
            });
    }

    /// <summary>The others make room to both sides.</summary>
    private void ShowCulprit(SuspectItem culprit)
    {
        foreach (var figure in figures)
        {
            if (figure == culprit)
            {
                Convict(figure, 0);
                // The culprit goes to the middle, so neither side suggests itself for the sign and
                // chance picks one.
                SlideOut(signs[figure.Index].Rect, Dice.Current.Range(0f, 1f) < 0.5f);
                continue;
            }

            // Whoever stands after the culprit leaves to the right, the others to the left: with
            // culprit 1, figure 0 goes left, 2 and 3 go right.
            SlideOut(figure.Rect, figure.Index > culprit.Index);
            SlideOut(signs[figure.Index].Rect, figure.Index > culprit.Index);
        }
    }

    private void ShowCulprits()
    {
        var places = Places(chosen.Count);
        // Places are given out by index, not in the order of choosing: if 3 was chosen before 1,
        // figure 1 still gets the first place.
        var convicted = chosen.OrderBy(figure => figure.Index).ToList();
        foreach (var figure in figures)
        {
            // IndexOf gives -1 for a figure that wasn't chosen, which fails the pattern and sends
            // it off to the left.
            if (convicted.IndexOf(figure) is >= 0 and var place) Convict(figure, places[place]);
            else SlideOut(figure.Rect, right: false);
            SlideOut(signs[figure.Index].Rect, right: false);
        }
    }

    private static void Convict(SuspectItem figure, float place)
    {
        figure.Rect.TweenPosition(new Vector2(place, SuspectY_End), Step);
        figure.Rect.TweenScale(Suspect_END_SCALE, ScaleTime);
    }

    private static void SlideOut(RectTransform thing, bool right) => thing.TweenX(thing.AnchoredPosition.X + (right ? FarAway : -FarAway), Step);

    private void StoryTold()
    {
        typing = false;
        PayWhenTold();
    }

    /// <summary>The coins would cover the story, so they wait until it could be read.</summary>
    private void PayWhenTold()
    {
        // Called when the story ends and when the light stands; whichever comes last starts the
        // wait. If GoOn has paid meanwhile, the Pay at its end does nothing.
        if (!typing && lit) Tween.Wait(maskImg.Object, ReadingTime, () => Pay());
    }

    /// <summary>Who is in a hurry is paid first.</summary>
    private void GoOn(Action go)
    {
        winGuideText.EffectEnd();
        // When the payment opened something, go is dropped. A later call finds nothing unpaid and
        // runs it.
        if (!Pay()) go();
    }

    /// <returns>Whether something opened over the story.</returns>
    private bool Pay()
    {
        if (!unpaid || listData is null) return false;
        // Cleared before the reward is given, so that no second call can pay again.
        unpaid = false;
        var paid = Cases.LevelReward(command!.lvConfig, listData.index, showPanel: true);
        SkinStoreManager.I.SetTrialMark();
        var asked = listData.index == RatePlace && RatePanel.AskOnce();
        // The advertisement comes only if neither the reward nor the request for a rating opened.
        if (!asked && !paid) SDKManager.ShowInterstitialAds(listData.index);
        return paid || asked;
    }
}
