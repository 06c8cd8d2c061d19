/*
 * Offers named actions that a Wanderer can go through between other deeds, built so that the game
 * stands afterwards where it stood before. They work through the player's host, its rest and its
 * language, and look at the open panels first where a stray back key would change the course of
 * play.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Game.Frame.Panels;

namespace BrassKey.Workbench.Play;

/// <summary>What may come in between without making anything else of the game that follows.</summary>
internal static class Disturbances
{
    public static readonly IReadOnlyList<(string Name, Action<Wanderer> Happen)> All =
    [
        ("patience", player => player.Host.Advance(player.Dice.NextDouble() * 8)),
        ("minimised", player =>
        {
            // Has to be read before the rest, since only a pause panel that wasn't preceded by a
            // popup is closed again with the back key.
            var hadPopup = UIPanelManager._Instance.IsPopupOpen;
            player.Rest(1);
            player.Host.Advance(1);
            if (!hadPopup && UIPanelManager._Instance.CheckPanelShow(UICommon.DECODE_PAUSE_PANEL)) player.Host.Back();
            player.Host.Advance(1);
        }),
        ("two languages", player =>
        {
            // Nobody can change it in a case.
            if (!UIPanelManager._Instance.CheckPanelShow(UICommon.MAIN_PANEL)) return;
            player.Speak("Arabic");
            player.Host.Advance(1);
            player.Speak("English");
        }),
        ("a second finger beside", player =>
        {
            player.Host.Press(new Vector2(2, Stage.Height - 2), 1);
            player.Host.Advance(0.2);
            player.Host.Lift(new Vector2(2, Stage.Height - 2), 1);
        }),
        ("a pause", player =>
        {
            var panels = UIPanelManager._Instance;
            // Outside a case, or under a popup, the back key would answer something other than the
            // case.
            if (panels.IsPopupOpen || !panels.CheckPanelShow(UICommon.DECODE_PANEL)) return;
            player.Host.Back();
            player.Host.Advance(1);
            if (panels.CheckPanelShow(UICommon.DECODE_PAUSE_PANEL)) player.Host.Back();
            player.Host.Advance(1);
        }),
    ];
}
