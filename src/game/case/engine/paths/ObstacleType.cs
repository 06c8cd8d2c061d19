/*
 * Kinds of floor cell, of which only Obstacle stops a walk.
 */
namespace BrassKey.Game.Case.Engine.Paths;

public enum ObstacleType
{
    Default = 0,
    Path = 1,
    Start = 2,
    Obstacle = 3,
    FastPoint = 4,
    End = 5,
}
