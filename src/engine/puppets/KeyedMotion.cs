namespace BrassKey.Engine.Puppets;

/// <summary>A motion as authored. Every figure with such bones can play it.</summary>
internal sealed class KeyedMotion
{
    internal KeyedMotion(string name, float length, bool loop, IReadOnlyDictionary<string, BoneTracks> bones)
    {
        Name = name;
        Length = length;
        Loop = loop;
        Bones = bones;
    }

    /// <summary>Its key, as in "guests_motion#walk".</summary>
    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public bool Loop { get; }

    internal IReadOnlyDictionary<string, BoneTracks> Bones { get; }
}
