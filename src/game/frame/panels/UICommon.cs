/*
 * Gives callers one spelling for the strings by which UIPanelManager shows, hides and messages
 * panels, so that the caller who opens a panel and the one who notifies it mean the same one. The
 * lists below are built from these constants: one ranks the popups that come by themselves, two
 * say what closes with the hotel or with a case. A panel that belongs to either place has to be
 * entered in its list as well as named here. The layout measures are fixed numbers, except the
 * lower bar's height, which asks the manager for the safe area at each read.
 */
namespace BrassKey.Game.Frame.Panels;

/// <summary>The names by which most panels are asked for, and the measures they share.</summary>
public static class UICommon
{
    /// <summary>
    /// Stands in neither exit list, so leaving the hotel or a case doesn't close it through them.
    /// PropertyRefresh sends it two messages, one for the wallet and one for the stars.
    /// </summary>
    public const string MAIN_PANEL = "MainPanel";
    public const string LEVEL_PANEL = "LevelPanel";
    public const string HOTEL_PANEL = "HotelPanel";
    /// <summary>
    /// Comes after the clue, win and interrogation panels in DECODE_EXIT_PANELS, whereas
    /// HOTEL_PANEL is the first to close in its own list.
    /// </summary>
    public const string DECODE_PANEL = "DecodePanel";
    public const string INTERROGATE_PANEL = "InterrogatePanel";
    /// <summary>
    /// The value lacks the constant's DECODE prefix, as with the target and suspect panels below,
    /// so a name can't be worked out from its constant.
    /// </summary>
    public const string DECODE_SUBLEVEL_PANEL = "SubLevelPanel";
    public const string DECODE_TARGET_DETAIL_PANEL = "TargetDetailPanel";
    public const string WIN_PANEL = "WinPanel";
    public const string LOSE_PANEL = "LosePanel";
    public const string CLUE_PANEL = "CluePanel";
    public const string DECODE_TARGET_CLUE_DETAIL_PANEL = "TargetClueDetailPanel";
    public const string DECODE_SUSPECT_DETAIL_PANEL = "SuspectDetailPanel";
    public const string DECODE_PAUSE_PANEL = "DecodePausePanel";
    public const string DECODE_RESTART_PANEL = "DecodeRestartPanel";
    public const string MULTI_TARGET_DETAIL_PANEL = "MultiTargetDetailPanel";
    public const string CLUE_READY_PANEL = "ClueReadyPanel";
    public const string CLUE_SORTOUT_PANEL = "ClueSortOutPanel";
    public const string CLUE_RESULT_PANEL = "ClueResultPanel";
    /// <summary>
    /// ShowStorePanel opens this during a case and hands it the section and the banner flag;
    /// diamonds and Ap go to their guide panels instead.
    /// </summary>
    public const string DECODE_STORE_PANEL = "DecodeStorePanel";
    public const string COMIC_PANEL = "ComicPanel";
    public const string TIME_LIMIT_PANEL = "TimeLimitPanel";
    public const string TIME_OUT_PANEL = "TimeOutPanel";
    public const string TIME_FREE_PANEL = "TimeFreePanel";
    public const string TIME_BUBBLE_PANEL = "TimeBubblePanel";
    public const string HOTEL_SERVICE_PANEL = "HotelServicesPanel";
    public const string WAITER_PANEL = "WaiterPanel";
    /// <summary>
    /// ShowTips passes the text first and the mode second, so the panel has to take them in that
    /// order.
    /// </summary>
    public const string TIPS_PANEL = "TipsPanel";
    public const string HOTEL_DISPLAY_PANEL = "HotelDisplayPanel";
    public const string SETTING_PANEL = "SettingPanel";
    /// <summary>
    /// The store outside a case. Before it opens, the skin store is told to leave and the main
    /// screen that the store has opened.
    /// </summary>
    public const string STORE_PANEL = "StorePanel";
    public const string TASK_PURE_PANEL = "TaskPurePanel";
    /// <summary>
    /// The doubled T is only in the constant; the string has the usual spelling, and the string is
    /// what counts at run time.
    /// </summary>
    public const string ILLUSTTRATED_PANEL = "IllustratedPanel";
    public const string FREEZE_PANEL = "FreezePanel";
    /// <summary>
    /// ShowLoading casts what this name opens to LoadingPanel, so the name must lead to a panel of
    /// that type. EndLoading destroys the panel when it hides it.
    /// </summary>
    public const string LOADING_PANEL = "LoadingPanel";
    public const string LANGUAGE_PANEL = "LanguagePanel";
    public const string NOTOPEN_PANEL = "NotOpenPanel";
    public const string REWARD_PANEL = "RewardPanel";
    /// <summary>
    /// The one name in both exit lists, since a lesson can run in the hotel or in a case. While it
    /// is shown, ShowNews stays silent.
    /// </summary>
    public const string TUTORIAL_PANEL = "TutorialPanel";
    public const string RATE_PANEL = "RatePanel";
    public const string EXIT_PANEL = "ExitPanel";
    public const string AP_GUIDE_PANEL = "APGuidePanel";
    public const string FURNITURE_OPEN_PANEL = "FurnitureOpenPanel";
    public const string FURNITURE_PREVIEW_PANEL = "FurniturePreviewPanel";
    public const string SERVICES_UNLOCK_PANEL = "ServicesUnlockPanel";
    /// <summary>
    /// First in POPWINDOWS, so it precedes the sign-in and level-up popups when they come together;
    /// it also closes with the hotel.
    /// </summary>
    public const string OFFLINE_PANEL = "OfflinePanel";
    public const string MULTI_REWARD_PANEL = "MultiRewardPanel";
    public const string HOTEL_EVENT_PANEL = "HotelEventPanel";
    public const string TIPS_REWARD_PANEL = "TipsRewardPanel";
    public const string FURNITURE_GIFT_PANEL = "FurnitureGiftPanel";
    public const string VISITOR_UNLOCK_PANEL = "VisitorUnlockPanel";
    public const string HOTEL_UNLOCK_PANEL = "HotelUnlockPanel";
    public const string BOX_REWARD_PANEL = "BoxRewardPanel";
    public const string STAR_LEVEL_UP_PANEL = "StarLevelUpPanel";
    public const string DIAMOND_GUIDE_PANEL = "DiamondGuidePanel";
    public const string QUESTIONNAIRE_PANEL = "QuestionnairePanel";
    public const string SKIN_STORE_PANEL = "SkinStorePanel";
    public const string SKIN_STORE_EXIT_PANEL = "SkinStoreExitPanel";
    public const string SKIN_STORE_NEW_PANEL = "SkinStoreNewPanel";
    public const string SKIN_STORE_TRIAL_PANEL = "SkinStoreTrialPanel";
    public const string SKIN_STORE_WEAR_PANEL = "SkinStoreWearPanel";
    public const string COMPENSATE_PANEL = "CompensatePanel";
    public const string SERVICE_GET_PANEL = "ServiceGetPanel";
    public const string SIGN_IN_PANEL = "SignInPanel";
    public const string SIGN_IN_TWO_PANEL = "SignInTwoPanel";
    public const string TAVG_PANEL = "TAVGPanel";
    public const string MURDER_UNLOCK_PANEL = "MurderUnlockPanel";
    public const string HOTEL_PLANT_PANEL = "HotelPlantPanel";
    public const string PLANT_OPERATE_PANEL = "PlantOperatePanel";
    public const string SOCIAL_PANEL = "SocialPanel";
    public const string WECHAT_PANEL = "WeChatPanel";
    public const string TAVG_FINISH_PANEL = "TAVGFinishPanel";
    public const string TAVG_IMAGE_PANEL = "TAVGImagePanel";
    public const string TAVG_SKIP_PANEL = "TAVGSkipPanel";

