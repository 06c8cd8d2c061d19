/*
 * Runs a case that opens with a short film and checks when the film ends and what follows.
 * CaseScreen builds the scene from the Film text, IsOn tells whether the film is still there, and
 * walking to the desk and opening it proves that the case has taken over. Time is moved by hand,
 * so pauses and the five seconds of the film can be checked exactly.
 */
using System.Numerics;
using BrassKey.Game.Case.Scripts.Comics;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Tests.Case.Screens.Case;

namespace BrassKey.Game.Tests.Case.Scripts.Comics;

public sealed class DramaCtrlTests : IDisposable
{
    /// <summary>Runs for five seconds. A click would end it, if one could reach it.</summary>
    private const string Film = """
        {"name": "DramaPanel", "component": "DramaCtrl", "children": [
          {"name": "Scene", "rect": [0, 342, 982, 926], "children": [{"name": "stage", "children": [
            {"name": "curtain", "fill": "#7d2b3f", "touch": true, "trigger": {"id": 1, "clauses": [{"events": [
              {"actionType": "None", "conditions": [{"dTime": 5}], "results": [{"resultType": "DramaFinish"}, {"resultType": "DramaFinish"}]},
              {"actionType": "Click", "results": [{"resultType": "DramaFinish"}]}]}]}}]}]},
          {"name": "Ctrl", "rect": [0, -429, 982, 592], "children": [{"name": "content"}]}]}
        """;

    private const int Desk = 5;

    private readonly CaseScreen game = new(Film);

    /// <summary>
    /// The film counts as on as long as its component exists below the panel; a film that is over
    /// must have been removed, not just hidden.
    /// </summary>
    private bool IsOn => game.Panel.Object.GetBelow<DramaCtrl>() is not null;

    private bool DeskIsOpen => game.Scene.Object.Find("Ctrl/content/deskView")!.Active;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The tap lands on the curtain, whose click would end the film, and must not get through.
    /// After 2 seconds the film runs on, and after 6.5 it is over; its event reports the end twice,
    /// which must not disturb the handover. Coming back later doesn't play it again.
    /// </summary>
    [Fact]
    public void A_film_is_seen_once_to_its_end_and_hands_over_to_its_case()
    {
        game.CloseGameAndReturn();
        game.Host.Tap(new Vector2(540, 1300));
        game.Host.Advance(2);
        Assert.True(IsOn);
        game.Host.Advance(4.5);
        Assert.False(IsOn);
        game.WalkTo(Desk);
        Assert.True(DeskIsOpen);

        game.CloseGameAndReturn();
        Assert.False(IsOn);
    }

    [Fact]
    public void A_film_waits_for_a_player_who_pauses()
    {
        RealGame.Panels.ShowPanel(UICommon.DECODE_PAUSE_PANEL);
        // Four times the length of the film, so it would be long over if the pause didn't stop its
        // clock.
        game.Host.Advance(20);
        Assert.True(IsOn);
        RealGame.Panels.HidePanel(UICommon.DECODE_PAUSE_PANEL);
        game.Host.Advance(6);
        Assert.False(IsOn);
    }

    [Fact]
    public void A_film_can_be_skipped()
    {
        var skip = game.Panel.Object.Find("dramaGroup/skipDramaBtn")!.Rect;
        // The second tap follows at once and must not harm the case that takes over from the
        // skipped film.
        for (var taps = 0; taps < 2; taps++) game.Host.Tap(skip.ToWorld((skip.LocalMin + skip.LocalMax) / 2));
        game.Host.Advance(1);
        Assert.False(IsOn);
        game.WalkTo(Desk);
        Assert.True(DeskIsOpen);
    }
}
