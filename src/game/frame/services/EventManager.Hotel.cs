/*
 * Reports the hotel's progress: stars, rooms, furniture, wishes, lessons and tasks. Most reports
 * go through Once under a flag made from the thing's id, while a wish's flag is taken away again
 * when it is granted, so that showing and granting alternate.
 */
namespace BrassKey.Game.Frame.Services;

/// <content>The hotel.</content>
public static partial class EventManager
{
    private const string RoomEvent = "kd_game_hotel_room";
    private const string ServiceEvent = "kd_game_hotel_match";
    private const string TaskEvent = "kd_game_hotel_test";

    public static void StarLv(int lv) => Once($"HotelStarLv_{lv}", "kd_star", "starLevel", lv);

    public static void RoomUnlock(RoomSaveData room) => Once($"roomUnlockKey_{room.ID}", RoomEvent, "floor", room.ID);

    public static void RoomFurnitureBuy(RoomSaveData room, FurnitureSaveData furniture)
    {
        // Room and furniture type make up the flag, so the same type in another room is reported
        // too.
        var bought = $"{room.ID}_{furniture.FurnitureType}";
        Once($"roomFurnitureBuyKey_{bought}", RoomEvent, "furniture_lv", bought);
    }

    public static void ServiceUnlock(string key) => Once($"serviceUnlock_{key}", ServiceEvent, "match_lv", key);

    public static void ServiceShow(string key) => Once(ServiceShown(key), ServiceEvent, "match_show", key);

    /// <summary>Reports a wish that was granted, if it was reported before; the next such wish is reported again.</summary>
    public static void ServiceFinish(string key)
    {
        if (!Store.Has(ServiceShown(key))) return;
        // Without this a second call would report the same wish as granted again.
        Store.Delete(ServiceShown(key));
        SDKManager.OnEvent_UMeng(ServiceEvent, "match_finish", key);
    }

    public static void TutorialShow_hotel(string step) => Once($"tutorialHotelShowKey_{step}", LessonEvent, "hotel_lead", step);

    public static void HotelTaskGoto(TaskData task) => Once($"hotelTaskGoToKey_{task.id}", TaskEvent, "test_daily", task.id);

    public static void HotelTaskReward(TaskData task) =>
        Once($"hotelTaskRewardKey_{task.id}", TaskEvent, "testfin_daily", task.id);

    /// <summary>
    /// ServiceShow sets this key and ServiceFinish looks for it, so both must build it here; in
    /// another form, flags already stored would not be found.
    /// </summary>
    private static string ServiceShown(string key) => $"serviceShow_{key}";
}
