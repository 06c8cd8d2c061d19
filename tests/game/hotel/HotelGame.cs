using BrassKey.Engine.Logging;
using BrassKey.Engine.Run;
using BrassKey.Engine.Storage;
using BrassKey.Game.Frame.Shared;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Hotel.Sim;
using BrassKey.Game.Hotel.Sim.Guests;
using BrassKey.Game.Hotel.Sim.State;
using BrassKey.Game.Tests.Frame;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>The hotel with its real tables and rules, but without pictures. It can be closed at any moment and opened again.</summary>
public sealed class HotelGame : IDisposable
{
    public const int FirstRoom = HotelCommon.ROOM_BEGIN_ID;

    private readonly FrameGame game = new(realHotel: true);
    private QuickStage stage = null!;

    /// <param name="variant">Whether the house has a plant.</param>
    public HotelGame(ABType_plant variant = ABType_plant.A)
    {
        if (variant == ABType_plant.A) Open();
        else Move(variant);
    }

    public static HotelDataManager Data => HotelManagers.I.HotelDataManager;

    public static HotelLogicManager Logic => HotelManagers.I.HotelLogicManager;

    public static double Coins => PropertyManager.UserGetProfit().ToDouble();

    public IReadOnlyList<LogEntry> Log => game.Log;

    public IEnumerable<LogEntry> Failures => Log.Where(entry => entry.IsFailure);

    public DateTime Now => game.Host.Clock.Now;

    /// <summary>Lets time pass in the open hotel.</summary>
    public void Pass(double seconds)
    {
        for (var end = Now.AddSeconds(seconds); Now < end;)
        {
            game.Host.Clock.Advance(TimeSpan.FromSeconds(HotelManagers.I.StepSeconds));
            stage.Step();
        }
    }

    public void SetClock(DateTime now) => game.Host.Clock.SetWall(now);

    public void Close(TimeSpan away = default)
    {
        game.Restart(away);
        Open();
    }

    /// <summary>Closes the house and opens it in its other variant.</summary>
    public void Move(ABType_plant variant)
    {
        GameRun.Current.Need<KeyValueStore>().SetInt(Common.PlantVariantPath, (int)variant);
        Close();
    }

    /// <summary>Lets the real frames pass in which the game notes how it stands.</summary>
    public void Note() => game.Host.Step(40);

    public void Crash()
    {
        game.Crash();
        Open();
    }

    /// <summary>Adds the floor above the one that was just bought.</summary>
    public void Build() => stage.Build();

    public void Dispose() => game.Dispose();

    private void Open()
    {
        var isComplete = false;
        HotelManagers.I.HotelResources.LoadTables(complete => isComplete = complete);
        game.Host.Step(3);
        Assert.True(isComplete);
        HotelManagers.I.StepSeconds = 1;
        stage = new QuickStage();
        stage.Open();
    }
}