    /// <summary>
    /// A format string with one slot: filled with STORE_PANEL it gives "UIPanel/StorePanel".
    /// </summary>
    public const string PANEL_PATH = "UIPanel/{0}";

    /// <summary>
    /// Y grows upwards, as SlideIn shows by rising from -restHeight to restHeight; negative values
    /// here therefore point down and positive ones up.
    /// </summary>
    public const float TOP_POS_Y = -120;
    public const float BOTTOM_POS_Y = 240;
    public const float TOP_BUTTON_POS_Y = -77.5f;
    public const float BOTTOM_POS_Y_2 = 155;
    /// <summary>
    /// MAIN_BOTTOM_HEIGHT repeats this 158 as a number of its own, so a change here doesn't reach
    /// it. That one also adds the safe area: with a margin of 30 it gives 188, while this stays
    /// 158.
    /// </summary>
    public const float MAIN_TOP_HEIGHT = 158;
    public const float HOTEL_OPERATE_HEIGHT = 860;
    public const float HOTEL_OPERATE_HEIGHT_MIN = 711;

    /// <summary>Popups that come by themselves, in the order in which the player sees what came together.</summary>
    public static readonly IReadOnlyList<string> POPWINDOWS =
    [
        OFFLINE_PANEL, SIGN_IN_PANEL, SIGN_IN_TWO_PANEL, STAR_LEVEL_UP_PANEL, VISITOR_UNLOCK_PANEL,
        SKIN_STORE_TRIAL_PANEL,
    ];

