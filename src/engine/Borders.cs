namespace BrassKey.Engine;

/// <summary>Distances from the four edges of a rectangle.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom)
{
    public Borders(float all)
        : this(all, all, all, all)
    {
    }

    public float Width => Left + Right;

    public float Height => Top + Bottom;
}
