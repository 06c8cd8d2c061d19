/*
 * Interrupts a typing effect by switching its object off and on, then gives it a new text and
 * checks that the label shows all of it, for both writing directions.
 */
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Frame.Texts;

namespace BrassKey.Game.Tests.Frame.Texts;

public sealed class TextBlendTests : IDisposable
{
    private readonly PanelGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, "Good evening", "Sir")]
    [InlineData(true, "مرحبا بكم", "شكرا")]
    public void A_text_stands_whole_though_the_one_before_was_cut_short(bool fromTheRight, string typed, string next)
    {
        var item = new SceneObject("text", PanelGame.Panels.CanvasRoot.Object);
        var text = item.Add<TextBlend>();
        text.RTL_Force = fromTheRight;
        text.text = typed;
        text.PlayEffect(null);
        game.Host.Advance(0.2);
        item.Active = false;
        item.Active = true;
        text.text = next;
        var label = item.AllBelow<Label>().Single();
        // The label has two limits on what it shows. The smaller one must cover every sign, or a
        // limit left from the interrupted effect would cut the new text.
        Assert.True(Math.Min(label.ShownUnits, label.ShownSigns) >= label.SignCount);
    }
}
