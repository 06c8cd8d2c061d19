/*
 * Holds layout data for the tutorial bubble and guide as plain settable properties, with no logic
 * of its own. Entries with a common prefix belong together, usually as a set of three: a
 * Direction, a transform for the bubble's text and one for the guide. Some sets are smaller, so
 * don't count on all three being there. The transforms start as null, and `null!` only quiets the
 * compiler, so they must be assigned before anything reads them.
 */
namespace BrassKey.Game.Frame.Tutorial;

/// <content>For each lesson the side of the bubble that points at the guide, the bubble's place, and the guide's.</content>
public sealed partial class TutorialPanel
{
    /// <summary>
    /// A bubble's direction must be set before its text is written, since TutorialTextCtrl.Fit
    /// picks frame and height by it. Left and Right take the first sprite, LowerLeft and LowerRight
    /// the second. Without a button, a text 100 high gives a bubble of 240 at the sides and 260
    /// below.
    /// </summary>
    [Authored]
    public Direction winPanel_dir_text { get; set; }

    /// <summary>
    /// What a bubble's position means depends on its pivot, which Init sets from the edge first:
    /// with None or Down it is the middle of the lower edge, so longer text grows upwards.
    /// </summary>
    [Authored]
    public RectTransform winPanelPos_text { get; set; } = null!;

    /// <summary>
    /// Say mirrors the guide when her X is above 0, so that she faces the middle; at exactly 0 she
    /// stays unmirrored.
    /// </summary>
    [Authored]
    public RectTransform winPanel_pos_spine { get; set; } = null!;

    [Authored]
    public Direction tips_dir_text { get; set; }

    [Authored]
    public RectTransform tipsPos_text { get; set; } = null!;

    [Authored]
    public RectTransform tipsPos_spine { get; set; } = null!;

    [Authored]
    public Direction map_dir_text { get; set; }

    [Authored]
    public RectTransform mapPos_text { get; set; } = null!;

    [Authored]
    public RectTransform mapPos_spine { get; set; } = null!;

    [Authored]
    public Direction capture_dir_text { get; set; }

    [Authored]
    public RectTransform capturePos_text { get; set; } = null!;

    [Authored]
    public RectTransform capturePos_spine { get; set; } = null!;

    [Authored]
    public Direction clueTarget_dir_text { get; set; }

    [Authored]
    public RectTransform clueTargetPos_text { get; set; } = null!;

    [Authored]
    public RectTransform clueTargetPos_spine { get; set; } = null!;

    [Authored]
    public Direction suspectCap_dir_text { get; set; }

    [Authored]
    public RectTransform suspectCapPos_text { get; set; } = null!;

    [Authored]
    public RectTransform suspectCapPos_spine { get; set; } = null!;

    [Authored]
    public Direction suspectTar_dir_text { get; set; }

    [Authored]
    public RectTransform suspectTarPos_text { get; set; } = null!;

    [Authored]
    public RectTransform suspectTarPos_spine { get; set; } = null!;

    [Authored]
    public Direction clueReady_dir_text { get; set; }

    [Authored]
    public RectTransform clueReadyPos_text { get; set; } = null!;

    [Authored]
    public RectTransform clueReadyPos_spine { get; set; } = null!;

    [Authored]
    public Direction clueSortD_dir_text { get; set; }

    [Authored]
    public RectTransform clueSortDPos_text { get; set; } = null!;

    [Authored]
    public RectTransform clueSortDPos_spine { get; set; } = null!;

    [Authored]
    public Direction clueSortDrag_dir_text { get; set; }

    [Authored]
    public RectTransform clueSortDragPos_text { get; set; } = null!;

    [Authored]
    public RectTransform clueSortDragPos_spine { get; set; } = null!;

    [Authored]
    public Direction interClue_dir_text { get; set; }

    [Authored]
    public RectTransform interCluePos_text { get; set; } = null!;

    [Authored]
    public RectTransform interCluePos_spine { get; set; } = null!;

    [Authored]
    public Direction inter_dir_text { get; set; }

    [Authored]
    public RectTransform interPos_text { get; set; } = null!;

    [Authored]
    public RectTransform interPos_spine { get; set; } = null!;

    /// <summary>
    /// From here to decode_apGuidedir_text no underscore stands before "dir", so a search for
    /// "_dir_text" misses these names.
    /// </summary>
    [Authored]
    public Direction hotel1dir_text { get; set; }

    [Authored]
    public RectTransform hotel1Pos_text { get; set; } = null!;

    [Authored]
    public RectTransform hotel1Pos_spine { get; set; } = null!;

    [Authored]
    public Direction hotel2dir_text { get; set; }

    [Authored]
    public RectTransform hotel2Pos_text { get; set; } = null!;

    [Authored]
    public RectTransform hotel2Pos_spine { get; set; } = null!;

    /// <summary>
    /// This set and the next two have no transform for the guide. Say switches the skeleton off for
    /// a place without a guide.
    /// </summary>
    [Authored]
    public Direction hotelEnterdir_text { get; set; }

    [Authored]
    public RectTransform hotelEnterPos_text { get; set; } = null!;

    [Authored]
    public Direction hotelDecodeEnterdir_text { get; set; }

    [Authored]
    public RectTransform hotelDecodeEnterPos_text { get; set; } = null!;

    [Authored]
    public Direction hotelTaskdir_text { get; set; }

    [Authored]
    public RectTransform hotelTaskPos_text { get; set; } = null!;

    [Authored]
    public Direction decode_apGuidedir_text { get; set; }

    [Authored]
    public RectTransform decode_apGuidePos_text { get; set; } = null!;

    [Authored]
    public RectTransform decode_apGuide_Spine { get; set; } = null!;

    [Authored]
    public Direction hotel_waiter_dir_text { get; set; }

    [Authored]
    public RectTransform hotel_waiter_Pos_text { get; set; } = null!;

    [Authored]
    public RectTransform hotel_waiter_Spine { get; set; } = null!;

    [Authored]
    public Direction hotel_display_dir_text { get; set; }

    [Authored]
    public RectTransform hotel_display_Pos_text { get; set; } = null!;

    [Authored]
    public RectTransform hotel_display_Spine { get; set; } = null!;

    /// <summary>
    /// Stands alone: this prefix has neither a direction nor a bubble transform.
    /// </summary>
    [Authored]
    public RectTransform tavg_normal_pos_spine { get; set; } = null!;

    /// <summary>
    /// Has only a direction, with no transform to go with it.
    /// </summary>
    [Authored]
    public Direction tavg_option_dir_text { get; set; }
}
