using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Coffee for Mr Kolb: what is in the cup, and what he thinks of it.</summary>
public sealed class Level_025 : CaseScript, IActionEvent<AnyReference[]>, IActionEvent<string[]>
{
    private const int RightSugar = 1;
    private const int RightPowder = 3;

    /// <summary>Seconds until he has calmed down enough to go on trembling.</summary>
    private const float SpitTime = 0.6f;

    /// <summary>All that a cup can look like.</summary>
    private readonly List<SceneObject> cups = [];

    // The triggers' states count what was put into the cup.
    private VoTrigger? tangCountTrigger;
    private VoTrigger? fenCountTrigger;
    private VoTrigger? waterCountTrigger;
    private SceneObject? qingshuiCup;
    private SceneObject? fen1Cup;
    private SceneObject? fen2Cup;
    private SceneObject? fen3Cup;
    private SceneObject? tangshuiCup;
    private SceneObject? goodCoffeeCup;
    private SceneObject? badCoffeeCup;

    /// <summary>Sugar that lies in a cup without water.</summary>
    private SceneObject? tang;
    private Skeleton? sceneManSk;
    private Skeleton? tManSk;

    /// <summary>The man comes twice: as the room shows him, and from near.</summary>
    [Call]
    private void Take(
        VoTrigger sugar,
        VoTrigger powder,
        VoTrigger water,
        SceneObject empty,
        SceneObject clear,
        SceneObject powder1,
        SceneObject powder2,
        SceneObject powder3,
        SceneObject sweet,
        SceneObject good,
        SceneObject bad,
        SceneObject lump,
        Skeleton? man,
        Skeleton? manNear)
    {
        (tangCountTrigger, fenCountTrigger, waterCountTrigger) = (sugar, powder, water);
        (qingshuiCup, fen1Cup, fen2Cup, fen3Cup) = (clear, powder1, powder2, powder3);
        (tangshuiCup, goodCoffeeCup, badCoffeeCup, tang) = (sweet, good, bad, lump);
        (sceneManSk, tManSk) = (man, manNear);
        cups.Clear();
        cups.AddRange([empty, clear, powder1, powder2, powder3, sweet, good, bad]);
    }

    private static void Show(SceneObject? item, bool shown)
    {
        if (item is not null) item.Active = shown;
    }

    [Call("displayCup")]
    private void HandleDisplayCup()
    {
        var sugar = tangCountTrigger?.stateValue ?? 0;
        var powder = fenCountTrigger?.stateValue ?? 0;
        if (waterCountTrigger is { stateValue: not 0 })
        {
            Show(tang, false);
            ShowCup(powder > 0
                ? sugar == RightSugar && powder == RightPowder ? goodCoffeeCup : badCoffeeCup
                : sugar > 0 ? tangshuiCup : qingshuiCup);
            return;
        }

        if (sugar > 0) Show(tang, true);
        if (powder > 0) ShowCup(powder switch { 1 => fen1Cup, 2 => fen2Cup, _ => fen3Cup });
    }

    private void ShowCup(SceneObject? cup)
    {
        HideAllCup();
        Show(cup, true);
    }

    private void HideAllCup() => cups.ForEach(cup => cup.Active = false);

    [Call("tuAnim")]
    private void HandleTuAnim()
    {
        foreach (var man in new[] { sceneManSk, tManSk }.OfType<Skeleton>())
        {
            man.Puppet.Play("idle", loop: false);
            man.Puppet.Play("tu", loop: false);
            man.Puppet.Queue("tu_idle", loop: true, SpitTime);
        }
    }
}