    /// <summary>What closes with the hotel, in this order.</summary>
    public static readonly IReadOnlyList<string> HOTEL_EXIT_PANELS =
    [
        HOTEL_PANEL, STORE_PANEL, ILLUSTTRATED_PANEL, SETTING_PANEL, TASK_PURE_PANEL, HOTEL_DISPLAY_PANEL, WAITER_PANEL,
        OFFLINE_PANEL, NOTOPEN_PANEL, HOTEL_SERVICE_PANEL, SERVICES_UNLOCK_PANEL, HOTEL_EVENT_PANEL, LANGUAGE_PANEL,
        FREEZE_PANEL, TUTORIAL_PANEL, EXIT_PANEL, FURNITURE_OPEN_PANEL, VISITOR_UNLOCK_PANEL, STAR_LEVEL_UP_PANEL,
        SERVICE_GET_PANEL, SKIN_STORE_PANEL, SKIN_STORE_EXIT_PANEL, SKIN_STORE_NEW_PANEL, SKIN_STORE_TRIAL_PANEL,
        SKIN_STORE_WEAR_PANEL, SOCIAL_PANEL, WECHAT_PANEL, HOTEL_PLANT_PANEL, PLANT_OPERATE_PANEL, FURNITURE_PREVIEW_PANEL,
    ];

    /// <summary>What closes with a case, in this order.</summary>
    public static readonly IReadOnlyList<string> DECODE_EXIT_PANELS =
    [
        DECODE_TARGET_DETAIL_PANEL, DECODE_RESTART_PANEL, DECODE_PAUSE_PANEL, DECODE_TARGET_CLUE_DETAIL_PANEL,
        DECODE_SUSPECT_DETAIL_PANEL, DECODE_SUBLEVEL_PANEL, LOSE_PANEL, CLUE_PANEL, WIN_PANEL, INTERROGATE_PANEL,
        CLUE_READY_PANEL, CLUE_SORTOUT_PANEL, TUTORIAL_PANEL, DECODE_PANEL, BOX_REWARD_PANEL, MULTI_REWARD_PANEL,
        CLUE_RESULT_PANEL, MULTI_TARGET_DETAIL_PANEL, TAVG_FINISH_PANEL, TAVG_IMAGE_PANEL, TAVG_SKIP_PANEL, TIME_LIMIT_PANEL,
        TIME_OUT_PANEL, TIME_BUBBLE_PANEL, TIME_FREE_PANEL, TAVG_PANEL,
    ];

    /// <summary>The height of the main screen's lower bar, with the screen's own margin below it.</summary>
    public static float MAIN_BOTTOM_HEIGHT => 158 + UIPanelManager._Instance.GetSafeAreaBottom();
}
