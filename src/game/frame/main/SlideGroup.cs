namespace BrassKey.Game.Frame.Main;

/// <summary>Things that slide out of the picture together, and back again.</summary>
/// <param name="moved">What moves. It stands at its shown place when the screen is made.</param>
/// <param name="hidden">Where it goes.</param>
/// <param name="followers">What doesn't move itself, but is there as long as the group is.</param>
internal sealed class SlideGroup(RectTransform moved, Vector2 hidden, params IReadOnlyList<SceneObject> followers)
{
    private const float btnDuration = 0.2f;
    private const Ease btnEase = Ease.OutSine;

    private readonly SceneObject[] parts = [moved.Object, .. followers];
    private readonly Vector2 shownPlace = moved.AnchoredPosition;
    private Tween? tween;

    /// <summary>Shown, or on its way in.</summary>
    public bool IsShown { get; private set; } = true;

    public Vector2 HiddenPlace { get; set; } = hidden;

    /// <summary>Slides in, but is gone as soon as it is hidden.</summary>
    public bool LeavesAtOnce { get; init; }

    public void Show(bool show)
    {
        if (show == IsShown) return;
        IsShown = show;
        tween?.Kill();
        SetActive(show || !LeavesAtOnce);
        moved.AnchoredPosition = show ? HiddenPlace : shownPlace;
        tween = moved.TweenPosition(show ? shownPlace : HiddenPlace, btnDuration).SetEase(btnEase).OnComplete(() => SetActive(show));
    }

    /// <summary>Shows the group in its place without any way there.</summary>
    public void ShowAtOnce()
    {
        IsShown = true;
        tween?.Kill();
        SetActive(true);
        moved.AnchoredPosition = shownPlace;
    }

    private void SetActive(bool value)
    {
        foreach (var part in parts)
        {
            part.Active = value;
            // What is on its way out belongs to a screen that has closed.
            part.Touchable = IsShown;
        }
    }
}
