/*
 * Puts an authored comparison into effect on any kind of number.
 */
namespace BrassKey.Game.Case.Engine.Triggers.Model;

internal static class Comparisons
{
    /// <summary>
    /// The measured value stands on the left: Less with 3 against 5 holds, with 5 against 5 not. A
    /// kind outside the enum holds.
    /// </summary>
    public static bool Holds<T>(this CompareType type, T value, T authored)
        where T : INumber<T> => type switch
        {
            CompareType.Less => value < authored,
            CompareType.Greater => value > authored,
            CompareType.Equals => value == authored,
            CompareType.LessEquals => value <= authored,
            CompareType.GreaterEquals => value >= authored,
            CompareType.NoEquals => value != authored,
            _ => true,
        };
}
