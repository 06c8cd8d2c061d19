/*
 * Animates the pointing hand of a lesson. The simple Play shows the hand and starts one animation;
 * the other Play builds an endless drag that calls the simple one at each press and release. The
 * drag lives in tweener until Hide or a new drag kills it, the short swelling in beckoning until
 * the next Play or Beckon does.
 */
namespace BrassKey.Game.Frame.Tutorial;

/// <summary>A hand that shows where to tap, or from where to where to drag.</summary>
public sealed class TutorialHandCtrl : MonoCtrlBase
{
    private const string ANI_PRESS = "dian";
    private const string ANI_RELEASE = "huilai";
    private const string ANI_CLICK = "dianji";

    private const float Rest = 0.5f;
    private const float DragTime = 1;
    private const float BeckonSize = 1.4f;
    private const float BeckonTime = 0.4f;

    private Tween? tweener;
    private Tween? beckoning;

    [Authored] public Skeleton skeleton { get; set; } = null!;

    public void Play(TUT_HAND tUT, bool flipX)
    {
        Object.Active = true;
        beckoning?.Kill();
        Rect.Scale = new Vector2(flipX ? -1 : 1, 1);
        switch (tUT)
        {
            case TUT_HAND.click:
                skeleton.Puppet.Play(ANI_CLICK, loop: true);
                break;
            case TUT_HAND.press:
                skeleton.Puppet.Play(ANI_PRESS, loop: false);
                break;
            case TUT_HAND.release:
                skeleton.Puppet.Play(ANI_RELEASE, loop: false);
                break;
        }
    }

    /// <summary>Drags to a place in the world again and again, from each of some others in turn.</summary>
    public void Play(IReadOnlyList<Vector2> starts, Vector2 tarPos)
    {
        // An earlier drag would go on moving the hand. The list must hold at least one start,
        // since the first is read right away.
        tweener?.Kill();
        Rect.WorldPosition = starts[0];
        Play(TUT_HAND.press, false);
        var drags = Sequence.Create(Object);
        foreach (var start in starts)
        {
            drags.AppendCall(() => Rect.WorldPosition = start)
                .Append(Rect.TweenWorld(tarPos, DragTime))
                .AppendCall(() => Play(TUT_HAND.release, false))
                .AppendWait(Rest)
                .AppendCall(() => Play(TUT_HAND.press, false));
        }

        // Each start takes 1.5 seconds, one to travel and half a one to rest, so two starts make a
        // round of 3.
        tweener = drags.SetDelay(Rest).SetLoops(-1);
    }

    /// <summary>Answers whoever touched something else.</summary>
    public void Beckon()
    {
        if (!Object.Active) return;
        // Only the sign is kept, so a beckon cut short at -1.2 still ends at -1, mirrored as
        // before.
        var usual = new Vector2(MathF.Sign(Rect.Scale.X), 1);
        beckoning?.Kill();
        Rect.Scale = usual * BeckonSize;
        beckoning = Rect.TweenScale(usual, BeckonTime).SetEase(Ease.OutBack);
    }

    public void Hide()
    {
        tweener?.Kill();
        Object.Active = false;
    }
}
