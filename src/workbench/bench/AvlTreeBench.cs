/*
 * Runs one fixed sequence of additions, lookups and removals on both collections and yields the
 * ratio of their best times. Run makes the keys once, so both sides meet the same hits and misses,
 * and Measure times each side in turn within every round.
 */
using System.Diagnostics;
using BrassKey.Tools.Collections;

namespace BrassKey.Workbench.Bench;

/// <summary>Measures the balanced tree against .NET's sorted dictionary, with the same work in the same run.</summary>
public static class AvlTreeBench
{
    private const int Operations = 1_000_000;
    private const int Rounds = 5;

    /// <summary>Lines of name, measured value and goal; smaller is better.</summary>
    public static IEnumerable<(string Name, double Value, double Goal)> Run()
    {
        // The fixed seed gives the same keys in each run. A million draws from 0 to 499,999 must
        // repeat keys, so additions also meet keys that are already there.
        var random = new Random(1);
        var keys = new int[Operations];
        for (var i = 0; i < keys.Length; i++) keys[i] = random.Next(Operations / 2);

        var tree = double.MaxValue;
        var dictionary = double.MaxValue;
        for (var round = 0; round < Rounds; round++)
        {
            // The fastest round counts, which drops the cost of first compilation and passing
            // disturbances.
            tree = Math.Min(tree, Measure(() => UseTree(keys)));
            dictionary = Math.Min(dictionary, Measure(() => UseDictionary(keys)));
        }

        yield return ("AvlTree, a million mixed operations, times SortedDictionary", tree / dictionary, 1.5);
    }

    private static double Measure(Func<int> work)
    {
        // Garbage left by the side measured before is collected outside the timed span.
        GC.Collect();
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static int UseTree(int[] keys)
    {
        var tree = new AvlTree<int, int>();
        var found = 0;
        for (var i = 0; i < keys.Length; i++)
        {
            // Of four steps two add, one looks up and one removes, so the collection grows while
            // it is used. UseDictionary must keep the same mix, or the ratio compares different
            // work.
            var hit = (i % 4) switch
            {
                0 or 1 => tree.Add(keys[i], i),
                2 => tree.TryGet(keys[i], out _),
                _ => tree.Remove(keys[i]),
            };
            if (hit) found++;
        }

        return found;
    }

    private static int UseDictionary(int[] keys)
    {
        var dictionary = new SortedDictionary<int, int>();
        var found = 0;
        for (var i = 0; i < keys.Length; i++)
        {
            var hit = (i % 4) switch
            {
                0 or 1 => dictionary.TryAdd(keys[i], i),
                2 => dictionary.TryGetValue(keys[i], out _),
                _ => dictionary.Remove(keys[i]),
            };
            if (hit) found++;
        }

        return found;
    }
}
