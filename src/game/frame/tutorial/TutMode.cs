/*
 * Names the lesson that a caller of Teacher asks for, and serves as the key under which
 * TutorialPanel finds it in its Lessons table. Each member has an entry there, so a new one needs
 * its lesson as well.
 */
namespace BrassKey.Game.Frame.Tutorial;

/// <summary>The lessons that the guide gives.</summary>
public enum TutMode
{
    /// <summary>No lesson; it only keeps fingers away.</summary>
    none = 0,
    winPanel = 1,
    tips = 2,
    openMap = 3,
    capture = 4,
    clueTarget = 5,
    suspectCapture = 6,
    suspectTarget = 7,
    clueReady = 8,
    clueSortDetil = 9,
    clueSortDrag = 10,
    clueSortConfirm = 11,
    interrogate = 12,
    interClue = 13,
    hotel_unlockRoom_Mask = 14,
    hotel_unlockRoom = 15,
    hotel_unlockRoom2 = 16,
    hotel_unlockFurniture = 17,
    hotel_unlockFurniture2 = 18,
    hotel_demand = 19,
    hotel_offline = 20,
    hotel_publicity_click = 21,
    hotel_waiter = 22,
    hotel_enter = 23,
    hotel_task = 24,
    decode_apGuide = 25,
    hotel_display = 26,
    hotel_decodeEnter = 27,
    tavg_normal_option = 28,
    tavg_special_option = 29,
}
