namespace BrassKey.Game.Case.Engine.Triggers.Animations;

/// <summary>The kind of an animation, as saved games name it.</summary>
public enum TriggerAnimationType
{
    Move = 0,
    Rotate = 1,
    Scale = 2,
    Color = 3,
    FrameAnim = 4,
    Path = 5,
    Animation = 6,
    SkeletonAnim = 7,
}
