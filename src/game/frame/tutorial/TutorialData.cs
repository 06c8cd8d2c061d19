namespace BrassKey.Game.Frame.Tutorial;

/// <summary>What the player has been shown, one flag for each lesson that is given once.</summary>
public sealed class TutorialData
{
    public bool showRatePanel;

    /// <summary>Where the first case's lesson stands.</summary>
    public int DecodeTutStep = 1;
    public int DecodeTutStepSub = 1;

    /// <summary>The first case is won.</summary>
    public bool decodeLevel_1;
    public bool decodeLevel_tips;
    public bool decodeLevel_map;
    public bool decodeLevel_capture;
    public bool decodeLevel_clueTarget;
    public bool decodeLevel_suspectCapture;
    public bool decodeLevel_suspectTarget;
    public bool decodeLevel_clueReady;
    public bool decodeLevel_clueSortDetail;
    public bool decodeLevel_clueSortDrag;
    public bool decodeLevel_clueSortConfirm;
    public bool decodeLevel_interClue;
    public bool decodeLevel_inter;
    public bool decodeLevel_apGuide;

    /// <summary>The tab of the cases is open.</summary>
    public bool decode_Open;

    /// <summary>The tab of the hotel is open.</summary>
    public bool hotel_enter;

    /// <summary>The comic that introduces the hotel was closed once.</summary>
    public bool hotel_enter2;
    public bool hotel_unlockRoom;
    public bool hotel_unlockFurniture;
    public bool hotel_unlockFurniture2;
    public bool hotel_demand;
    public bool hotel_coin;
    public bool hotel_publicity_click;
    public bool hotel_task;
    public bool hotel_offline;
    public bool hotel_waiter;

    /// <summary>The player may decorate.</summary>
    public bool hotel_display;

    /// <summary>The player was shown how to decorate.</summary>
    public bool hotel_display2;
    public bool showQuestionnaire;

    /// <summary>The questionnaire was answered.</summary>
    public bool hotel_questionnaire;
    public bool hotel_questionBtnShow;
    public bool tavg_normal_option;
    public bool tavg_special_option;
    public int TutStep = 1;
}
