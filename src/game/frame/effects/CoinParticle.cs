namespace BrassKey.Game.Frame.Effects;

/// <summary>One spinning coin or star on its way to a counter.</summary>
public sealed class CoinParticle : MonoBase
{
    private const float MaxCycleOffset = 0.7f;

    private Tween? tweener;

    [Authored] public SpriteAnimator coinAnimator { get; set; } = null!;
    [Authored] public SpriteAnimator starAnimator { get; set; } = null!;

    /// <summary>Chooses the look; there is none for plants.</summary>
    public void Init(OP_Type type)
    {
        if (type is not (OP_Type.coin or OP_Type.star)) return;
        coinAnimator.Object.Active = type == OP_Type.coin;
        starAnimator.Object.Active = type == OP_Type.star;
        var shown = type == OP_Type.coin ? coinAnimator : starAnimator;
        // Pieces of one burst must not spin in step.
        shown.SetFloat(Common.CycleOffset, Dice.Current.Range(0, MaxCycleOffset));
    }

    /// <summary>Waits at one world position, then flies to the other. A new flight ends the one before without its callback.</summary>
    public void Fly(Vector2 oriPos, Vector2 tarPos, float duration, float delay, Action? action)
    {
        Object.Active = true;
        tweener?.Kill();
        Rect.Scale = Vector2.One;
        Rect.WorldPosition = oriPos;
        tweener = Rect.TweenWorld(tarPos, duration).SetDelay(delay).SetEase(Ease.Flash).OnComplete(() => action?.Invoke());
    }
}
