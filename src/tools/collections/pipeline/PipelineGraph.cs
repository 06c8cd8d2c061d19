using System.Diagnostics;

namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>
/// Drives the steps of a pipeline a little at a time, so that a long job can be spread over many frames: call
/// <see cref="Initialize"/> once and <see cref="DoWork"/> in each frame until it returns false. For one thread at a time.
/// </summary>
public sealed class PipelineGraph
{
    private readonly List<IPipelineNode> nodes = [];

    /// <summary>Adds a step to be driven. Null and steps that are present already change nothing.</summary>
    public void AddNode(IPipelineNode? node)
    {
        if (node is not null && !nodes.Contains(node)) nodes.Add(node);
    }

    /// <summary>Removes a step, if it is present; the last step takes its turn.</summary>
    public void RemoveNode(IPipelineNode? node)
    {
        var index = node is null ? -1 : nodes.IndexOf(node);
        if (index < 0) return;
        nodes[index] = nodes[^1];
        nodes.RemoveAt(nodes.Count - 1);
    }

    /// <summary>Makes every step ready for a run.</summary>
    public void Initialize()
    {
        // A step may add its own parts, or remove itself; here and below.
        for (var i = 0; i < nodes.Count; i++) nodes[i].Initialize();
    }

    /// <summary>
    /// Lets every step handle one item, again and again, until nothing is left or the time is over. The last round is
    /// finished in any case. What a step throws reaches the caller.
    /// </summary>
    /// <returns>True when the time ran out, false when nothing is left to do.</returns>
    public bool DoWork(float maxMilliseconds)
    {
        var start = Stopwatch.GetTimestamp();
        while (maxMilliseconds > Stopwatch.GetElapsedTime(start).TotalMilliseconds)
        {
            var worked = false;
            for (var i = 0; i < nodes.Count; i++) worked |= nodes[i].ProcessNextItem();
            if (!worked) return false;
        }

        return true;
    }
}
