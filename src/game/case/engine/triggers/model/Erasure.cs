namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>How fast a finger has to rub.</summary>
public sealed class Erasure
{
    public ErasureDir dir;

    /// <summary>The way between two looks at the finger that makes a stroke.</summary>
    public float disLimit = 50;

    /// <summary>Seconds between two looks.</summary>
    public float offTime = 0.02f;
}
