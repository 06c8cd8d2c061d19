/*
 * Moves the registered tweens on by the seconds given to Advance, then drops those that have
 * ended, lost their owner or joined a sequence.
 */
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Motion;

/// <summary>Steps all tweens.</summary>
public sealed class TweenRunner
{
    private readonly List<Tween> tweens = [];

    /// <summary>Stops every tween of an object where it is.</summary>
    public void KillAll(SceneObject owner)
    {
        for (var i = 0; i < tweens.Count; i++)
        {
            if (tweens[i].Owner == owner) tweens[i].Kill();
        }
    }

    internal void Add(Tween tween) => tweens.Add(tween);

    internal void Advance(float seconds, long frame)
    {
        // By index with a fresh count, since callbacks may start tweens meanwhile; removal waits
        // until afterwards, so no index shifts.
        for (var i = 0; i < tweens.Count; i++)
        {
            var tween = tweens[i];
            if (!tween.IsAlive || tween.IsPaused || tween.InSequence || tween.BornFrame == frame || tween.Owner.IsDestroyed) continue;
            try
            {
                tween.SkipTo(tween.Time + seconds);
            }
            catch (Exception exception)
            {
                // One failing callback ends only its own tween; the others still get their step.
                tween.Kill();
                Log.Exception(exception, $"A tween of \"{tween.Owner.FullName}\"");
            }
        }

        tweens.RemoveAll(static tween => !tween.IsAlive || tween.InSequence || tween.Owner.IsDestroyed);
    }
}
