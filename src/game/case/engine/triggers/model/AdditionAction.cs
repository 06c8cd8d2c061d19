namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>What a gesture does to an object for as long as it lasts.</summary>
public sealed class AdditionAction
{
    public AdditionActionType addActionType;

    /// <summary>What is moved, turned or scaled.</summary>
    public VoTrigger? tsfItem;

    /// <summary>The limits hold for the object's own numbers, not for the way it makes in all.</summary>
    public bool goValue;

    /// <summary>The gesture works backwards too.</summary>
    public bool canBack;
    public TransformType transType;
    public Vector3 minValue;
    public Vector3 maxValue;
    public float speed = 1;
    public float minScale = 1;
    public float maxScale = 2;

    /// <summary>Where the gesture's value leads.</summary>
    public Vector3 axis = Vector3.UnitX;

    /// <summary>Appears at a stroke to the left or up.</summary>
    public VoTrigger? luErasureTri;

    /// <summary>Appears at a stroke to the right or down.</summary>
    public VoTrigger? rdErasureTri;
}
