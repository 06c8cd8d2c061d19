namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>One comparison with where or how an object stands.</summary>
public sealed class TransformTrigger
{
    public VoTrigger? target;
    public TransformType tsfType;
    public Axis axis;
    public CompareType compareType = CompareType.Equals;
    public float tsfValue;
}
