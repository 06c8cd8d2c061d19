namespace BrassKey.Game.Case.Engine.Shared;

/// <summary>Small helpers of the case scenes.</summary>
public static class GameUtility
{
    public static List<double> VectorToList(Vector2 vector) => [vector.X, vector.Y];

    public static Vector2 ListToVector2(List<double>? list) => list is [var x, var y, ..] ? new((float)x, (float)y) : default;

    public static Vector3 ListToVector3(List<double>? list) => list is [var x, var y, var z, ..] ? new((float)x, (float)y, (float)z) : default;

    /// <summary>Carries an object to a target that may be moving itself, and lets it grow or shrink on the way.</summary>
    public static IEnumerator<Wait> MoveTo(RectTransform tran, RectTransform target, Vector2 scale, float time, Action? call) =>
        Utils.Carry(tran, target, scale, time, call);
}
