/*
 * Starts a second capture while the first is still running and checks that the flash then lasts
 * for the second one and that only the second callback is called.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Tests.Case.Engine.Control;

namespace BrassKey.Game.Tests.Case.Engine.Marks;

public class CaptureCtrlTests
{
    [Fact]
    public void A_second_flash_forgets_the_first()
    {
        using var game = new CaseGame("practice");
        var capture = AssetLibrary.Current.Load<Template>("case/capture")!.Create().Need<CaptureCtrl>();
        game.Screen.Ctrl.InCtrlContent(capture);
        var seen = new List<int>();
        capture.PlayCapture(() => seen.Add(1));
        game.Host.Advance(0.2);
        capture.PlayCapture(() => seen.Add(2));
        // The flash is still on show 0.2 seconds into the second capture and over after 0.5.
        game.Host.Advance(0.2);
        Assert.True(capture.Object.ActiveInTree);
        game.Host.Advance(0.3);
        Assert.Equal([2], seen);
        Assert.False(capture.Object.Active);
    }
}
