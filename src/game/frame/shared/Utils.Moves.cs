namespace BrassKey.Game.Frame.Shared;

public static partial class Utils
{
    /// <summary>
    /// Carries an object to a target that may itself be moving. When either is destroyed on the way, the move ends without
    /// <paramref name="action"/>.
    /// </summary>
    public static void MoveTo(ResourcesType resourcesType, RectTransform tran, RectTransform target, float time, Action? action) =>
        RoutineHost(resourcesType).StartRoutine(Carry(tran, target, null, time, action));

    /// <summary>The steps of such a move, for a routine of the caller's own. The object may grow or shrink on the way.</summary>
    public static IEnumerator<Wait> Carry(RectTransform tran, RectTransform target, Vector2? scale, float time, Action? action)
    {
        var (start, startScale) = (tran.WorldPosition, tran.Scale);
        for (var elapsed = 0f; elapsed <= time; elapsed += GameLoop.StepSeconds)
        {
            if (tran.Gone() || target.Gone()) yield break;
            var part = time <= 0 ? 1 : Math.Clamp(elapsed / time, 0, 1);
            tran.WorldPosition = Vector2.Lerp(start, target.WorldPosition, part);
            if (scale is { } end) tran.Scale = Vector2.Lerp(startScale, end, part);
            yield return Wait.EndOfFrame;
        }

        if (tran.Gone() || target.Gone()) yield break;
        tran.WorldPosition = target.WorldPosition;
        action?.Invoke();
    }

    /// <summary>Points of a bow from the first to the last point, pulled towards the one between.</summary>
    public static List<Vector2> BezierCurveWithThree(Vector2 point1, Vector2 point2, Vector2 point3, int count)
    {
        var points = new List<Vector2>();
        for (float part = 0, step = 1f / count; part <= 1; part += step)
            points.Add(Vector2.Lerp(Vector2.Lerp(point1, point2, part), Vector2.Lerp(point2, point3, part), part));
        return points;
    }
}
