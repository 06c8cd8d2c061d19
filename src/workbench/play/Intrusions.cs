/*
 * Lists named interruptions that a Wanderer can throw into play at any point: hasty or overlapping
 * fingers, the back key, a game put aside or closed, jumps of the clock, and panels or losses that
 * the game itself could bring. Input and time go through the player, while rewards, panels and
 * purse changes call the game's managers directly. Unlike the entries of Disturbances, these may
 * leave the game in another state than they found it.
 */
using System.Numerics;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Store.Goods;
using BrassKey.Game.Frame.Wallet;

namespace BrassKey.Workbench.Play;

/// <summary>What can come in between at any moment, whatever the player is in the middle of.</summary>
internal static class Intrusions
{
    private static readonly string[] Languages = ["Arabic", "German", "Japanese"];

    /// <summary>
    /// The entry for midnight leaps to one second before it, so that the day changes while the game
    /// runs: at 22:00:00 the leap is 24 h - 22 h - 1 s = 1:59:59, which ends at 23:59:59.
    /// </summary>
    public static readonly IReadOnlyList<(string Name, Action<Wanderer> Happen)> All =
    [
        ("the back key", player => player.Host.Back()),
        ("the back key twice", player =>
        {
            player.Host.Back();
            player.Host.Back();
        }),
        ("a hasty second click", player =>
        {
            // Asked for once and kept, so that both taps hit the same point; a second call could
            // name another.
            var place = player.SomePlace();
            player.Host.Tap(place);
            player.Host.Tap(place);
        }),
        ("a second finger", player =>
        {
            // Both places are chosen before the first press. The fingers then overlap: the first
            // lifts while the second is still down.
            var (first, second) = (player.SomePlace(), player.SomePlace());
            player.Host.Press(first);
            player.Host.Press(second, 1);
            player.Host.Lift(first);
            player.Host.Lift(second, 1);
        }),
        ("the back key during a drag", player =>
        {
            var place = player.SomePlace();
            player.Host.Press(place);
            player.Host.Move(place + new Vector2(60, 40));
            // Comes while the finger is down, and the half second after it lets the game react
            // before the drag goes on to its end.
            player.Host.Back();
            player.Host.Advance(0.5);
            // Lifts 20 further each way than the last move, so the release brings a new position
            // with it.
            player.Host.Lift(place + new Vector2(80, 60));
        }),
        ("minimised during a drag", player =>
        {
            var place = player.SomePlace();
            player.Host.Press(place);
            player.Host.Move(place + new Vector2(60, 40));
            player.Rest(1);
            // Lifts where the finger went down, not where it was moved to, so the drag ends at its
            // start after the rest.
            player.Host.Lift(place);
        }),
        ("minimised", player => player.Rest(300)),
        ("minimised over night", player => player.Rest(50000)),
        ("closed and opened", player => player.Reopen(0)),
        ("closed and opened the next day", player => player.Reopen(86400)),
        ("a leap of the clock", player => player.Leap(TimeSpan.FromHours(5))),
        ("the clock set back", player => player.Leap(TimeSpan.FromHours(-30))),
        ("midnight", player => player.Leap(TimeSpan.FromDays(1) - player.Time.TimeOfDay - TimeSpan.FromSeconds(1))),
        ("another language", player => player.Speak(Languages[player.Dice.Next(Languages.Length)])),
        ("a reward", _ => UIPanelManager._Instance.EnqueueRewardPop(IncentiveType.diamond, GoodsEnum.diamond_daily, 5)),
        ("a star level", _ => PropertyManager.UserAddStar(60, true)),
        ("the gift of the day", _ => UIPanelManager._Instance.EnqueuePanelPop(UICommon.SIGN_IN_PANEL)),
        ("the rating", _ => UIPanelManager._Instance.EnqueuePanelPop(UICommon.RATE_PANEL)),
        ("the last coin", _ =>
        {
            // Nobody can spend what a lesson is about to.
            if (!UIPanelManager._Instance.CheckPanelShow(UICommon.TUTORIAL_PANEL)) PropertyManager.UserReduceProfit(PropertyManager.UserGetProfit(), true);
        }),
        ("the last energy and hint", _ =>
        {
            // Takes exactly what is there, whatever the amount, and the same goes for the hints.
            PropertyManager.UserReduceAP(PropertyManager.UserGetAP(), true);
            PropertyManager.UserReduceTips(PropertyManager.UserGetTips(), true);
        }),
        ("a full purse", _ => PropertyManager.UserAddProfit(new(50000), true)),
        ("nothing", _ => { }),
    ];
}
