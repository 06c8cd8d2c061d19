namespace BrassKey.Game.Hotel.Sim.State;

/// <summary>What guests may wish for at present.</summary>
public sealed class ServicesPoolData
{
    public string[] ids = [];

    /// <summary>All alike when absent.</summary>
    public int[]? weights;
}
