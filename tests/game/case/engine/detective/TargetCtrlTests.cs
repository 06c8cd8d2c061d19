/*
 * Drives the detective figure of a running practice case and reads back the name of its animation,
 * its scale and the state of the smoke. Figure is looked up through the screen at each use. xUnit
 * builds a new instance for every test case, so each one starts with its own game and disposes of
 * it afterwards.
 */
using System.Numerics;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Tests.Case.Engine.Control;

namespace BrassKey.Game.Tests.Case.Engine.Detective;

public sealed class TargetCtrlTests : IDisposable
{
    private readonly CaseGame game = new("practice");

    private TargetCtrl Figure => game.Screen.Detective;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 1, "beimian", "beimian_idle")]
    [InlineData(0, -1, "zhengmian", "zhengmian_idle")]
    [InlineData(-1, 1, "beice", "beice_idle")]
    [InlineData(1, 0, "cemian", "cemian_idle")]
    [InlineData(-1, -1, "zhengce", "zhengce_idle")]
    public void Every_step_has_its_walk_and_every_walk_its_rest(float x, float y, string walk, string rest)
    {
        Figure.FaceStep(new Vector2(x, y));
        Assert.Equal(walk, Figure.Playing);
        Figure.Face(SceneTargetDir.None);
        Assert.Equal(rest, Figure.Playing);
        // Facing nowhere a second time must keep the rest and not look for the rest of a rest.
        Figure.Face(SceneTargetDir.None);
        Assert.Equal(rest, Figure.Playing);
    }

    [Fact]
    public void Every_state_and_skin_can_be_seen()
    {
        foreach (var state in Enum.GetValues<PlayerState>()) Figure.PlayAnimation(state, false, true);
        foreach (var skin in Enum.GetValues<DetectiveSkin>()) Figure.ChangeSkin(skin);
        Figure.StopAnimation();
        Assert.Equal("zhengce_zuo_shuohua", Figure.Playing);
        Assert.Empty(game.Log);
    }

    [Fact]
    public void She_shrinks_behind_smoke_which_then_clears()
    {
        var (body, smoke) = (Figure.Object.Find("zhentan")!, Figure.Object.Find("smoke")!);
        Figure.PlayScaleAnim(0.5f, true);
        // At 0.3 seconds the body is still on its way down to 0.5; after 1.0 second in all it
        // stands exactly there and the smoke is off.
        game.Host.Advance(0.3);
        Assert.True(smoke.ActiveInTree);
        Assert.InRange(body.Rect.Scale.X, 0.5f, 0.95f);
        game.Host.Advance(0.7);
        Assert.Equal((false, new Vector2(0.5f)), (smoke.Active, body.Rect.Scale));
    }
}
