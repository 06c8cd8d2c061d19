using System.Text.Json;
using BrassKey.Game.Frame.Main;
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;

namespace BrassKey.Workbench.Play;

/// <summary>A player who never does what the authors had in mind, and to whom everything happens at the wrong moment.</summary>
internal sealed partial class Wanderer(Player player, Random dice)
{
    private const int MostSteps = 60;

    /// <summary>Frames in which a hotel must earn something.</summary>
    private const long MostEarning = 60 * 3000;
    private const double FramesAnHour = 60 * 3600;

    private readonly List<string> trail = [];
    private long framesBefore;

    /// <summary>What was done last, for whoever looks for the reason of a failure.</summary>
    public IEnumerable<string> Trail => trail.TakeLast(40);

    public double HoursPlayed => (framesBefore + (player.IsRunning ? Host.Stage.Frame : 0)) / FramesAnHour;

    /// <summary>
    /// Breaks off a walk-through somewhere, lets something come in between, and plays on with fingers that touch whatever they
    /// can, and now and then with the next step of the walk.
    /// </summary>
    /// <exception cref="PlayFailure">Something is as it must never be.</exception>
    public void BreakOff(PlayFile walk, (string Name, Action<Wanderer> Happen) intrusion)
    {
        var cut = dice.Next(1, Math.Min(walk.Steps.Count, MostSteps) + 1);
        player.Run(walk with { Steps = [.. walk.Steps.Take(cut)] });
        Note($"{walk.Name} up to step {cut} {walk.Steps[cut - 1].GetRawText()}");
        Watch(() =>
        {
            Host.Advance(dice.NextDouble() * 1.5);
            Meet(intrusion);
        });
        var next = walk.Steps.Skip(cut).ToList();
        for (var deeds = dice.Next(4, 40); deeds > 0; deeds--)
        {
            if (next.Count > 0 && dice.Next(3) == 0)
            {
                Try(next[0]);
                next.RemoveAt(0);
            }
            else if (dice.Next(15) == 0)
            {
                Watch(() => Meet(Intrusions.All[dice.Next(Intrusions.All.Count)]));
            }
            else
            {
                Watch(Touch);
            }
        }

        Watch(() => new RestCheck(this).Look());
        ComeHome();
    }

    /// <summary>Plays a whole walk-through as somebody who is disturbed again and again, and lets nothing of it disturb him.</summary>
    /// <exception cref="PlayFailure">Something is as it must never be.</exception>
    public void PlayPatiently(PlayFile walk)
    {
        Note($"{walk.Name}, with disturbances");
        foreach (var (number, step) in walk.Steps.Index())
        {
            try
            {
                player.Run(walk with { Steps = [step] });
            }
            catch (PlayFailure failure) when (!player.HasComplained)
            {
                // Where the right second counts, any disturbance may cost it. Whether it was that, a reader must judge.
                Console.WriteLine($"Broken off after {trail[^1]}: {failure.Message}");
                break;
            }

            if (!player.IsRunning || !IsAtRest(walk.Steps, number) || dice.Next(3) == 0) continue;
            var (name, happen) = Disturbances.All[dice.Next(Disturbances.All.Count)];
            Note($"{number + 1} {step.GetRawText()} + {name}");
            Watch(() => happen(this));
        }

        ComeHome();
    }

    /// <summary>Runs the hotel for a while, in which anything may happen, and sees whether it still earns afterwards.</summary>
    /// <exception cref="PlayFailure">Something is as it must never be.</exception>
    public void KeepHouse(PlayFile walk)
    {
        player.Run(walk with { Steps = [.. walk.Steps.TakeWhile(step => !step.TryGetProperty("tap", out _))] });
        Note($"{walk.Name}: an evening in the hotel");
        for (var spells = dice.Next(2, 6); spells > 0; spells--)
        {
            Watch(() =>
            {
                GoToHotel();
                var keeper = new Housekeeper(Host);
                for (var deeds = dice.Next(30, 150); deeds > 0; deeds--)
                {
                    if (dice.Next(12) == 0) Touch();
                    else keeper.DoNext();
                }

                Meet(Intrusions.All[dice.Next(Intrusions.All.Count)]);
            });
        }

        Watch(() => new RestCheck(this).Look());
        Watch(GoToHotel);
        // A new player has none yet.
        if (TutorialManager.TutorialData.hotel_enter) Watch(Earn);
        ComeHome();
    }

    private void GoToHotel()
    {
        new RestCheck(this).GoHome();
        if (Host.Stage.Root.AllBelow<MainPanel>().Find(screen => screen.hotelBtn.Object.ActiveInTree) is { } main) Host.Tap(Reach.MiddleOf(main.hotelBtn.Rect));
        Host.Advance(2);
    }

    private void Earn()
    {
        Note("earning");
        var (keeper, wealth) = (new Housekeeper(Host), PropertyManager.UserGetProfit());
        for (var end = Host.Stage.Frame + MostEarning; PropertyManager.UserGetProfit() <= wealth; wealth = Smaller(wealth, PropertyManager.UserGetProfit()))
        {
            if (Host.Stage.Frame > end) throw new PlayFailure("the hotel earns nothing any more.");
            keeper.DoNext();
        }

        static BigNum Smaller(BigNum one, BigNum other) => one < other ? one : other;
    }

    /// <summary>The walk has waited, and now it is the player's turn.</summary>
    private static bool IsAtRest(IReadOnlyList<JsonElement> steps, int number) =>
        (steps[number].TryGetProperty("found", out _) || (steps[number].TryGetProperty("wait", out var time) && time.GetDouble() >= 1))
        && number + 1 < steps.Count && (steps[number + 1].TryGetProperty("tap", out _) || steps[number + 1].TryGetProperty("drag", out _));

    private void ComeHome()
    {
        Watch(() => new RestCheck(this).GoHome());
        Reopen(0);
        Watch(() => new RestCheck(this).GoHome());
        Note("home");
    }
}
