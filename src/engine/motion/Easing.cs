/*
 * Turns a share of time from 0 to 1 into a share of the way. Apply picks the formula; most
 * families spell out just their accelerating In shape, from which Out and InOut build the others
 * by mirroring. Nothing here keeps state or clamps: PathTween clamps the time first and multiplies
 * the result by the path's length.
 */
namespace BrassKey.Engine.Motion;

/// <summary>The curves behind <see cref="Ease"/>: the part of the way made after a part of the time.</summary>
internal static class Easing
{
    /// <summary>
    /// Makes InBack dip to about -0.1, near time 0.42, before it rises.
    /// </summary>
    private const float Overshoot = 1.70158f;
    private const float ElasticPeriod = 0.3f;

    /// <summary>
    /// Unset eases like OutQuad. Back and Elastic results leave the range from 0 to 1 on the way.
    /// </summary>
    public static float Apply(Ease ease, float time) => ease switch
    {
        Ease.Linear or Ease.Flash => time,
        Ease.InSine => InSine(time),
        Ease.OutSine => Out(InSine, time),
        Ease.InOutSine => InOut(InSine, time),
        Ease.InQuad or Ease.InFlash => time * time,
        Ease.Unset or Ease.OutQuad or Ease.OutFlash => time * (2 - time),
        Ease.InOutQuad or Ease.InOutFlash => InOut(InQuad, time),
        Ease.InCubic => InCubic(time),
        Ease.OutCubic => Out(InCubic, time),
        Ease.InOutCubic => InOut(InCubic, time),
        Ease.InQuart => InQuart(time),
        Ease.OutQuart => Out(InQuart, time),
        Ease.InOutQuart => InOut(InQuart, time),
        Ease.InQuint => InQuint(time),
        Ease.OutQuint => Out(InQuint, time),
        Ease.InOutQuint => InOut(InQuint, time),
        Ease.InExpo => InExpo(time),
        Ease.OutExpo => Out(InExpo, time),
        Ease.InOutExpo => InOut(InExpo, time),
        Ease.InCirc => InCirc(time),
        Ease.OutCirc => Out(InCirc, time),
        Ease.InOutCirc => InOut(InCirc, time),
        Ease.InElastic => InElastic(time),
        Ease.OutElastic => Out(InElastic, time),
        Ease.InOutElastic => InOut(InElastic, time),
        Ease.InBack => InBack(time),
        Ease.OutBack => Out(InBack, time),
        Ease.InOutBack => InOut(InBack, time),
        Ease.InBounce => InBounce(time),
        Ease.OutBounce => Out(InBounce, time),
        Ease.InOutBounce => InOut(InBounce, time),
        _ => throw new ArgumentOutOfRangeException(nameof(ease), ease, "There is no such ease."),
    };

    /// <summary>
    /// Runs the curve backwards from its end: OutCubic at 0.5 gives 1 - 0.125 = 0.875.
    /// </summary>
    private static float Out(Func<float, float> curve, float time) => 1 - curve(1 - time);

    /// <summary>
    /// Each half is the curve at half size, and both meet at 0.5: InOutCubic gives 0.0625 at 0.25
    /// and 0.9375 at 0.75.
    /// </summary>
    private static float InOut(Func<float, float> curve, float time) =>
        time < 0.5f ? curve(time * 2) / 2 : 1 - (curve((1 - time) * 2) / 2);

    private static float InSine(float time) => 1 - MathF.Cos(time * MathF.PI / 2);

    private static float InQuad(float time) => time * time;

    private static float InCubic(float time) => time * time * time;

    private static float InQuart(float time) => time * time * time * time;

    private static float InQuint(float time) => time * time * time * time * time;

    /// <summary>
    /// Without the check for 0 it would start at 2^-10, about 0.001.
    /// </summary>
    private static float InExpo(float time) => time == 0 ? 0 : MathF.Pow(2, 10 * (time - 1));

    /// <summary>
    /// A time above 1 would give NaN.
    /// </summary>
    private static float InCirc(float time) => 1 - MathF.Sqrt(1 - (time * time));

    private static float InBack(float time) => time * time * (((Overshoot + 1) * time) - Overshoot);

    private static float InElastic(float time)
    {
        // At 0 the formula would give about -0.0005.
        if (time is 0 or 1) return time;
        // The quarter period puts the sine at -1 when time is 1, so the swing ends on 1.
        return -MathF.Pow(2, 10 * (time - 1)) * MathF.Sin((time - 1 - (ElasticPeriod / 4)) * 2 * MathF.PI / ElasticPeriod);
    }

    private static float InBounce(float time)
    {
        // The square of part, so the first arc reaches 1 just where left is 1 / part.
        const float strength = 7.5625f;
        const float part = 2.75f;
        var left = 1 - time;
        // Each later arm moves left to the middle of its arc. Time 0.5 takes the second: left
        // becomes -0.045, height 0.766, the result 0.234.
        var height = left switch
        {
            < 1 / part => strength * left * left,
            < 2 / part => (strength * (left -= 1.5f / part) * left) + 0.75f,
            < 2.5f / part => (strength * (left -= 2.25f / part) * left) + 0.9375f,
            _ => (strength * (left -= 2.625f / part) * left) + 0.984375f,
        };
        return 1 - height;
    }
}
