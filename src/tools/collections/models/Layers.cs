using BrassKey.Engine.Run;

namespace BrassKey.Tools.Collections.Models;

/// <summary>The numbered layers of a game. An object lies in the layer whose name is its tag.</summary>
public sealed class Layers
{
    /// <summary>How many layers there are.</summary>
    public const int Count = 32;

    private readonly string[] names = [.. Enumerable.Repeat(string.Empty, Count)];

    /// <summary>The layers of the running game.</summary>
    public static Layers Current => GameRun.Current.Get<Layers>();

    /// <summary>The name of a layer; empty as long as it has none.</summary>
    public string this[int layer]
    {
        get => names[layer];
        set => names[layer] = value ?? throw new ArgumentNullException(nameof(value));
    }

    /// <summary>The number of the layer with a name, or -1.</summary>
    public int NumberOf(string name) => name.Length == 0 ? -1 : Array.IndexOf(names, name);
}
