namespace BrassKey.Game.Case.Engine.Shared;

/// <summary>Small helpers of the case scenes.</summary>
public static class GameUtility
{
    public static List<double> VectorToList(Vector2 vector) => [vector.X, vector.Y];

    public static Vector2 ListToVector2(List<double>? list) => list is [var x, var y, ..] ? new((float)x, (float)y) : default;

    public static Vector3 ListToVector3(List<double>? list) => list is [var x, var y, var z, ..] ? new((float)x, (float)y, (float)z) : default;

    /// <summary>Carries an object to a target that may be moving itself, and lets it grow or shrink on the way.</summary>
    public static IEnumerator<Wait> MoveTo(RectTransform tran, RectTransform target, Vector2 scale, float time, Action? call)
    {
        var (start, startScale) = (tran.WorldPosition, tran.Scale);
        for (var elapsed = 0f; elapsed <= time; elapsed += GameLoop.StepSeconds)
        {
            if (tran.Gone() || target.Gone()) yield break;
            var part = time <= 0 ? 1 : Math.Clamp(elapsed / time, 0, 1);
            tran.WorldPosition = Vector2.Lerp(start, target.WorldPosition, part);
            tran.Scale = Vector2.Lerp(startScale, scale, part);
            yield return Wait.EndOfFrame;
        }

        if (tran.Gone() || target.Gone()) yield break;
        tran.WorldPosition = target.WorldPosition;
        call?.Invoke();
    }
}
