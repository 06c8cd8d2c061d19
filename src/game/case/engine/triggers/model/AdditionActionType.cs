namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>What a continuous gesture does to an object.</summary>
public enum AdditionActionType
{
    ChangePosition = 0,
    ChangeRotate = 1,
    ChangeScale = 2,
    DoubleFingerZoom = 3,
    GyroAttitude = 4,
    Erasure = 5,
}
