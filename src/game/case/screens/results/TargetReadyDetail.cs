/*
 * Fills the heading about a case: the picture comes from the config's stamp, while both texts come
 * from CaseTexts.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Results;

/// <summary>What a case is about, above everything that was found in it.</summary>
public class TargetReadyDetail : MonoBase
{
    private const float MAX_SIZE = 338;

    [Authored] public Image targetImg { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;

    public virtual void InitDisplay(LevelConfigAssetData config)
    {
        // The stamp is optional; without one, targetImg is left as it stands.
        if (config.targetStamp is { } stamp) targetImg.Fit(stamp, MAX_SIZE);
        titleText.text = CaseTexts.Title;
        detailText.text = CaseTexts.Goal;
        detailText.SetLayout(horizontal: false);
    }
}
