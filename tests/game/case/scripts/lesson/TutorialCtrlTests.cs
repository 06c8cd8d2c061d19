using BrassKey.Engine.Host;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Case.Scripts.Lesson;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Start;

namespace BrassKey.Game.Tests.Case.Scripts.Lesson;

public sealed class TutorialCtrlTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;
    private readonly List<string> errors = [];

    [Theory]
    [InlineData(3, 1)] // the lesson holds the scene
    [InlineData(3, 6)] // the case screen has it back, and the detective must stand still
    public void A_case_that_is_begun_anew_begins_its_lesson_anew(int step, int subStep)
    {
        using var host = new HeadlessHost(BrassKeyGame.Setup(folder) with { LogSink = Hear });
        host.Advance(8);
        var lesson = Only<TutorialCtrl>(host);
        if (subStep > 3)
        {
            lesson.ShowStep(3, 3);
            lesson.TutorialNextStep("");
        }

        lesson.ShowStep(step, subStep);
        UIPanelManager._Instance.Notification(UICommon.DECODE_PANEL, DecodePanelMessage.Restart, false);
        host.Advance(6);

        var next = Only<TutorialCtrl>(host);
        Assert.NotSame(lesson, next);
        Assert.True(next.Object.Find("TUT_1/obj_1_1")!.ActiveInTree);
        Assert.Equal(next.Object, Only<DecodeCtrl>(host).Object.Parent);
        Assert.Empty(errors);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static T Only<T>(HeadlessHost host)
        where T : Component => Assert.Single(host.Stage.Root.AllBelow<T>(includeInactive: true));

    private void Hear(LogEntry entry)
    {
        if (entry.Kind is LogKind.Error or LogKind.Exception) errors.Add(entry.Text);
    }
}
