/*
 * Turns requests to move, scale, turn or fade a scene object into tweens that are already
 * registered with that object's stage. Make takes a pair of closures that read and write the
 * property and wraps them in a ValueTween. That tween reads its start value only when its delay is
 * over, not at the call, so tweens of one property can follow each other in a sequence. Delay,
 * loops, ease and callbacks are set on the returned tween before its first step.
 */
using System.Numerics;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Motion;

/// <summary>The changes that scene objects are asked for all the time.</summary>
public static class SceneTweens
{
    public static Tween TweenPosition(this RectTransform rect, Vector2 to, float seconds) =>
        Make(rect, () => rect.AnchoredPosition, value => rect.AnchoredPosition = value, to, seconds);

    /// <summary>
    /// Each write takes the present Y from the object again, so this can run beside TweenY; a
    /// TweenPosition at the same time would write both parts.
    /// </summary>
    public static Tween TweenX(this RectTransform rect, float to, float seconds) =>
        Make(rect, () => rect.AnchoredPosition.X, value => rect.AnchoredPosition = rect.AnchoredPosition with { X = value }, to, seconds);

    public static Tween TweenY(this RectTransform rect, float to, float seconds) =>
        Make(rect, () => rect.AnchoredPosition.Y, value => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value }, to, seconds);

    public static Tween TweenLocal(this RectTransform rect, Vector2 to, float seconds) =>
        Make(rect, () => rect.LocalPosition, value => rect.LocalPosition = value, to, seconds);

    public static Tween TweenWorld(this RectTransform rect, Vector2 to, float seconds) =>
        Make(rect, () => rect.WorldPosition, value => rect.WorldPosition = value, to, seconds);

    public static Tween TweenScale(this RectTransform rect, Vector2 to, float seconds) =>
        Make(rect, () => rect.Scale, value => rect.Scale = value, to, seconds);

    public static Tween TweenScale(this RectTransform rect, float to, float seconds) => rect.TweenScale(new Vector2(to), seconds);

    /// <summary>
    /// The end is worked out from the angle found at the start. From 350 to 10, Shortest ends at
    /// 370, a turn of 20; Full goes back by 340 to 10; Added ends at 360. The written angle can
    /// therefore lie outside 0 to 360.
    /// </summary>
    public static Tween TweenRotation(this RectTransform rect, float to, float seconds, Turn turn = Turn.Shortest) =>
        Tween.Start(new ValueTween<float>(rect.Object, () => rect.Rotation, value => rect.Rotation = value, to, seconds, Tween.Mix)
        {
            FindEnd = from => turn switch
            {
                Turn.Added => from + to,
                Turn.Full => to,
                _ => from + MathF.IEEERemainder(to - from, 360),
            },
        });

    /// <summary>Follows points given in anchored positions, from where the object stands at the call.</summary>
    public static PathTween TweenPath(
        this RectTransform rect, IReadOnlyList<Vector2> points, float seconds, PathKind kind = PathKind.Linear, bool closed = false) =>
        Tween.Path(rect.Object, new PathLine([rect.AnchoredPosition, .. points], kind, closed), seconds, place => rect.AnchoredPosition = place);

    public static Tween TweenAlpha(this SceneObject item, float to, float seconds) =>
        Make(item.Rect, () => item.Alpha, value => item.Alpha = value, to, seconds);

    /// <summary>
    /// Writes into the graphic's own colour, so it competes with a TweenColor on the same graphic.
    /// </summary>
    public static Tween TweenAlpha(this Graphic graphic, float to, float seconds) =>
        Make(graphic.Rect, () => graphic.Color.A, value => graphic.Color = graphic.Color.WithAlpha(value), to, seconds);

    public static Tween TweenColor(this Graphic graphic, Rgba to, float seconds) =>
        Tween.Start(new ValueTween<Rgba>(
            graphic.Object, () => graphic.Color, value => graphic.Color = value, to, seconds, Rgba.Lerp));

    /// <summary>
    /// Goes by owner, so tweens owned by child objects run on; completion callbacks stay silent.
    /// </summary>
    public static void KillTweens(this SceneObject item) => item.Stage.Tweens.KillAll(item);

    private static Tween Make(RectTransform rect, Func<float> read, Action<float> write, float to, float seconds) =>
        Tween.Start(new ValueTween<float>(rect.Object, read, write, to, seconds, Tween.Mix));

    private static Tween Make(RectTransform rect, Func<Vector2> read, Action<Vector2> write, Vector2 to, float seconds) =>
        Tween.Start(new ValueTween<Vector2>(rect.Object, read, write, to, seconds, Vector2.Lerp));
}
