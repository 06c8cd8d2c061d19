namespace BrassKey.Game.Hotel.Sim.Figures;

/// <summary>Somebody on the hotel's stage, who does as he is told.</summary>
/// <typeparam name="TCommand">What he can be told.</typeparam>
public interface IFigure<in TCommand>
{
    int ID { get; }

    /// <summary>Does it, and forgets what he was told before.</summary>
    void Invoke(TCommand command);
}
