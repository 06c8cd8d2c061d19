namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>Shows the picture of a note as wide as the screen. It grows out of its note, and a tap sends it back there.</summary>
public sealed class TAVGImagePanel : UIPanelBase, IPointerClickHandler
{
    private const float ANIM_DUA = 0.2f;
    private const float Dim = 0.72f;

    [Authored] private Image scaleImage { get; set; } = null!;

    private Vector2 oriLocalPos;

    private Graphic img => Object.Graphic!;

    /// <summary>Shows a picture from the place and the size in which it was seen.</summary>
    [Shown]
    public void Show(Sprite shown, Vector2 place, Vector2 size)
    {
        base.Show();
        var picture = scaleImage.Rect;
        scaleImage.Sprite = shown;
        (picture.Scale, picture.WorldPosition, picture.Size) = (Vector2.One, place, size);
        oriLocalPos = picture.LocalPosition;
        img.Color = Rgba.Black.WithAlpha(0);
        Move(Vector2.Zero, Rect.Width / picture.Width, Dim).OnComplete(() => img.Touch = true);
    }

    public void OnPointerClick(PointerEvent pointer) => Escape();

    public override bool Escape()
    {
        // While it still grows or shrinks, it can't be touched.
        if (img.Touch) Move(oriLocalPos, 1, 0).OnComplete(() => UIPanelManager._Instance.HidePanel(_PanelName));
        return true;
    }

    private Tween Move(Vector2 place, float scale, float dim)
    {
        img.Touch = false;
        scaleImage.Rect.TweenLocal(place, ANIM_DUA).SetEase(Ease.Flash);
        scaleImage.Rect.TweenScale(scale, ANIM_DUA).SetEase(Ease.Flash);
        return img.TweenAlpha(dim, ANIM_DUA);
    }
}
