using BrassKey.Game.Case.Engine.Paths;

namespace BrassKey.Game.Frame.Tutorial;

/// <content>How each lesson begins.</content>
public sealed partial class TutorialPanel
{
    private static readonly Vector2 tips_cornerSize = new(80, 0);
    private static readonly Vector2 inter_cornerSize = new(0, 100);

    /// <summary>Half the straight edges of the hole round a long button.</summary>
    private static readonly Vector2 ButtonCorner = new(200, 0);

    private void BeginLesson()
    {
        switch (TutMode)
        {
            case TutMode.none or TutMode.hotel_unlockRoom_Mask:
                ClearMask(null);
                Silence();
                break;
            case <= TutMode.interClue or TutMode.decode_apGuide:
                BeginCaseLesson();
                break;
            case TutMode.tavg_normal_option or TutMode.tavg_special_option:
                BeginStoryLesson();
                break;
            default:
                BeginHotelLesson();
                break;
        }
    }

    private void BeginCaseLesson()
    {
        topCon.Object.Active = TutMode is >= TutMode.capture and <= TutMode.clueSortConfirm;
        if (TutMode == TutMode.winPanel)
        {
            HideMask();
            Guide(-1, winPanel_pos_spine);
            Say(winPanel_dir_text, "Case_guide_text_step18", winPanelPos_text);
            EventManager.TutorialShow_level_1("5_1");
            return;
        }

        var target = Thing(tutParas, 1);
        switch (TutMode)
        {
            case TutMode.tips:
                Spotlight(target, 100, tips_cornerSize);
                Guide(-1, tipsPos_spine);
                Say(tips_dir_text, "Case_guide_text_step21", tipsPos_text);
                EventManager.TutorialShow_level_2("6_1");
                break;
            case TutMode.openMap:
                Spotlight(target, 100);
                Guide(1, mapPos_spine);
                Say(map_dir_text, "Case_guide_text_map", mapPos_text);
                EventManager.TutorialShow_level_3("12_1");
                break;
            case TutMode.capture:
                Spotlight(target, 150);
                Guide(-1, capturePos_spine);
                Say(capture_dir_text, "Case_guide_murder_text_step1", capturePos_text);
                KeepAboveBanner(capturePos_text);
                EventManager.TutorialShow_level_3("7_1");
                break;
            case TutMode.clueTarget:
                Spotlight(target, 100);
                Guide(1, clueTargetPos_spine);
                Say(clueTarget_dir_text, "Case_guide_murder_text_step2", clueTargetPos_text);
                EventManager.TutorialShow_level_3("8_1");
                break;
            case TutMode.suspectCapture:
                Spotlight(target, 100);
                Guide(-1, suspectCapPos_spine);
                Say(suspectCap_dir_text, "Case_guide_identity_text_step1", suspectCapPos_text);
                KeepAboveBanner(suspectCapPos_text);
                EventManager.TutorialShow_level_3("9_1");
                break;
            case TutMode.suspectTarget:
                Spotlight(target, 100);
                Guide(1, suspectTarPos_spine);
                Say(suspectTar_dir_text, "Case_guide_identity_text_step2", suspectTarPos_text, SceneTargetDir.Up);
                EventManager.TutorialShow_level_3("9_2");
                break;
            case TutMode.clueReady:
                Spotlight(target, 80, ButtonCorner);
                Guide(-1, clueReadyPos_spine);
                Say(clueReady_dir_text, "Case_guide_identity_text_step4", clueReadyPos_text);
                KeepAboveBanner(clueReadyPos_text);
                EventManager.TutorialShow_level_3("10_1");
                break;
            case TutMode.clueSortDetil:
                Spotlight(target, 100);
                Guide(-1, clueSortDPos_spine);
                Say(clueSortD_dir_text, "Case_guide_identity_text_step5", clueSortDPos_text);
                KeepAboveBanner(clueSortDPos_text);
                EventManager.TutorialShow_level_3("10_2");
                break;
            case TutMode.clueSortDrag:
                Spotlight(target, 100);
                TutorialHandCtrl.Play(target.WorldPosition, Thing(tutParas, 2).WorldPosition);
                Guide(-1, clueSortDragPos_spine);
                Say(clueSortDrag_dir_text, "Case_guide_identity_text_step6", clueSortDragPos_text);
                KeepAboveBanner(clueSortDragPos_text);
                EventManager.TutorialShow_level_3("10_3");
                break;
            case TutMode.clueSortConfirm:
                Spotlight(target, 80, ButtonCorner);
                Tap(target);
                Silence();
                EventManager.TutorialShow_level_3("10_4");
                break;
            case TutMode.interrogate:
                Spotlight(target, target.WorldPosition + new Vector2(0, target.Height / 2), 200, inter_cornerSize);
                Guide(1, interPos_spine);
                Say(inter_dir_text, "Case_guide_murder_text_step6", interPos_text);
                KeepAboveBanner(interPos_text);
                EventManager.TutorialShow_level_3("11_2");
                break;
            case TutMode.interClue:
                Spotlight(target, 120);
                Guide(1, interCluePos_spine);
                Say(interClue_dir_text, "Case_guide_murder_text_step5", interCluePos_text);
                EventManager.TutorialShow_level_3("11_1");
                break;
            case TutMode.decode_apGuide:
                Spotlight(target, 80, ButtonCorner);
                Tap(target);
                Guide(-1, decode_apGuide_Spine);
                Say(decode_apGuidedir_text, "Case_guide_text_energy", decode_apGuidePos_text);
                EventManager.TutorialShow_level_3("13_1");
                break;
        }
    }

