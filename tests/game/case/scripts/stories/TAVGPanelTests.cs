/*
 * Tests how a chat story restarts, is skipped, offers replies and ends, with ChatGame running the
 * real game. A test names a story on the shelf or writes its own as JSON, passes time through the
 * host, and then looks at the number of visible notes and at which panels are up. The constructor
 * has already opened the story and marked the replies' tutorial as seen, so a test that wants the
 * tutorial has to undo that afterwards.
 */
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Case.Scripts.Stories;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;

namespace BrassKey.Game.Tests.Case.Scripts.Stories;

public sealed class TAVGPanelTests
{
    /// <summary>Whatever is left of the old telling would add its notes to the new one.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2.5)]
    [InlineData(3)]
    [InlineData(3.4)]
    [InlineData(3.7)]
    [InlineData(4.3)]
    [InlineData(6)]
    public void A_story_that_begins_anew_is_told_once(double after)
    {
        using var game = new ChatGame("t02");
        game.Host.Advance(after);
        RealGame.Panels.Notification(UICommon.TAVG_PANEL, TAVGPanelMessage.Restart, false);
        game.Host.Advance(3.2);
        // A fresh telling has no note after 3.2 seconds and two after 7.2, so one seen here, or a
        // third below, comes from the old telling.
        Assert.Equal(0, ChatGame.Notes);
        game.Host.Advance(4);
        Assert.Equal(2, ChatGame.Notes);
    }

    /// <summary>
    /// The skip comes soon after a reply, at two moments, while the story may still have steps
    /// waiting. Five seconds later the win panel must be up and the story's own finish panel must
    /// not have followed it.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(1.5)]
    public void Nothing_of_a_story_follows_its_skip(double after)
    {
        using var game = new ChatGame("t01");
        game.Host.Advance(6);
        game.Tap(Reply("reply1"));
        game.Host.Advance(after);
        RealGame.Panels.Notification(UICommon.TAVG_PANEL, TAVGPanelMessage.Skip);
        game.Host.Advance(5);
        Assert.Equal((true, false, true), (IsUp(UICommon.WIN_PANEL), IsUp(UICommon.TAVG_FINISH_PANEL), game.Data.success));

        RealGame.Panels.DecodeExit(false);
        // Leaving takes the story's words out of the language table again, so they don't outlast
        // it.
        Assert.DoesNotContain(TAVGCommon.LANGUAGE_TAVG, I18n.Instance.InternalExtends.Keys);
    }

    [Fact]
    public void A_story_may_begin_with_a_choice_and_end_with_it()
    {
        // Two nodes have the ID 1, and the second, with the choice, is the one that counts: no
        // note appears, and there are replies to tap. The last reply goes with the last next ID,
        // -1, which ends the story at once without a note for Chat_3.
        using var game = new ChatGame("""
            {
              "protagonist": 0, "headPair": {"1": "porter"}, "namePair": {"0": "Name_zita", "1": "Name_porter"},
              "nodes": [
                {"ID": 1, "roleID": 1, "contentsType": "text", "contents": "Chat_1", "nextID": [2]},
                {"ID": 1, "contentsType": "null", "nextID": [2, -1]},
                {"ID": 2, "contents": "Chat_2", "nextID": [-1]},
                {"ID": -1, "contents": "Chat_3"}
              ]
            }
            """);
        game.Host.Advance(5);
        Assert.Equal((0, false), (ChatGame.Notes, IsUp(UICommon.TAVG_FINISH_PANEL)));
        game.Tap(Reply("reply2"));
        Assert.Equal((0, true), (ChatGame.Notes, IsUp(UICommon.TAVG_FINISH_PANEL)));
    }

    /// <summary>It would cover the popup, and the popup its replies: nothing could be touched any more.</summary>
    [Fact]
    public void Replies_are_explained_once_the_pause_is_over()
    {
        using var game = new ChatGame("t01");
        // This has to come after the constructor, which sets it to true; otherwise no explanation
        // would be due.
        TutorialManager.TutorialData.tavg_normal_option = false;
        game.Host.Advance(4);
        RealGame.Panels.ShowPanel(UICommon.DECODE_PAUSE_PANEL);
        // What comes after the story doesn't hold it up.
        RealGame.Panels.EnqueuePanelPop(UICommon.OFFLINE_PANEL);
        game.Host.Advance(4);
        Assert.False(IsUp(UICommon.TUTORIAL_PANEL));
        RealGame.Panels.HidePanel(UICommon.DECODE_PAUSE_PANEL);
        game.Host.Advance(0.1);
        Assert.True(IsUp(UICommon.TUTORIAL_PANEL));
    }

    [Fact]
    public void The_result_is_told_once_the_pause_is_over()
    {
        using var game = new ChatGame("""
            {
              "protagonist": 0, "headPair": {"1": "porter"}, "namePair": {"0": "Name_zita", "1": "Name_porter"},
              "nodes": [{"ID": 1, "roleID": 1, "contents": "Chat_1", "nextID": [-1]}, {"ID": -1, "roleID": 1, "contents": "Chat_3"}]
            }
            """);
        // The pause goes up before the only note is told. The story runs on beneath it and just
        // the result waits, which is why 0.1 seconds are enough once the pause is hidden.
        RealGame.Panels.ShowPanel(UICommon.DECODE_PAUSE_PANEL);
        game.Host.Advance(6);
        Assert.False(IsUp(UICommon.TAVG_FINISH_PANEL));
        RealGame.Panels.HidePanel(UICommon.DECODE_PAUSE_PANEL);
        game.Host.Advance(0.1);
        Assert.True(IsUp(UICommon.TAVG_FINISH_PANEL));
    }

    private static bool IsUp(string panel) => RealGame.Panels.CheckPanelShow(panel);

    /// <summary>
    /// Single throws unless exactly one reply has that name, so the story must have reached its
    /// choice before this is called.
    /// </summary>
    private static TAVGReply Reply(string name) =>
        RealGame.Panels.CanvasRoot.Object.AllBelow<TAVGReply>().Single(reply => reply.Object.Name == name);
}
