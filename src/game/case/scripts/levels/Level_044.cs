using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Animations;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Who bit the mayor?: a plate that turns until it is stopped, and a print of two jaws whose teeth change places.</summary>
public sealed class Level_044 : CaseScript, IActionEvent<string[]>, IActionEvent<object[]>
{
    /// <summary>How far from upright the dial may be when it is stopped.</summary>
    private const float Upright = 20;

    /// <summary>How far beside its place a tooth still counts as put down.</summary>
    private const float Near = 1;

    private readonly HashSet<string> topTooths = [.. Enumerable.Range(1, 6).Select(i => $"MS_t_yacchi1-t{i}")];
    private readonly HashSet<string> bottomTooths = [.. Enumerable.Range(1, 6).Select(i => $"MS_t_yacchi2-b{i}")];

    private SceneObject[] jaws = [];

    /// <summary>The tooth in the player's hand, and where it was taken from.</summary>
    private VoTrigger? toothTrigger;
    private SceneObject? toothParent;
    private Vector2 tooth;

    /// <summary>Whoever closed the game with a tooth in hand left it in the air.</summary>
    /// <param name="all">The jaws, each as wide as its teeth together.</param>
    [Call("yaci_init")]
    private void TakeJaws([Count(2)] SceneObject[] all)
    {
        jaws = all;
        PutDown();
    }

    [Call("yaci_press_down")]
    private void TakeTooth([Caller] VoTrigger taken)
    {
        toothTrigger = taken;
        toothParent = taken.Object.Parent;
        tooth = taken.Rect.LocalPosition;
        toothParent?.Parent?.ToFront();
    }

    /// <param name="changed">Shown when two teeth have changed places.</param>
    [Call("yaci_move_done")]
    private void DropTooth([Caller] VoTrigger? changed)
    {
        if (toothTrigger is { } dragged)
        {
            toothTrigger = null;
            if (toothParent is not null && dragged.Object.Parent != toothParent) dragged.Object.SetParent(toothParent, keepPlace: false);
            var jaw = topTooths.Contains(dragged.Object.Name) ? topTooths : bottomTooths;
            var other = Utils.UiHittedAll<VoTrigger>(Fingers.Current.Position).FirstOrDefault(hit => hit != dragged && jaw.Contains(hit.Object.Name));
            dragged.Rect.LocalPosition = other?.Rect.LocalPosition ?? tooth;
            if (other is not null)
            {
                other.Rect.LocalPosition = tooth;
                changed?.ShowItem();
            }
        }

        // Another finger may have taken a second tooth meanwhile.
        PutDown();
    }

    /// <param name="solved">Shown when both jaws are in order.</param>
    /// <param name="asking">Hidden in any case, so that it can ask again.</param>
    /// <param name="upper">Its children are its teeth.</param>
    /// <param name="lower">The same.</param>
    [Call("tooth_check_complete")]
    private void CheckJaws([Caller] VoTrigger? solved, VoTrigger asking, SceneObject upper, SceneObject lower)
    {
        if (InOrder(upper) && InOrder(lower))
        {
            foreach (var done in Teeth(upper).Concat(Teeth(lower))) done.ChangeRaycast(false);
            solved?.ShowItem();
        }

        asking.HideItem();
    }

    [Call("video_click")]
    private void StopDial([Caller] VoTrigger dial, VoTrigger stopped)
    {
        if (dial.Rect.Rotation is >= Upright and <= 360 - Upright) return;
        dial.Object.Get<DoRotate_Trigger>()?.StopAnimation();
        stopped.ShowItem();
    }

    [Call("zhentanBox")]
    private void SizeDetective() => SizeDetective(new(50, 160), new(0, 110));

    private static IEnumerable<VoTrigger> Teeth(SceneObject jaw) => jaw.Children.Select(child => child.Get<VoTrigger>()).OfType<VoTrigger>();

    /// <summary>From left to right by their states, each with its mark if it has one.</summary>
    private static bool InOrder(SceneObject jaw)
    {
        var teeth = Teeth(jaw).OrderBy(one => one.stateValue).ToList();
        return teeth.Count < 2 || (teeth.TrueForAll(one => one.Object.Children.FirstOrDefault() is not { Active: false })
            && teeth.Zip(teeth.Skip(1)).All(pair => pair.First.Rect.LocalPosition.X <= pair.Second.Rect.LocalPosition.X));
    }

    /// <summary>Every tooth that lies nowhere goes to a place that is free.</summary>
    private void PutDown()
    {
        foreach (var jaw in jaws)
        {
            var teeth = Teeth(jaw).ToList();
            var width = jaw.Rect.Size.X / teeth.Count;
            var free = teeth.Select((_, i) => new Vector2(((i + 0.5f) * width) - (jaw.Rect.Size.X / 2), 0)).ToList();
            var loose = teeth.Where(one => free.RemoveAll(place => Vector2.Distance(place, one.Rect.LocalPosition) < Near) == 0).ToList();
            foreach (var (one, place) in loose.Zip(free)) one.Rect.LocalPosition = place;
        }
    }
}
