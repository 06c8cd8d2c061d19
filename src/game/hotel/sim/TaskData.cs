namespace BrassKey.Game.Hotel.Sim;

/// <summary>One task of the hotel's chain.</summary>
public sealed class TaskData
{
    public int id;
}
