namespace BrassKey.Engine.Widgets;

/// <summary>A short animation that can be asked for by its name.</summary>
public abstract class TimedClip
{
    public string Name { get; init; } = string.Empty;

    public bool Loop { get; init; }

    /// <summary>In seconds.</summary>
    public abstract float Length { get; }
}
