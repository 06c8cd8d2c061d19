namespace BrassKey.Game.Frame.Shared;

public static partial class Utils
{
    /// <summary>Whether two stretches of height have anything in common, each given by its upper and its lower mark.</summary>
    public static bool Overlap(RectTransform top, RectTransform bottom, RectTransform otherTop, RectTransform otherBottom) =>
        top.WorldPosition.Y >= otherBottom.WorldPosition.Y && bottom.WorldPosition.Y <= otherTop.WorldPosition.Y;

    /// <summary>The topmost component of a kind under a point.</summary>
    public static T? UiHitted<T>(Vector2 pos)
        where T : class => Stage.Current.HitAt<T>(pos);

    public static IEnumerable<T> UiHittedAll<T>(Vector2 pos)
        where T : class
    {
        var hits = new List<SceneObject>();
        Stage.Current.HitsAt(pos, hits);
        return hits.Select(item => item.Get<T>()).OfType<T>();
    }
}
