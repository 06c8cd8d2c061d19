namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>What to do to an animation or a sound.</summary>
public enum AnimationOperationType
{
    Play = 0,
    Stop = 1,
    Pause = 2,
    Resume = 3,
    Kill = 4,
}