    private void BeginStoryLesson()
    {
        var option = Thing(tutParas, 1);
        if (TutMode == TutMode.tavg_special_option)
        {
            Guide(-1, tavg_normal_pos_spine);
            ExplainOption(option, Thing(tutParas, 2), "Casechat_guide_step2");
            return;
        }

        topCon.Object.Active = true;
        Spotlight(option, option.WorldPosition - new Vector2(0, option.Height / 2), 100, option.Size * 0.4f);
        Tap(option.WorldPosition + (option.Size * new Vector2(0.3f, -0.5f)));
        Guide(-1, tavg_normal_pos_spine);
        Say(tavg_option_dir_text, "Casechat_guide_step1");
        tutorialText.Rect.WorldPosition = option.WorldPosition + new Vector2(0, 40);
    }

    /// <summary>Says something about a reply, from the left edge of the screen and above a certain thing.</summary>
    private void ExplainOption(RectTransform option, RectTransform below, string id)
    {
        Spotlight(option, 30, option.Size / 2);
        Say(tavg_option_dir_text, id);
        var bubble = tutorialText.Rect;
        bubble.WorldPosition = new Vector2(0, below.WorldPosition.Y + 30);
        bubble.AnchoredPosition += new Vector2(bubble.Width / 2, 0);
    }

    private void BeginHotelLesson()
    {
        var target = Thing(tutParas, 1);
        switch (TutMode)
        {
            case TutMode.hotel_unlockRoom:
                ShowRoom("Hotel_guide_text_step1", "2_1");
                break;
            case TutMode.hotel_unlockRoom2:
                ShowRoom("Hotel_guide_text_step2", "2_2");
                break;
            case TutMode.hotel_unlockFurniture:
                ShowRoom("Hotel_guide_text_step13", "2_3");
                break;
            case TutMode.hotel_unlockFurniture2:
                ClearMask(target);
                Tap(target);
                SayInHotel("Hotel_guide_text_step13", "2_4");
                break;
            case TutMode.hotel_demand:
                var (bubble, scale) = (Thing(tutParas, 2), Scale(tutParas, 3));
                var middle = new Vector2(UIPanelManager._Instance.FixRectWithHotel(100), UIPanelManager._Instance.FixRectWithHotel(130));
                Spotlight(bubble, target.WorldPosition + middle, 100 * scale, new Vector2(100 * scale));
                Tap(bubble);
                SayInHotel("Hotel_guide_text_step3", "3_1");
                break;
            case TutMode.hotel_offline:
                scale = Scale(tutParas, 3);
                Spotlight(target, Thing(tutParas, 2).WorldPosition, 100 * scale, new Vector2(20 * scale));
                SayInHotel("Hotel_guide_text_step14", "4_1");
                break;
            case TutMode.hotel_publicity_click:
                Spotlight(target, 140);
                hollowMask.SetTarget(hollowMask.origin + new Vector2(0, 80), 140, 55);
                Guide(-1, hotel2Pos_spine);
                Say(hotel2dir_text, "Hotel_guide_text_guest", hotel2Pos_text);
                EventManager.TutorialShow_hotel("5_1");
                break;
            case TutMode.hotel_waiter:
                Spotlight(target, 100 * Scale(tutParas, 2));
                Guide(-1, hotel_waiter_Spine);
                Say(hotel_waiter_dir_text, "Hotel_guide_text_service", hotel_waiter_Pos_text);
                EventManager.TutorialShow_hotel("4_2");
                break;
            case TutMode.hotel_enter:
                HideMask();
                HideGuide();
                Say(hotelEnterdir_text, "Hotel_guide_text_tohotel", hotelEnterPos_text);
                EventManager.TutorialShow_hotel("1_1");
                break;
            case TutMode.hotel_task:
                HideMask();
                HideGuide();
                Say(hotelTaskdir_text, "Main_text_test2", SceneTargetDir.Up);
                tutorialText.Rect.WorldPosition = new Vector2(
                    hotelTaskPos_text.WorldPosition.X, target.WorldPosition.Y + UIPanelManager._Instance.FixRectWithCanvas(200));
                EventManager.TutorialShow_hotel("6_1");
                break;
            case TutMode.hotel_display:
                Spotlight(target, 120);
                Guide(-1, hotel_waiter_Spine);
                Say(hotel_waiter_dir_text, "Hotel_guide_text_gift2", hotel_waiter_Pos_text);
                EventManager.TutorialShow_hotel("7_1");
                break;
            case TutMode.hotel_decodeEnter:
                Spotlight(target, 100, new Vector2(20));
                HideGuide();
                Say(hotelDecodeEnterdir_text, "Case_text_guideconnect", hotelDecodeEnterPos_text);
                EventManager.TutorialShow_hotel("8_1");
                break;
        }
    }

    /// <summary>Lights a room, in the middle of which something is to be touched.</summary>
    private void ShowRoom(string id, string report)
    {
        var (target, scale) = (Thing(tutParas, 2), Scale(tutParas, 3));
        Spotlight(target, Thing(tutParas, 1).WorldPosition, 100 * scale, new Vector2(440, 180) * scale);
        Tap(target);
        SayInHotel(id, report);
    }

    private void SayInHotel(string id, string report)
    {
        Guide(-1, hotel1Pos_spine);
        Say(hotel1dir_text, id, hotel1Pos_text);
        EventManager.TutorialShow_hotel(report);
    }
}
