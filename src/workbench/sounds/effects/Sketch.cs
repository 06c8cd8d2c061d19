using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Effects;

/// <summary>A short tape on which an effect is put together. All times are seconds.</summary>
internal sealed class Sketch
{
    private const double Longest = 6;

    private readonly Tape tape = new(Longest, loops: false);

    public Random Random { get; } = new(7);

    /// <summary>A written line, see <see cref="Phrase"/>, with lengths in seconds.</summary>
    public Sketch Play(IInstrument instrument, string phrase, double volume = 0.5, double room = 0.2)
    {
        foreach (var note in Phrase.Read(phrase, 1))
            Add(instrument.Play(note.Pitch, note.Length, note.Force, Random), note.Start, volume, room);
        return this;
    }

    public Sketch Add(float[] sound, double at = 0, double volume = 0.5, double room = 0.1)
    {
        tape.Add(sound, at, new Seat(volume, 0, room));
        return this;
    }

    public Tape Finish(double roomSeconds = 0.7)
    {
        tape.AddRoom(new Room(roomSeconds, 0.35));
        return tape;
    }
}
