/*
 * Passes each command on to the given delegate together with itself, so that the receiver can tell
 * figures apart.
 */
using BrassKey.Game.Hotel.Sim.Figures;

namespace BrassKey.Game.Tests.Hotel;

/// <summary>A figure without a picture.</summary>
internal sealed class QuickFigure<TCommand>(int id, Action<object, TCommand> obey) : IFigure<TCommand>
{
    public int ID { get; } = id;

    public void Invoke(TCommand command) => obey(this, command);
}
