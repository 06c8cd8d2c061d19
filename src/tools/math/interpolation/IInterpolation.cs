namespace BrassKey.Tools.Math.Interpolation;

/// <summary>A function that is known at some points and guessed between them.</summary>
/// <typeparam name="T">The type of its values.</typeparam>
public interface IInterpolation<T>
{
    /// <summary>The value at t.</summary>
    T Eval(float t);
}
