using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Sweet, Sweet, Hot: crates that slide until one of them is out, and a box in which some chocolates are too hot.</summary>
public sealed class Level_057 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const float StepAcross = 145;
    private const float StepDown = 135;

    /// <summary>Less than this is no push.</summary>
    private const float ShortestPush = 5;

    private const string Wanted = "pic3";
    private const string Exit = "p";

    /// <summary>The same crates in the room, so that both pictures tell the same.</summary>
    private (SceneObject Near, SceneObject Far)[] pairs = [];

    /// <summary>The grid, the crates on it, and what shows when the wanted one is out.</summary>
    [Group("huarongdao_pos"), Count(3)] private SceneObject[] puzzle = [];
    [Group] private SceneObject far = null!;
    [Group] private SoundClip slides = null!;

    /// <summary>Shown when a crate is stuck, and when one wants out that mustn't.</summary>
    [Group, Count(2)] private VoTrigger[] refused = [];
    [Group("game_boom_top")] private VoTrigger board = null!;

    /// <summary>Shown when all sweet chocolates are eaten, and at a hot one.</summary>
    [Group("game_boom_result"), Count(2)] private VoTrigger[] tasted = [];

    public override void Init(IVoTriggerAdapter obj)
    {
        base.Init(obj);
        pairs = [.. puzzle[1].Children.Zip(far.Children)];
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        foreach (var (near, far) in pairs) far.Rect.LocalPosition = near.Rect.LocalPosition;
    }

    public override void OnEndDrag(PointerEvent eventData)
    {
        base.OnEndDrag(eventData);
        if (eventData.Pressed is not { Name: "pic1" or "pic2" or Wanted or "pic4" } block) return;
        var way = eventData.Position - eventData.PressPosition;
        if (MathF.Abs(way.X) < ShortestPush && MathF.Abs(way.Y) < ShortestPush) return;
        Push(block, MathF.Abs(way.X) < MathF.Abs(way.Y) ? new Vector2(0, MathF.CopySign(StepDown, way.Y)) : new Vector2(MathF.CopySign(StepAcross, way.X), 0));
    }

    /// <summary>Takes a chocolate. Those whose state is 1 are hot.</summary>
    [Call("game_boom")]
    private void Take([Caller] VoTrigger cell)
    {
        cell.HideItem();
        var isHot = cell.stateValue == 1;
        if (!isHot && Cells(board).Any(left => left.Object.Active && left.stateValue == 0)) return;
        board.ChangeRaycast(true);
        tasted[isHot ? 1 : 0].ShowItem();
    }

    [Call("reset_boom_game")]
    private void StartBoard()
    {
        board.ChangeRaycast(true);
        foreach (var cell in Cells(board)) cell.ShowItem();
    }

    [Call("zhentanBox")]
    private void SizeDetective() => SizeDetective(new(80, 200), new(0, 80));

    private static IEnumerable<VoTrigger> Cells(VoTrigger board) => board.Object.Children.Select(cell => cell.Get<VoTrigger>()).OfType<VoTrigger>();

    /// <summary>The middles of the cells that a block fills.</summary>
    private static IEnumerable<SceneObject> Parts(SceneObject block) =>
        block.Children.Where(part => part.Name is "l" or "r" or "t" or "b").DefaultIfEmpty(block);

    private void Push(SceneObject block, Vector2 step)
    {
        var (grid, crates, solved) = (puzzle[0], puzzle[1], puzzle[2]);
        // Nobody has to tell her any more that they slide.
        crates.Need<VoTrigger>().stateValue = 1;
        var exit = grid.Children.First(cell => cell.Name == Exit);
        var places = Parts(block).Select(part => part.Rect.WorldPosition + step).ToList();
        var wantsOut = block.Name != Wanted && places.Exists(exit.Rect.Contains);
        if (wantsOut
            || !places.TrueForAll(place => grid.Children.Any(cell => cell.Rect.Contains(place)))
            || crates.Children.Any(other => other != block && other.Active && places.Exists(other.Rect.Contains)))
        {
            refused[wantsOut ? 1 : 0].ShowItem();
            return;
        }

        block.Rect.LocalPosition += step;
        adapter.PlaySound(slides, false, 1);
        if (block.Name == Wanted && block.Rect.Contains(exit.Rect.WorldPosition)) solved.Get<VoTrigger>()?.ShowItem();
    }
}
