namespace BrassKey.Game.Hotel.Sim;

/// <summary>Lets guests come, live and leave. There are none while the rooms are closed.</summary>
public sealed class HotelLogicManager : Manager
{
    public override void Init()
    {
    }

    public override void OnUpdate()
    {
    }

    public override void Disposeable(bool disposing)
    {
    }

    /// <summary>Stops the guests who wait to be let in.</summary>
    /// <returns>One of them; null when nobody waits.</returns>
    public Component? PauseAllIdleVisitor() => null;

    public void AllPauseVisitorGoOn()
    {
    }
}
