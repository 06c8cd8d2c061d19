using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Coffee for Mr Kolb: what is in the cup, and what he thinks of it.</summary>
public sealed class Level_025 : DecodeLevelBase, IActionEvent<AnyReference[]>, IActionEvent<string[]>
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
    private SceneObject? emptyCup;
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

    /// <summary>Hands over the counters, the cups, the sugar and the man, here and from near.</summary>
    public void InvokeAction(VoTrigger? trigger, AnyReference[] value)
    {
        T? Thing<T>(int place)
            where T : class => place < value.Length ? value[place].As<T>() : null;

        (tangCountTrigger, fenCountTrigger, waterCountTrigger) = (Thing<VoTrigger>(0), Thing<VoTrigger>(1), Thing<VoTrigger>(2));
        (emptyCup, qingshuiCup) = (Thing<SceneObject>(3), Thing<SceneObject>(4));
        (fen1Cup, fen2Cup, fen3Cup) = (Thing<SceneObject>(5), Thing<SceneObject>(6), Thing<SceneObject>(7));
        (tangshuiCup, goodCoffeeCup, badCoffeeCup) = (Thing<SceneObject>(8), Thing<SceneObject>(9), Thing<SceneObject>(10));
        tang = Thing<SceneObject>(11);
        (sceneManSk, tManSk) = (Thing<Skeleton>(12), Thing<Skeleton>(13));
        cups.Clear();
        cups.AddRange(new[] { emptyCup, qingshuiCup, fen1Cup, fen2Cup, fen3Cup, tangshuiCup, goodCoffeeCup, badCoffeeCup }.OfType<SceneObject>());
    }

    public void InvokeAction(VoTrigger? trigger, string[] value)
    {
        switch (value.FirstOrDefault())
        {
            case "displayCup":
                HandleDisplayCup();
                break;
            case "tuAnim":
                HandleTuAnim();
                break;
        }
    }

    private static void Show(SceneObject? item, bool shown)
    {
        if (item is not null) item.Active = shown;
    }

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
