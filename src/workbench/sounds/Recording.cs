using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds;

/// <summary>One sound of the game: the key it is found by, the label it is loaded with, and how it is made.</summary>
internal sealed record Recording(string Key, string Label, bool IsMusic, Func<Tape> Make)
{
    /// <summary>Decibels by which an effect stays behind the others: what is heard at every step mustn't be loud.</summary>
    public double Softer { get; init; }

    public string File => Key.Replace(' ', '_') + ".ogg";
}
