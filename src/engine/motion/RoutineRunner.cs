using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Motion;

/// <summary>Steps the routines of all objects.</summary>
public sealed class RoutineRunner
{
    /// <summary>Sums of sixtieths miss a wait's exact end by a hair, which must not cost a frame.</summary>
    private const float Hair = 0.0001f;

    private readonly List<Routine> routines = [];

    /// <summary>The first step runs at once. A host that isn't active starts nothing.</summary>
    public Routine Start(SceneObject host, IEnumerator<Wait> steps)
    {
        var routine = new Routine(host, steps);
        if (host.IsDestroyed || !host.ActiveInTree)
        {
            routine.Stop();
            return routine;
        }

        Step(routine);
        if (routine.IsRunning) routines.Add(routine);
        return routine;
    }

    public void StopAll(SceneObject host)
    {
        for (var i = 0; i < routines.Count; i++)
        {
            if (routines[i].Host == host) routines[i].Stop();
        }
    }

    internal void Advance(float seconds)
    {
        // Routines that a step starts have had their first step already.
        var count = routines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = routines[i];
            if (!routine.IsRunning || routine.AtEnd || routine.SteppedFrame == routine.Host.Stage.Frame) continue;
            routine.Left -= seconds;
            if (routine.Left <= Hair) Step(routine);
        }

        routines.RemoveAll(static routine => !routine.IsRunning);
    }

    internal void EndFrame()
    {
        var count = routines.Count;
        for (var i = 0; i < count; i++)
        {
            if (routines[i].IsRunning && routines[i].AtEnd) Step(routines[i]);
        }
    }

    private static void Step(Routine routine)
    {
        routine.SteppedFrame = routine.Host.Stage.Frame;
        try
        {
            if (!routine.Steps.MoveNext())
            {
                routine.Stop();
                return;
            }

            routine.Left = routine.Steps.Current.Time;
            routine.AtEnd = routine.Steps.Current.AtEnd;
        }
        catch (Exception exception)
        {
            routine.Stop();
            Log.Exception(exception, $"A routine of \"{routine.Host.FullName}\"");
        }
    }
}
