namespace BrassKey.Game.Hotel.Sim.Tasks;

/// <summary>How a task of the hotel's chain stands.</summary>
public enum TaskStatus
{
    doing = 0,

    /// <summary>Done, but the reward wasn't taken yet.</summary>
    completed = 1,

    /// <summary>The reward was taken.</summary>
    sucess = 2,
}
