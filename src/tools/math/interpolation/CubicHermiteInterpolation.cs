namespace BrassKey.Tools.Math.Interpolation;

/// <summary>Holds the place of an interpolation by cubic pieces, which does not exist yet.</summary>
public class CubicHermiteInterpolation : IInterpolation<float>
{
    /// <exception cref="NotImplementedException">Always.</exception>
    public virtual float Eval(float t) => throw new NotImplementedException();
}
