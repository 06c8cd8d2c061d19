namespace BrassKey.Engine.Puppets;

/// <summary>A motion under the name by which the game asks a puppet for it.</summary>
public sealed class PuppetMotion
{
    internal PuppetMotion(
        string name, string figure, KeyedMotion keys, bool loop, PuppetEvent[] events, IReadOnlyDictionary<string, string?> wear)
    {
        Name = name;
        Figure = figure;
        Keys = keys;
        Loop = loop;
        Events = events;
        Wear = wear;
    }

    public string Name { get; }

    /// <summary>The view that plays it.</summary>
    public string Figure { get; }

    /// <summary>In seconds.</summary>
    public float Length => Keys.Length;

    /// <summary>Whether it goes on when nobody says otherwise.</summary>
    public bool Loop { get; }

    internal KeyedMotion Keys { get; }

    /// <summary>In the order of their times.</summary>
    internal PuppetEvent[] Events { get; }

    /// <summary>For some bones the figure whose piece they carry in place of their own; null for none.</summary>
    internal IReadOnlyDictionary<string, string?> Wear { get; }
}
