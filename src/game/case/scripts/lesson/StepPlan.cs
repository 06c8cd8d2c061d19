namespace BrassKey.Game.Case.Scripts.Lesson;

/// <summary>What one step of the first case's lesson says and wants.</summary>
/// <param name="Text">The number of its text.</param>
/// <param name="Spot">The trigger that alone can be touched; none leaves the player free.</param>
/// <param name="Radius">How far the light reaches round it.</param>
/// <param name="Near">The close-up shows the same thing and can be touched as well.</param>
/// <param name="FlipX">The hand comes from the left.</param>
/// <param name="Target">The trigger onto which the first item of the bag is to be dragged.</param>
/// <param name="CanWalk">Whether the detective follows the player's taps; none leaves it as it was.</param>
internal sealed record StepPlan(int Text, int Spot = 0, float Radius = 150, bool Near = false, bool FlipX = false, int Target = 0, bool? CanWalk = null)
{
    /// <summary>The steps that take place in the scene, as major step and sub-step.</summary>
    public static readonly IReadOnlyDictionary<(int Step, int SubStep), StepPlan> All = new Dictionary<(int, int), StepPlan>
    {
        [(3, 1)] = new(3),
        [(3, 2)] = new(4),
        [(3, 3)] = new(5, Spot: 22, Radius: 100, FlipX: true),
        [(3, 4)] = new(6, Spot: 38, FlipX: true),
        [(3, 5)] = new(7, Spot: 19, Near: true, FlipX: true),
        [(3, 6)] = new(8, Target: 41, CanWalk: false),
        [(3, 7)] = new(9, CanWalk: true),
        [(4, 1)] = new(11, Spot: 46, CanWalk: true),
        [(4, 2)] = new(11, Spot: 41, Near: true, CanWalk: true),
        [(4, 3)] = new(13, Spot: 41, Near: true, CanWalk: true),
        [(4, 4)] = new(14, Spot: 19, Near: true, FlipX: true, CanWalk: true),
        [(4, 5)] = new(15, Target: 28, CanWalk: false),
    };
}
