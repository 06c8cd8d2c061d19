using System.Numerics;
using BrassKey.Engine.Run;

namespace BrassKey.Engine.Device;

/// <summary>
/// What a player could feel and do with a phone in the hand. A desktop lies still and says so; a test may shake it.
/// </summary>
public sealed class Handset
{
    public static Handset Current => GameRun.Current.Get<Handset>();

    /// <summary>In units of g.</summary>
    public Vector3 Acceleration { get; set; }

    public bool HasGyroscope { get; set; }

    /// <summary>Whether the game wants the gyroscope's numbers.</summary>
    public bool GyroscopeOn { get; set; }

    /// <summary>The gyroscope's idea of down, in units of g.</summary>
    public Vector3 Gravity { get; set; }

    /// <summary>In radians a second.</summary>
    public Vector3 RotationRate { get; set; }

    public Battery Battery { get; set; }

    /// <summary>How often it was to vibrate. There is nothing here that could.</summary>
    public int Vibrations { get; private set; }

    public void Vibrate() => Vibrations++;
}
