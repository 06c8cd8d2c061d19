/*
 * Holds ids, amounts, prices and discounts of the goods as fixed rows that are found by position,
 * so a row put in or moved shifts the meaning of those after it.
 */
namespace BrassKey.Game.Store.Goods;

/// <summary>All goods, in the order of <see cref="Utils.Index"/>.</summary>
internal static class GoodsTable
{
    /// <summary>
    /// Only the five inapp_coin rows differ between their two halves; the others repeat id, value
    /// and cost, so they read the same either way. The second coin row gives 6000 for 180 diamonds
    /// under inapp_coin_2, or 3 for 80 under inapp_timecoin_2 when coins go by the hour. Off is the
    /// same for both.
    /// </summary>
    public static readonly IReadOnlyList<GoodsRow> Rows =
    [
        new("inapp_diamond_1", "inapp_diamond_1", 15, 15, 0, 0, 0),
        new("inapp_diamond_2", "inapp_diamond_2", 75, 75, 0, 0, 0),
        new("inapp_diamond_3", "inapp_diamond_3", 180, 180, 0, 0, 15),
        new("inapp_diamond_4", "inapp_diamond_4", 400, 400, 0, 0, 25),
        new("inapp_hint_1", "inapp_hint_1", 1, 1, 0, 0, 0),
        new("inapp_hint_2", "inapp_hint_2", 5, 5, 0, 0, 0),
        new("inapp_hint_3", "inapp_hint_3", 12, 12, 0, 0, 15),
        new("inapp_hint_4", "inapp_hint_4", 20, 20, 0, 0, 25),
        new("inapp_hint_5", "inapp_hint_5", 5, 5, 75, 75, 0),
        new("inapp_hint_6", "inapp_hint_6", 12, 12, 180, 180, 0),
        new("inapp_hint_7", "inapp_hint_7", 20, 20, 300, 300, 0),
        new("inapp_stamina_1", "inapp_stamina_1", 30, 30, 0, 0, 0),
        new("inapp_stamina_2", "inapp_stamina_2", 60, 60, 30, 30, 0),
        new("inapp_stamina_3", "inapp_stamina_3", 90, 90, 45, 45, 0),
        new("inapp_stamina_4", "inapp_stamina_4", 120, 120, 60, 60, 0),
        new("inapp_coin_1", "inapp_timecoin_1", 2400, 1, 80, 30, 0),
        new("inapp_coin_2", "inapp_timecoin_2", 6000, 3, 180, 80, 10),
        new("inapp_coin_3", "inapp_timecoin_3", 12000, 6, 340, 150, 15),
        new("inapp_coin_4", "inapp_timecoin_4", 24000, 12, 640, 290, 20),
        new("inapp_coin_5", "inapp_timecoin_5", 50000, 24, 1250, 540, 25),
        new("inapp_fur_xy", "inapp_fur_xy", 1, 1, 105, 105, 0),
        new("inapp_fur_aj", "inapp_fur_aj", 1, 1, 105, 105, 0),
        new("inapp_fur_xk", "inapp_fur_xk", 1, 1, 105, 105, 0),
        new("inapp_fur_bj", "inapp_fur_bj", 1, 1, 105, 105, 0),
        new("inapp_fur_lg", "inapp_fur_lg", 1, 1, 105, 105, 0),
    ];
}
