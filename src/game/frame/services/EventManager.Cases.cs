/*
 * Reports to analytics how the player gets on in cases, their lessons and comics. Most methods
 * build a flag from a prefix and the case, step or comic key, and hand it to Once with the event,
 * its label and the value to send. DecodeSucess takes its flag through MarkKey instead, since
 * several events hang on it. The two Depth methods ask no flag and report at every call.
 */
namespace BrassKey.Game.Frame.Services;

/// <content>Cases, their lessons and comics.</content>
public static partial class EventManager
{
    private const string CaseEvent = "kd_game_decode_all";
    private const string IdentityEvent = "kd_game_decode_identity_all";
    private const string LessonEvent = "kd_game_lead";

    // The lessons of all cases share their keys: a step that two of them have is reported for the first.
    public static void TutorialShow_level_1(string step) => Once($"tutorialShowKey_{step}", LessonEvent, "decode_lead1", step);

    public static void TutorialShow_level_2(string step) => Once($"tutorialShowKey_{step}", LessonEvent, "decode_lead2", step);

    public static void TutorialShow_level_3(string step) => Once($"tutorialShowKey_{step}", LessonEvent, "decode_lead3", step);

    public static void identity_show(string id) => Once($"decode_identity_SHOW_{id}", IdentityEvent, "decode_identity_enter", id);

    public static void identity_sucess(string id) =>
        Once($"decode_identity_SUCESS_{id}", IdentityEvent, "decode_identity_Success", id);

    /// <summary>
    /// The flag joins case and hint, so the same hint counts anew in another case: hint "b" of case
    /// "a" is sent as "a_b".
    /// </summary>
    public static void HintShow(string lvKey, string key) =>
        Once($"hintShowKey_{lvKey}_{key}", CaseEvent, "decode_hintdetail", $"{lvKey}_{key}");

    /// <summary>
    /// Shares flags with HintShow: a step named like a hint of the same case is reported only if
    /// that hint was not.
    /// </summary>
    public static void HintStep(string lvKey, string step) => HintShow(lvKey, step);

    public static void DecodeEnter(string lvKey) => Once($"decodeEnter_{lvKey}", CaseEvent, "decode_enter", lvKey);

    public static void DecodeExit(string lvKey) => Once($"decodeExit_{lvKey}", CaseEvent, "decode_resume", lvKey);

    public static void DecodeLose(string lvKey) => Once($"decodeLose_{lvKey}", CaseEvent, "decode_fail", lvKey);

    public static void DecodeRestart(string lvKey) => Once($"decodeRestart_{lvKey}", CaseEvent, "decode_refresh", lvKey);

    public static void DecodeSkip(string lvKey) => Once($"decodeSkip_{lvKey}", CaseEvent, "decode_skip", lvKey);

    public static void DecodeSucess(string lvKey, int tipCount)
    {
        // One flag guards all three events below; asking it for each would let only the first
        // through.
        if (!MarkKey($"decodeSucess_{lvKey}")) return;
        SDKManager.OnEvent_UMeng(CaseEvent, tipCount > 0 ? "decode_fin_withint" : "decode_fin_nohint", lvKey);
        SDKManager.OnEvent_UMeng(CaseEvent, "decode_fin", lvKey);
        SDKManager.OnEvent_UMeng(CaseEvent, "dencode_hint", $"{lvKey}_{tipCount}");
    }

    public static void ComicEnter(string key) => Once($"ComicEnter_{key}", CaseEvent, "decode_chapterEN", key);

    /// <summary>
    /// Both outcomes share one flag, so a comic that failed first is not reported as finished
    /// later.
    /// </summary>
    public static void ComicExit(string key, bool success) =>
        Once($"ComicExit_{key}", CaseEvent, success ? "decode_chapterFin" : "decode_chapterFail", key);

    /// <param name="state">1 when a case begins, 2 when it ends.</param>
    /// <param name="index">Its place in the list, from 0.</param>
    /// <param name="lvKey">Its key.</param>
    /// <param name="finishType">How it ended.</param>
    public static void DepthDecodeEnter(int state, int index, string lvKey, int finishType)
    {
        // Written at each call and not asked here, so it doesn't hold back the report below.
        Store.SetInt($"DepthDecodeEnterLv_{lvKey}", 1);
        // Places are reported from 1, so index 0 goes out as 1.
        SDKManager.OnEvent_Depth_Level(state, index + 1, lvKey, finishType, null, 0);
    }

    public static void DepthDecodeExit(int state, int index, string lvKey, int finishType, string[]? hints)
    {
        Store.SetInt($"DepthDecodeExitLv_{lvKey}", 1);
        SDKManager.OnEvent_Depth_Level(state, index + 1, lvKey, finishType, hints, 0);
    }
}
