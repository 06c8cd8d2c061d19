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

    /// <summary>What was done, for whoever looks for the reason of a failure.</summary>
    public IReadOnlyList<string> Trail => trail;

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

    /// <summary>Does whatever comes to a player's mind in a case that has just begun, or in its midst. It must be won all the same.</summary>
    /// <exception cref="PlayFailure">It can't be, or something is as it must never be.</exception>
    public void WinAnyway(PlayFile walk)
    {
        var entry = walk.Entry ?? throw new PlayFailure($"{walk.Name} opens no case.");
        var cut = dice.Next(2) == 0 ? entry.Step : dice.Next(entry.Step, walk.Steps.Count);
        player.Run(walk with { Steps = [.. walk.Steps.Take(cut + 1)] });
        Note($"{walk.Name} up to step {cut + 1} {walk.Steps[cut].GetRawText()}");
        var solver = new Solver(player, this, entry.Case, PlayFile.Read(Path.Combine(Path.GetDirectoryName(walk.Path)!, $"{entry.Case}.json")).Steps);
        for (var deeds = dice.Next(20, 200); deeds > 0; deeds--)
        {
            if (dice.Next(20) == 0) Watch(() => Meet(Intrusions.All[dice.Next(Intrusions.All.Count)]));
            else if (!Solver.IsInCase && dice.Next(3) == 0) Watch(solver.GoIn);
            else Watch(dice.Next(4) == 0 ? Touch : Handle);
        }

        Watch(solver.Win);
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

    private void ComeHome()
    {
        Watch(() => new RestCheck(this).GoHome());
        Reopen(0);
        Watch(() => new RestCheck(this).GoHome());
        Note("home");
    }
}
