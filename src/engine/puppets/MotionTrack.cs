namespace BrassKey.Engine.Puppets;

/// <summary>What a puppet does now and next, one motion after the other, and what the motions tell on their way.</summary>
internal sealed class MotionTrack(Puppet puppet)
{
    private readonly List<Entry> waiting = [];
    private Entry? current;
    private double time;

    /// <summary>Up to here everything was told.</summary>
    private double told;

    /// <summary>Changes whenever somebody steps in, so that a step notices what a listener did.</summary>
    private int hand;

    public PuppetMotion? Motion => current?.Motion;

    public bool IsIdle => current is null;

    /// <summary>Seconds since the motion began, all passes counted.</summary>
    public double Time
    {
        get => time;
        set
        {
            hand++;
            time = told = Math.Max(value, 0);
        }
    }

    /// <summary>Where in its pass the motion is.</summary>
    public double Moment => current switch
    {
        null => 0,
        { Loop: true } entry => time % entry.Motion.Length,
        var entry => Math.Min(time, entry.Motion.Length),
    };

    /// <param name="motion">What begins at once.</param>
    /// <param name="loop">Whether it begins again and again.</param>
    /// <param name="from">Where in the motion to begin.</param>
    public void Play(PuppetMotion motion, bool loop, double from)
    {
        hand++;
        waiting.Clear();
        Begin(new Entry(motion, loop, 0), from);
    }

    /// <param name="motion">What comes next.</param>
    /// <param name="loop">Whether it begins again and again.</param>
    /// <param name="delay">Seconds from the start of the motion before it; 0 waits for that one's end.</param>
    public void Queue(PuppetMotion motion, bool loop, double delay)
    {
        if (current is null)
        {
            Play(motion, loop, 0);
            return;
        }

        var isNext = waiting.Count == 0;
        var before = isNext ? current : waiting[^1];
        waiting.Add(new Entry(motion, loop, delay > 0 ? delay : End(before, isNext ? time : 0)));
    }

    public void Clear()
    {
        hand++;
        waiting.Clear();
        current = null;
        time = 0;
    }

    public void Advance(double seconds)
    {
        while (current is { } entry)
        {
            var before = hand;
            var next = waiting.Count > 0 ? waiting[0] : null;
            var target = time + seconds;
            var change = next is not null && next.Start <= target;
            time = change ? Math.Max(next!.Start, time) : target;
            Tell(entry, told, time, before);
            if (hand != before) return;
            told = time;
            if (!change) return;
            seconds = target - time;
            waiting.RemoveAt(0);
            Begin(next!, 0);
            if (hand != before) return;
        }
    }

    /// <summary>The end of the pass that a motion is in.</summary>
    private static double End(Entry entry, double time)
    {
        double length = entry.Motion.Length;
        return entry.Loop ? length * (1 + Math.Floor(time / length)) : Math.Max(length, time);
    }

    private void Begin(Entry entry, double from)
    {
        current = entry;
        time = from;
        // What happens at the very start is still to be told.
        told = from > 0 ? from : -1;
        puppet.TellStart(entry.Motion);
    }

    private void Tell(Entry entry, double from, double to, int before)
    {
        var motion = entry.Motion;
        double length = motion.Length;
        for (var start = entry.Loop ? Math.Floor(Math.Max(from, 0) / length) * length : 0; start <= to; start += length)
        {
            foreach (var item in motion.Events)
            {
                if (start + item.At > from && start + item.At <= to) puppet.TellEvent(item.Name);
                if (hand != before) return;
            }

            if (start + length > from && start + length <= to) puppet.TellComplete(motion);
            if (hand != before || !entry.Loop) return;
        }
    }

    private sealed record Entry(PuppetMotion Motion, bool Loop, double Start);
}
