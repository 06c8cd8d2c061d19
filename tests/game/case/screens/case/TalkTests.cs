/*
 * Plays conversations (DialogCtrl) and single remarks (MonologCtrl) on a PanelGame and checks when
 * words appear, what cuts them short and who has to wait. Talk builds a dialog whose end callback
 * adds its key to the list ended, so the length of that list tells how often an end was reported.
 * Remarks are fed through Init or Say; the tests about waiting step the host and call OnUpdate by
 * hand. xUnit makes a new instance for each test case, so the game and the list start fresh.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Talk;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Texts;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Case.Screens.Case;

public sealed class TalkTests : IDisposable
{
    private readonly PanelGame game = new();
    private readonly List<string?> ended = [];

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("English")]
    [InlineData("Arabic")]
    public void Each_tap_brings_a_bubble_and_the_end_is_told_once(string language)
    {
        UserManager.UserData.SetLanguage(SystemLanguageExtend.CreateFrom(language, throwErrorName: true));
        // Three entries make three bubbles, the first with two lines. Three seconds without a tap
        // leave the count at 1, so time alone brings no bubble.
        var dialog = Talk(["hello", "how are you"], ["fine"], ["goodbye"]);
        Assert.Equal(1, Bubbles(dialog));
        game.Host.Advance(3);
        Assert.Equal(1, Bubbles(dialog));
        game.Tap(dialog);
        game.Tap(dialog);
        Assert.Equal(3, Bubbles(dialog));
        Assert.Empty(ended);
        // The last bubble needs fewer taps than this; the rest land on a dialog that is over and
        // must not report the key again.
        for (var taps = 0; taps < 3; taps++) game.Tap(dialog);
        game.Host.Advance(3);
        Assert.Equal(3, Bubbles(dialog));
        Assert.Equal(["key"], ended);
    }

    [Fact]
    public void Nobody_loses_words_because_of_an_early_tap()
    {
        var dialog = Talk(["It is under the bed. If you can read this, you did not need it.", "You are hired."], ["This box has been locked for thirty years, miss."]);
        // The first bubble is still being typed, so this tap completes it and the count stays at
        // 1. The next tap brings the second bubble.
        game.Tap(dialog);
        Assert.Equal(1, Bubbles(dialog));
        game.Tap(dialog);
        Assert.Equal(2, Bubbles(dialog));

        // What has left the view can be pulled back.
        var lines = dialog.Object.Find("scrollRect/lines")!.Rect;
        var (place, middle) = (lines.WorldPosition.Y, dialog.Rect.WorldPosition);
        // The finger goes 200 down, and the lines must follow by at least 20 but no further than
        // the finger.
        game.Host.Drag(middle, middle - new Vector2(0, 200));
        Assert.InRange(place - lines.WorldPosition.Y, 20, 200);
    }

    [Fact]
    public void The_lines_of_a_bubble_are_typed_one_after_the_other()
    {
        var dialog = Talk(["It is under the bed.", "You are hired."]);
        var last = dialog.Object.AllBelow<TextBlend>(includeInactive: true).Single(text => text.text == "You are hired.");
        // After one second the first line still holds the second back; after two the second is
        // fully visible. The talk itself isn't over until the tap.
        game.Host.Advance(1);
        Assert.Equal(0, last.Object.Alpha);
        game.Host.Advance(1);
        Assert.Equal(1, last.Object.Alpha);
        Assert.Empty(ended);
        game.Tap(dialog);
        Assert.Equal(["key"], ended);
    }

    [Fact]
    public void What_has_nothing_to_type_ends_too()
    {
        // Nobody taps here, so a dialog without entries and one with the single key p_unknown must
        // both report their end within two steps.
        Talk();
        Talk(["p_unknown"]);
        game.Host.Step(2);
        Assert.Equal(["key", "key"], ended);
    }

    [Theory]
    [InlineData(false, true, false, false)]
    [InlineData(true, false, true, true)]
    public void A_remark_is_open_at_once_but_a_suspect_waits_to_be_noted_down(bool isSuspect, bool open, bool log, bool suspect)
    {
        TutorialManager.TutorialData.decodeLevel_suspectCapture = true;
        var thing = new SceneObject("thing", PanelGame.Panels.CanvasRoot.Object).Add<VoTrigger>();
        thing.monologSize = new(440, 190);
        var remark = PanelGame.Make<MonologCtrl>("case/monolog");
        var noted = 0;
        remark.Init(thing, new MonologAsset { isSuspect = isSuspect, suspectKey = "cook", keys = ["Hm."] }, () => noted++);
        // A plain remark has its text open and no buttons. A suspect's text stays shut until
        // suspectBtn is tapped; then that button goes and logBtn stays.
        Assert.Equal((open, log, suspect), (IsShown("logContent"), IsShown("logBtn"), IsShown("suspectBtn")));
        if (!isSuspect) return;
        game.Tap(remark.Object.Find("suspectBtn")!.Need<Component>());
        Assert.Equal((true, true, false), (IsShown("logContent"), IsShown("logBtn"), IsShown("suspectBtn")));
        Assert.Equal(1, noted);

        bool IsShown(string part) => remark.Object.Find(part)!.Active;
    }

    [Fact]
    public void Nobody_talks_into_what_the_player_reads_but_a_touch_goes_on_at_once()
    {
        var thing = new SceneObject("thing", PanelGame.Panels.CanvasRoot.Object).Add<VoTrigger>();
        thing.monologSize = new(440, 190);
        var remark = PanelGame.Make<MonologCtrl>("case/monolog");
        Say("A bare nail.");
        Wait(1);
        // Both arrive one second into the first remark and queue up. Two seconds later the nail
        // has had its three, and the first in the queue follows.
        Say("I am done.");
        Say("Goodbye.");
        Assert.Equal("A bare nail.", Words());
        Wait(2);
        Assert.Equal("I am done.", Words());
        // GoOn lets the next Say pass the queue: the tag shows at once, while Goodbye keeps its
        // place and comes later.
        remark.GoOn();
        Say("Here is your tag.");
        Assert.Equal("Here is your tag.", Words());
        Wait(4);
        Assert.Equal("Goodbye.", Words());

        // What is over before its turn isn't told any more, and nothing waits for it.
        var other = new SceneObject("other", PanelGame.Panels.CanvasRoot.Object).Add<VoTrigger>();
        Wait(4);
        Say("An empty closet.");
        Wait(0.1);
        remark.Say(other, new MonologAsset { keys = ["It squeaks."] }, null);
        Assert.True(remark.HasMore);
        // HasMore turns false as soon as the thing is gone. The thing then returns, which proves
        // that its remark was dropped from the queue in between and not just passed over.
        other.Object.Active = false;
        Assert.False(remark.HasMore);
        Wait(0.1);
        other.Object.Active = true;
        Wait(4);
        Assert.Equal("An empty closet.", Words());

        var (away, talks) = (true, 0);
        remark.IsAway = () => away;
        // While IsAway holds, even GoOn brings nothing new, and the closet is still there four
        // seconds later.
        remark.GoOn();
        Say("He has a bucket.");
        remark.Await(() => talks++);
        Wait(4);
        Assert.Equal("An empty closet.", Words());
        away = false;
        // A remark made after Hide shows at once, ahead of the bucket that has waited longer.
        // Await calls back when the bucket has had its time too: 0 after three seconds, 1 after
        // seven.
        remark.Hide();
        Say("Here you are.");
        Assert.Equal("Here you are.", Words());
        Wait(3);
        Assert.Equal(("He has a bucket.", 0), (Words(), talks));
        Wait(4);
        Assert.Equal(1, talks);

        void Say(string words) => remark.Say(thing, new MonologAsset { keys = [words] }, null);

        string? Words() => remark.Object.AllBelow<TextBlend>().Single().text;

        // Sixty steps make a second, so Wait(0.1) runs 6 of them, each followed by the remark's
        // own update.
        void Wait(double seconds)
        {
            for (var frames = seconds * 60; frames > 0; frames--)
            {
                game.Host.Step();
                remark.OnUpdate();
            }
        }
    }

    [Fact]
    public void Nobody_talks_into_a_conversation_until_its_last_words_were_read()
    {
        var dialog = Talk(["hello"], ["Goodbye, and mind the step."]);
        var remark = PanelGame.Make<MonologCtrl>("case/monolog");
        remark.Hide();
        // The lambda reads the variable, so the second talk assigned to dialog below is watched
        // without setting Conversation again.
        remark.Conversation = () => dialog.IsHeard ? dialog : null;
        var said = 0;
        remark.Await(() => said++);
        Read(9);
        // The first tap brings the last bubble, the second completes it and ends the talk. Its
        // words are barely seen by then, so Await still holds after one second and lets go by the
        // third.
        game.Tap(dialog);
        game.Tap(dialog);
        Assert.Equal(["key"], ended);
        Read(1);
        Assert.Equal(0, said);
        Read(2);
        Assert.Equal(1, said);

        dialog = Talk(["Mind the step, please."]);
        game.Tap(dialog);
        remark.Await(() => said++);
        Read(0.1);
        Assert.Equal(1, said);
        // Another tap on words that stand there in full cuts the reading time short, and the
        // callback comes within 0.1 seconds.
        game.Tap(dialog);
        Read(0.1);
        Assert.Equal(2, said);

        void Read(double seconds)
        {
            for (var frames = seconds * 60; frames > 0; frames--)
            {
                game.Host.Step();
                dialog.OnUpdate();
                remark.OnUpdate();
            }
        }
    }

    [Theory]
    [InlineData(-200, 1, false)]
    [InlineData(-369, -1, false)]
    [InlineData(400, 1, false)]
    [InlineData(400, 1, true)]
    public void The_whole_remark_stays_in_its_picture(float height, float dotsUpright, bool isSuspect)
    {
        TutorialManager.TutorialData.decodeLevel_suspectCapture = true;
        var room = new SceneObject("room", PanelGame.Panels.CanvasRoot.Object);
        room.Rect.Size = new(982, 926);
        var thing = new SceneObject("thing", room).Add<VoTrigger>();
        (thing.focus, thing.monologOffSet, thing.monologSize) = (true, new(0, height), new(440, 180));
        thing.Rect.Size = room.Rect.Size;
        var remark = PanelGame.Make<MonologCtrl>("case/monolog");
        remark.Init(thing, new MonologAsset { isSuspect = isSuspect, suspectKey = "cook", keys = ["One line.", "Another line.", "And a third line."] }, null);
        if (isSuspect) game.Tap(remark.Object.Find("suspectBtn")!.Need<Component>());
        game.Host.Step(2);
        Assert.Equal(dotsUpright, remark.Object.Find("dots")!.Rect.Scale.Y);
        foreach (var part in new[] { "dots", "logContent/logCloseBtn" })
        {
            var middle = room.Rect.ToLocal(remark.Object.Find(part)!.Rect.WorldPosition).Y;
            // The room is 926 high, so its edges lie at -463 and 463 in local terms; the middle of
            // each part must stay 30 inside them.
            Assert.InRange(middle, -463 + 30, 463 - 30);
        }
    }

    [Theory]
    [InlineData(-300, 1)]
    [InlineData(300, -1)]
    public void Her_thoughts_point_to_where_she_stands(float place, float across)
    {
        var room = new SceneObject("room", PanelGame.Panels.CanvasRoot.Object);
        room.Rect.Size = new(982, 926);
        var detective = new SceneObject("detective", room);
        detective.Rect.AnchoredPosition = new(place, -200);
        var talk = new SceneObject("talk", room).Add<VoTrigger>();
        (talk.thoughts, talk.monologOffSet, talk.monologSize) = (true, new(-20, -369), new(440, 180));
        var remark = PanelGame.Make<MonologCtrl>("case/monolog");
        remark.Detective = () => detective.Rect;
        remark.Init(talk, new MonologAsset { side = MonologSide.Right, keys = ["One line."] }, null);
        // The side is Right in both cases, so the mirroring depends on the detective alone: at
        // -300 she is left of the remark's offset of -20 and the scale is 1, at 300 she is right
        // of it and it is -1.
        Assert.Equal(across, remark.Rect.Scale.X);
    }

    private static int Bubbles(DialogCtrl dialog) => dialog.Object.Find("scrollRect/lines")!.Children.Count;

    /// <summary>
    /// Each array becomes one entry, shown as one bubble, and its strings are the lines in it.
    /// </summary>
    private DialogCtrl Talk(params string[][] entries)
    {
        var dialog = PanelGame.Make<DialogCtrl>("case/dialog");
        var asset = new DialogAsset { key = "key", dialogs = [.. entries.Select(lines => new DialogModel { keys = [.. lines] })] };
        dialog.Init(asset, null, TriggerCtrlType.decode, (Action<string?>)ended.Add);
        return dialog;
    }
}
