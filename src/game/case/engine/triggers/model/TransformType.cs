namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>One side of where and how an object stands.</summary>
public enum TransformType
{
    Position = 0,

    /// <summary>Degrees from 0 to 360.</summary>
    Rotation = 1,
    Scale = 2,

    /// <summary>Degrees from -180 to 180.</summary>
    RotationIn360 = 3,
}
