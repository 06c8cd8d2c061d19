namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>Shows the picture of a note as wide as the screen. It grows out of its note, and a tap sends it back there.</summary>
public sealed class TAVGImagePanel : UIPanelBase, IPointerClickHandler
{
    private const float ANIM_DUA = 0.2f;
    private const float Dim = 0.72f;

    [Authored] private Image scaleImage = null!;

    private Vector2 oriLocalPos;

    private Graphic img => Object.Graphic!;

    /// <param name="para">The picture, where its middle is seen, and its size there.</param>
    public override void Show(params object?[] para)
    {
        base.Show(para);
        var picture = scaleImage.Rect;
        scaleImage.Sprite = (Sprite)para[0]!;
        (picture.Scale, picture.WorldPosition, picture.Size) = (Vector2.One, (Vector2)para[1]!, (Vector2)para[2]!);
        oriLocalPos = picture.LocalPosition;
        img.Color = Rgba.Black.WithAlpha(0);
        Move(Vector2.Zero, Rect.Width / picture.Width, Dim).OnComplete(() => img.Touch = true);
    }

    public void OnPointerClick(PointerEvent pointer) =>
        Move(oriLocalPos, 1, 0).OnComplete(() => UIPanelManager._Instance.HidePanel(_PanelName));

    private Tween Move(Vector2 place, float scale, float dim)
    {
        img.Touch = false;
        scaleImage.Rect.TweenLocal(place, ANIM_DUA).SetEase(Ease.Flash);
        scaleImage.Rect.TweenScale(scale, ANIM_DUA).SetEase(Ease.Flash);
        return img.TweenAlpha(dim, ANIM_DUA);
    }
}
