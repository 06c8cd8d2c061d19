namespace BrassKey.Game.Case.Engine.Triggers.Gestures;

/// <summary>Tells whether a touch reaches an object, also when something lies over it.</summary>
internal sealed class TouchHits
{
    private readonly List<SceneObject> hits = [];

    public static bool Reach(VoTrigger trigger, Vector2 point)
    {
        if (trigger.Gone()) return false;
        var hits = GameRun.Current.Get<TouchHits>().hits;
        hits.Clear();
        trigger.Object.Stage.HitsAt(point, hits);
        return hits.Contains(trigger.Object);
    }

    /// <summary>Whether so many fingers are down and the first of them all on the object.</summary>
    public static bool RestOn(VoTrigger trigger, int fingers)
    {
        var touches = Fingers.Current.Touches;
        if (touches.Count < fingers || touches.Count == 0) return false;
        for (var i = 0; i < fingers; i++)
        {
            if (!Reach(trigger, touches[i].Position)) return false;
        }

        return true;
    }
}
