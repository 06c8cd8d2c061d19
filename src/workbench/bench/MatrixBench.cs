/*
 * Compares two matrix types on the same 1,024 random transforms, each a rotation followed by a
 * translation. Run fills both arrays from one set of random numbers, then has Ratio time the
 * products and inverses of both types in turns. BytesBeyondResult afterwards reuses the two
 * double-precision delegates to see whether an operation allocates more than the matrix it
 * returns. Each delegate must therefore do exactly Count operations, since the bytes are divided
 * by that.
 */
using System.Diagnostics;
using System.Numerics;
using BrassKey.Tools.Math.Matrices;

namespace BrassKey.Workbench.Bench;

/// <summary>Measures the double-precision matrices against the single-precision ones of .NET.</summary>
public static class MatrixBench
{
    private const int Count = 1024;

    /// <summary>Even a busy machine leaves some of many short rounds alone.</summary>
    private const int Rounds = 20000;
    private const int Passes = 10;

    /// <summary>What was measured, its value, and the value that it must not exceed.</summary>
    public static IEnumerable<(string Name, double Value, double Goal)> Run()
    {
        // A fixed seed gives each run the same matrices, so that results can be compared between
        // runs.
        var random = new Random(7);
        var doubles = new Matrix4x4d[Count];
        var floats = new Matrix4x4[Count];
        var doubleResults = new Matrix4x4d[Count];
        var floatResults = new Matrix4x4[Count];
        for (var i = 0; i < Count; i++)
        {
            // The fixed 1 keeps the axis from having no length, which could not be normalized for
            // CreateFromAxisAngle below.
            var axis = new Vector3(random.NextSingle(), random.NextSingle(), 1);
            var angle = random.NextSingle() * float.Tau;
            var place = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 100;
            doubles[i] = Matrix4x4d.Rotation(axis, angle) * Matrix4x4d.Translation(place);
            floats[i] = Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(axis), angle) * Matrix4x4.CreateTranslation(place);
        }

        var product = () => Multiply(doubles, doubleResults);
        var inverse = () => Invert(doubles, doubleResults);
        yield return ("Matrix4x4d product, times that of Matrix4x4", Ratio(product, () => Multiply(floats, floatResults)), 3);
        yield return ("Matrix4x4d inverse, times that of Matrix4x4", Ratio(inverse, () => Invert(floats, floatResults)), 3);
        yield return ("Matrix4x4d product, bytes beyond the result", BytesBeyondResult(doubles[0], product), 0);
        yield return ("Matrix4x4d inverse, bytes beyond the result", BytesBeyondResult(doubles[0], inverse), 0);
    }

    /// <summary>The best time of each, taken in turns so that a busy machine slows both.</summary>
    private static double Ratio(Action measured, Action peer)
    {
        var (measuredBest, peerBest) = (double.MaxValue, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            measuredBest = double.Min(measuredBest, Seconds(measured));
            peerBest = double.Min(peerBest, Seconds(peer));
        }
        // The two best times may come from different rounds: each stands for its side at its least
        // disturbed.
        return measuredBest / peerBest;
    }

    private static double Seconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        for (var pass = 0; pass < Passes; pass++) work();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>
    /// The bytes of one clone stand for the size of a result. If a clone took 100 bytes and the
    /// work 102,400, then 102,400 / 1,024 - 100 leaves 0. The counter sees this thread alone, so
    /// the work must not move to another.
    /// </summary>
    private static double BytesBeyondResult(Matrix4x4d matrix, Action work)
    {
        var start = GC.GetAllocatedBytesForCurrentThread();
        matrix.Clone();
        var result = GC.GetAllocatedBytesForCurrentThread() - start;
        start = GC.GetAllocatedBytesForCurrentThread();
        work();
        return ((GC.GetAllocatedBytesForCurrentThread() - start) / (double)Count) - result;
    }

    /// <summary>Products in a chain, as the transforms of nested objects are put together.</summary>
    private static void Multiply(Matrix4x4d[] matrices, Matrix4x4d[] results)
    {
        // The first matrix is also the starting value, so the loop makes one product for each
        // matrix, 1,024 in all. Rotations keep lengths and each translation adds less than 174, so
        // the chain can't overflow even in single precision.
        var product = matrices[0];
        foreach (var matrix in matrices) product *= matrix;
        results[0] = product;
    }

    private static void Multiply(Matrix4x4[] matrices, Matrix4x4[] results)
    {
        var product = matrices[0];
        foreach (var matrix in matrices) product *= matrix;
        results[0] = product;
    }

    private static void Invert(Matrix4x4d[] matrices, Matrix4x4d[] results)
    {
        for (var i = 0; i < matrices.Length; i++) results[i] = matrices[i].Invert();
    }

    private static void Invert(Matrix4x4[] matrices, Matrix4x4[] results)
    {
        // The returned success flag can be left aside, because a rotation with a translation
        // always has an inverse.
        for (var i = 0; i < matrices.Length; i++) Matrix4x4.Invert(matrices[i], out results[i]);
    }
}
