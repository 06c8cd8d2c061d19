namespace BrassKey.Game.Case.Screens.Case;

/// <summary>Shows an item of the inventory large.</summary>
public sealed class PckItemDetail : MonoCtrlBase
{
    private const float MAX_SIZE = 360;
    private const float POSY = 18;
    private const float startScale = 0.2f;
    private const float OpenTime = 0.3f;
    private const float CloseTime = 0.2f;

    private PckItem? curPckItem;
    private Tween? tweener;

    /// <param name="position">The item's place in the inventory, in world units.</param>
    /// <param name="side">1 opens to the right, -1 to the left.</param>
    /// <param name="item">A picture of its own, which the popup keeps.</param>
    public void Init(Vector2 position, int side, PckItem item)
    {
        if (!curPckItem.Gone()) AsyncAssetUtils.ReleaseInstance(curPckItem.Object);
        curPckItem = item;
        item.Object.SetParent(Object, keepPlace: false);
        // A popup that opens to the left is mirrored, but not what it shows.
        item.Rect.Scale = new Vector2(side, 1) * (MAX_SIZE / item.Rect.Width);
        item.Object.Active = true;
        item.ResetPosition(MAX_SIZE, POSY);

        Object.Active = true;
        Rect.WorldPosition = position;
        Rect.Scale = new Vector2(side, 1) * startScale;
        tweener?.Kill();
        tweener = Rect.TweenScale(new Vector2(side, 1), OpenTime);
    }

    public void Hide()
    {
        if (!Object.Active) return;
        tweener?.Kill();
        tweener = Rect.TweenScale(0, CloseTime).OnComplete(() => Object.Active = false);
    }
}
