namespace BrassKey.Game.Frame.Tutorial;

/// <summary>A hand that shows where to tap, or from where to where to drag.</summary>
public sealed class TutorialHandCtrl : MonoCtrlBase
{
    private const string ANI_PRESS = "dian";
    private const string ANI_RELEASE = "huilai";
    private const string ANI_CLICK = "dianji";

    private const float Rest = 0.5f;
    private const float DragTime = 1;

    private Tween? tweener;

    [Authored] public Skeleton skeleton { get; set; } = null!;

    public void Play(TUT_HAND tUT, bool flipX)
    {
        Object.Active = true;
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

        tweener = drags.SetDelay(Rest).SetLoops(-1);
    }

    public void Hide()
    {
        tweener?.Kill();
        Object.Active = false;
    }
}
