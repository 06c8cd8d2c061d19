namespace BrassKey.Game.Frame.Effects;

/// <summary>The finger that shows where to tap or to rub.</summary>
public sealed class FingerEffect : MonoBase
{
    private const string PRESS = "dianji";
    private const string RELEASE = "songkai";
    private const string DRAG = "huadong";

    [Authored] public Skeleton skeleton { get; set; } = null!;

    /// <summary>Repeats the gesture until the finger is hidden.</summary>
    public void Show(FingerCtrlType type)
    {
        Object.Active = true;
        // This also drops the listener of an earlier gesture.
        skeleton.Reinitialise();
        switch (type)
        {
            case FingerCtrlType.drag:
                skeleton.Puppet.Play(DRAG, loop: true);
                break;
            case FingerCtrlType.click:
                skeleton.Puppet.Completed += OnCompleted;
                Tap();
                break;
        }
    }

    private void OnCompleted(string motion)
    {
        if (motion == RELEASE) Tap();
    }

    private void Tap()
    {
        skeleton.Puppet.Play(PRESS, loop: false);
        skeleton.Puppet.Queue(RELEASE, loop: false);
    }
}
