using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Over the roofs: nobody walks here. The detective flies, far away in the sky and near in the close-up.</summary>
public sealed class Level_051 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    /// <summary>Takes her along at once, whatever she is doing.</summary>
    /// <param name="near">Where a copy of her stands in the close-up.</param>
    /// <param name="far">Where she stands in the scene.</param>
    [Call("zhentan_skip")]
    private void Board(SceneObject near, SceneObject far)
    {
        if (near.Children.Count == 0) Detective.Object.Clone(near).Need<TargetCtrl>().PlayAnimation(PlayerState.back_idle, false, true);
        near.Children[0].Rect.LocalPosition = Vector2.Zero;
        Detective.Object.SetParent(far, keepPlace: false);
        Detective.Rect.LocalPosition = Vector2.Zero;
    }

    /// <inheritdoc cref="Board"/>
    [Call("zhentan_fly")]
    private void Fly(SceneObject near, SceneObject far)
    {
        Board(near, far);
        StandUpright();
        Detective.PlayAnimation(PlayerState.back_idle, false, true);
    }

    [Call("zhentan_reset")]
    private void StandUpright() => Detective.Rect.Rotation = 0;
}
