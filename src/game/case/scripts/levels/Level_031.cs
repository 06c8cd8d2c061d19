using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>
/// The narrow corridor: two choirs change sides on seven tiles, one step forward or past one person, and never back.
/// </summary>
public sealed class Level_031 : CaseScript, IActionEvent<AnyReference[]>, IActionEvent<int[]>, IActionEvent<string[]>
{
    private const float HopTime = 0.28f;

    /// <summary>For each tile that somebody hops, as a part of its width.</summary>
    private const float HopHeight = 0.45f;

    private const FangkuaiState R = FangkuaiState.Red, W = FangkuaiState.White, B = FangkuaiState.Blue;

    private readonly FangkuaiState[] oriStates = [R, R, R, W, B, B, B];
    private readonly FangkuaiState[] completeStates = [B, B, B, W, R, R, R];
    private readonly Dictionary<FangkuaiState, string> fangkuaiChildDic = new() { [W] = "w", [R] = "r", [B] = "b" };

    /// <summary>A tile's state is who stands on it.</summary>
    private VoTrigger[] fangkuaiArr = [];
    private VoTrigger? completeTrigger;
    private bool isHandling;

    /// <summary>The same tiles in the room, so that both pictures tell the same.</summary>
    [Group, Count(7)] private SceneObject[] far = [];
    [Group] private SoundClip step = null!;

    /// <summary>Shown when a singer would have to step back.</summary>
    [Group] private VoTrigger refused = null!;

    /// <summary>Shown when nobody can go on.</summary>
    [Group] private VoTrigger stuck = null!;

    private enum FangkuaiState
    {
        White = 0,
        Red = 1,
        Blue = 2,
    }

    /// <summary>A saved game knows who stands where, but not the picture of it.</summary>
    [Call]
    private void TakeTiles([Caller] VoTrigger complete, [Count(7)] VoTrigger[] tiles)
    {
        completeTrigger = complete;
        fangkuaiArr = tiles;
        for (var i = 0; i < tiles.Length; i++) RefreshFangkuaiUI(i);
    }

    [Call]
    private void HandleFangkuai(int index)
    {
        if (isHandling || index < 0 || index >= fangkuaiArr.Length || GetFangkuaiState(index) == W) return;
        isHandling = true;
        if (GetValidIndex(index) is { } free)
        {
            (fangkuaiArr[index].stateValue, fangkuaiArr[free].stateValue) = (fangkuaiArr[free].stateValue, fangkuaiArr[index].stateValue);
            RefreshFangkuaiUI(index);
            RefreshFangkuaiUI(free);
            Hop(fangkuaiArr[free].Object, index - free);
            Hop(far[free], index - free);
            AudioManager.PlaySound(step, false, 1);
            CheckComplete();
        }
        else
        {
            refused.ShowItem();
        }

        isHandling = false;
    }

    [Call("resetFangkuai")]
    private void ResetFangkuai()
    {
        for (var i = 0; i < fangkuaiArr.Length; i++)
        {
            fangkuaiArr[i].stateValue = (int)oriStates[i];
            RefreshFangkuaiUI(i);
        }
    }

    /// <summary>Whoever stands on a tile now comes from another, so many tiles to the right. He takes taps at once.</summary>
    private static void Hop(SceneObject tile, int tiles)
    {
        var (singer, width) = (tile.Children.First(look => look.Active).Rect, tile.Rect.Width);
        singer.Object.KillTweens();
        Tween.Value(singer.Object, 0, 1, HopTime, way => singer.AnchoredPosition =
            width * new Vector2(tiles * (1 - way), Math.Abs(tiles) * HopHeight * MathF.Sin(MathF.PI * way)));
    }

    private FangkuaiState GetFangkuaiState(int index) => (FangkuaiState)fangkuaiArr[index].stateValue;

    private int? GetValidIndex(int index)
    {
        var forward = GetFangkuaiState(index) == R ? 1 : -1;
        foreach (var target in new[] { index + forward, index + (2 * forward) })
        {
            if (target >= 0 && target < fangkuaiArr.Length && GetFangkuaiState(target) == W) return target;
        }

        return null;
    }

    private void RefreshFangkuaiUI(int index)
    {
        var look = fangkuaiChildDic[GetFangkuaiState(index)];
        foreach (var child in fangkuaiArr[index].Object.Children) child.Active = child.Name == look;
        foreach (var child in far[index].Children) child.Active = child.Name == look;
    }

    private void CheckComplete()
    {
        var states = Enumerable.Range(0, fangkuaiArr.Length).Select(GetFangkuaiState).ToList();
        if (states.SequenceEqual(completeStates)) completeTrigger?.ShowItem();
        else if (!states.Where((state, index) => state != W && GetValidIndex(index) is not null).Any()) stuck.ShowItem();
    }
}
