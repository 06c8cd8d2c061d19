namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>How the device has to be held: one part of its idea of down, in units of g.</summary>
public sealed class GyroValue
{
    public Axis axis;
    public float valueMax = 1;
    public float valueMin = -1;
}
