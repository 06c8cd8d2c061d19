namespace BrassKey.Game.Hotel.View.Rewards;

/// <summary>A piece of a reward that rises from the card and fades.</summary>
public sealed class TaskRewardEffect : MonoBase
{
    private const float MOVE_X = 100;
    private const float MOVE_Y = 400;
    private const float DURATION = 0.6f;
    private const float DELAY = 0.05f;
    private const float MAX_SIZE = 90;
    private const int Pieces = 4;

    /// <summary>In the order of <see cref="TaskRewardType"/>.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];
    [Authored] public Image icon { get; set; } = null!;

    /// <param name="type">What is paid.</param>
    /// <param name="from">Where it rises, in world units.</param>
    /// <param name="index">Its place among those that rise with it; they go left and right by turns.</param>
    /// <param name="done">Runs when it has faded.</param>
    public void Play(TaskRewardType type, Vector2 from, int index, Action done)
    {
        icon.Fit(sprites[(int)type - 1], MAX_SIZE);
        icon.Color = Rgba.White;
        Rect.WorldPosition = from;
        Object.Active = false;
        var start = Rect.LocalPosition;
        var line = new PathLine([.. Enumerable.Range(0, Pieces + 1).Select(piece => start + Bow(piece / (float)Pieces, index % 2 == 0 ? -MOVE_X : MOVE_X))]);
        icon.TweenAlpha(0, DURATION).SetEase(Ease.InQuad).SetDelay(DELAY * index);
        Tween.Path(Object, line, DURATION, place => Rect.LocalPosition = place)
            .SetEase(Ease.OutSine)
            .SetDelay(2 * DELAY * index)
            .OnStart(() => Object.Active = true)
            .OnComplete(done);
    }

    private static Vector2 Bow(float part, float side) => new(2 * part * (1 - part) * side, part * MOVE_Y);
}
