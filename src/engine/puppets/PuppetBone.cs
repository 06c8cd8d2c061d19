using System.Numerics;

namespace BrassKey.Engine.Puppets;

/// <summary>A bone that the game holds on to. It stays valid when the puppet turns to another view.</summary>
public sealed class PuppetBone
{
    private readonly Puppet puppet;
    private float scale = 1;

    internal PuppetBone(Puppet puppet, string name)
    {
        this.puppet = puppet;
        Name = name;
    }

    public string Name { get; }

    /// <summary>Multiplies what the motions do; 0 hides the bone with everything on it.</summary>
    public float Scale
    {
        get => scale;
        set
        {
            scale = value;
            puppet.Invalidate();
        }
    }

    /// <summary>Where the joint is, seen from the ground below the figure, y up.</summary>
    public Vector2 Position => puppet.PlaceOf(this);

    /// <summary>Its place in the figure that is shown; -1 while that lacks it.</summary>
    internal int Index { get; set; }
}
