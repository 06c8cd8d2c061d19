using BrassKey.Engine.Device;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers.Sensors;

/// <summary>How the player holds and turns the device.</summary>
internal sealed class Tilt
{
    private float tempV;
    private float gyroResult;

    public static bool IsHeld(GyroValue wanted) =>
        Part(Handset.Current.Gravity, wanted.axis) is { } down && down >= wanted.valueMin && down <= wanted.valueMax;

    /// <summary>Adds up the turning of the device to a value from 0 to 1.</summary>
    public float Turn(VoEvent item)
    {
        tempV = Part(Handset.Current.RotationRate * item.gyroFactor, item.checkAxis) ?? tempV;
        return gyroResult = Math.Clamp(gyroResult - tempV, 0, 1);
    }

    private static float? Part(Vector3 value, Axis axis) => axis switch
    {
        Axis.X => value.X,
        Axis.Y => value.Y,
        Axis.Z => value.Z,
        _ => null,
    };
}
