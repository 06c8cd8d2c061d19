namespace BrassKey.Game.Frame.Tutorial;

/// <content>How each lesson goes on.</content>
public sealed partial class TutorialPanel
{
    /// <param name="paras">The lesson, and the things that its next step is about.</param>
    private void GoOn(object?[] paras)
    {
        switch (TutMode, curStep)
        {
            case (TutMode.tips, 2):
                Spotlight(Thing(tutParas, 2), 100, new Vector2(40));
                Guide(-1, tipsPos_spine);
                Say(tips_dir_text, "Case_guide_text_step22", tipsPos_text);
                EventManager.TutorialShow_level_2("6_2");
                break;
            case (TutMode.tips, 3):
                var spot = Thing(tutParas, 3);
                Spotlight(spot, 100, new Vector2(40));
                ClearMask(spot);
                Tap(spot);
                Silence();
                EventManager.TutorialShow_level_2("6_3");
                break;
            case (TutMode.hotel_demand, 2):
                hollowMask.targetRect = null;
                break;
            case (TutMode.hotel_demand, 3):
                var wish = Thing(paras, 1);
                ClearMask(wish);
                Tap(wish);
                Guide(-1, hotel2Pos_spine);
                Say(hotel2dir_text, "Hotel_guide_text_step4", hotel2Pos_text);
                EventManager.TutorialShow_hotel("3_2");
                break;
            case (TutMode.hotel_demand, 4):
                var (coins, scale) = (Thing(paras, 2), Scale(paras, 3));
                Spotlight(coins, Thing(paras, 1).WorldPosition, 100 * scale, new Vector2(450, 180) * scale);
                Tap(coins);
                SayInHotel("Hotel_guide_text_step5", "3_3");
                break;
            case (TutMode.hotel_display, 2):
                scale = Scale(paras, 2);
                Spotlight(Thing(paras, 1), 120 * scale, new Vector2(50 * scale));
                Guide(-1, hotel_waiter_Spine);
                Say(hotel_waiter_dir_text, "Hotel_guide_text_gift3", hotel_waiter_Pos_text);
                EventManager.TutorialShow_hotel("7_2");
                break;
            case (TutMode.hotel_display, 3):
                var bed = Thing(paras, 1);
                ClearMask(bed);
                Tap(bed);
                Guide(-1, hotel_display_Spine);
                Say(hotel_display_dir_text, "Hotel_guide_text_gift3", hotel_display_Pos_text);
                EventManager.TutorialShow_hotel("7_3");
                break;
            case (TutMode.tavg_special_option, 2):
                ExplainOption(Thing(paras, 1), Thing(paras, 2), "Casechat_guide_step3");
                break;
            default:
                if (IsOver()) End();
                break;
        }
    }

    private bool IsOver() => curStep == TutMode switch
    {
        TutMode.tips => 4,
        TutMode.hotel_demand => 5,
        TutMode.hotel_display => 4,
        TutMode.tavg_special_option => 3,
        // Whoever opened these closes them.
        TutMode.none or TutMode.winPanel or TutMode.hotel_unlockRoom_Mask or TutMode.hotel_unlockRoom or TutMode.hotel_unlockRoom2 => 0,
        _ => 2,
    };

    private void End()
    {
        // The lessons of a case are given once in it; the hotel's screens show theirs again soon.
        Close(destroy: TutMode is >= TutMode.tips and <= TutMode.interClue);
        switch (TutMode)
        {
            case TutMode.tips:
                Learn(data => data.decodeLevel_tips = true);
                break;
            case TutMode.openMap:
                Learn(data => data.decodeLevel_map = true);
                break;
            case TutMode.capture:
                Learn(data => data.decodeLevel_capture = true);
                break;
            case TutMode.clueTarget:
                Learn(data => data.decodeLevel_clueTarget = true);
                break;
            case TutMode.suspectCapture:
                Learn(data => data.decodeLevel_suspectCapture = true);
                break;
            case TutMode.suspectTarget:
                Learn(data => data.decodeLevel_suspectTarget = true);
                break;
            case TutMode.clueReady:
                Learn(data => data.decodeLevel_clueReady = true);
                break;
            case TutMode.clueSortDetil:
                Learn(data => data.decodeLevel_clueSortDetail = true);
                break;
            case TutMode.clueSortDrag:
                Learn(data => data.decodeLevel_clueSortDrag = true);
                break;
            case TutMode.clueSortConfirm:
                Learn(data => data.decodeLevel_clueSortConfirm = true);
                break;
            case TutMode.interrogate:
                Learn(data => data.decodeLevel_inter = true);
                break;
            case TutMode.interClue:
                Learn(data => data.decodeLevel_interClue = true);
                break;
            case TutMode.hotel_unlockFurniture:
                Learn(data => data.hotel_unlockFurniture = true);
                break;
            case TutMode.hotel_unlockFurniture2:
                Learn(data => data.hotel_unlockFurniture2 = true);
                break;
            case TutMode.decode_apGuide:
                Learn(data => data.decodeLevel_apGuide = true);
                break;
            case TutMode.tavg_normal_option:
                Learn(data => data.tavg_normal_option = true);
                break;
            case TutMode.tavg_special_option:
                Learn(data => data.tavg_special_option = true);
                break;
        }
    }
}
