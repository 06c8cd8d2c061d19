using BrassKey.Engine.Sound;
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

    private SceneObject[] Puzzle => Group<SceneObject>("huarongdao_pos");

    private VoTrigger Board => Group<VoTrigger>("game_boom_top")[0];

    public override void Init(IVoTriggerAdapter obj)
    {
        base.Init(obj);
        var far = Group<SceneObject>("far").SelectMany(rack => rack.Children);
        pairs = Puzzle is [_, var crates, ..] ? [.. crates.Children.Zip(far)] : [];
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
        var board = Board;
        var isHot = cell.stateValue == 1;
        if (!isHot && Cells(board).Any(left => left.Object.Active && left.stateValue == 0)) return;
        board.ChangeRaycast(true);
        Group<VoTrigger>("game_boom_result")[isHot ? 1 : 0].ShowItem();
    }

    [Call("reset_boom_game")]
    private void StartBoard()
    {
        var board = Board;
        board.ChangeRaycast(true);
        foreach (var cell in Cells(board)) cell.ShowItem();
    }

    [Call("zhentanBox")]
    private void SizeDetective() => SizeDetective(new(80, 200), new(0, 80));

    private static IEnumerable<VoTrigger> Cells(VoTrigger board) => board.Object.Children.Select(cell => cell.Get<VoTrigger>()).OfType<VoTrigger>();

    /// <summary>The middles of the cells that a block fills.</summary>
    private static IEnumerable<SceneObject> Parts(SceneObject block) =>
        block.Children.Where(part => part.Name is "l" or "r" or "t" or "b").DefaultIfEmpty(block);

    private T[] Group<T>(string name)
        where T : class => [.. adapter.GetObjInHelpCtrl<T>(name, 0).OfType<T>()];

    private void Push(SceneObject block, Vector2 step)
    {
        if (Puzzle is not [var grid, var crates, var solved]) return;
        var exit = grid.Children.First(cell => cell.Name == Exit);
        var places = Parts(block).Select(part => part.Rect.WorldPosition + step).ToList();
        var wantsOut = block.Name != Wanted && places.Exists(exit.Rect.Contains);
        if (wantsOut
            || !places.TrueForAll(place => grid.Children.Any(cell => cell.Rect.Contains(place)))
            || crates.Children.Any(other => other != block && other.Active && places.Exists(other.Rect.Contains)))
        {
            Group<VoTrigger>("refused").ElementAtOrDefault(wantsOut ? 1 : 0)?.ShowItem();
            return;
        }

        block.Rect.LocalPosition += step;
        if (Group<SoundClip>("slides").FirstOrDefault() is { } sound) adapter.PlaySound(sound, false, 1);
        if (block.Name == Wanted && block.Rect.Contains(exit.Rect.WorldPosition)) solved.Get<VoTrigger>()?.ShowItem();
    }
}
