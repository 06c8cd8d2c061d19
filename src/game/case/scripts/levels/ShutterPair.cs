namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Two shutters that move to and fro without end, each the other's mirror image.</summary>
/// <param name="top">The upper one at first. Its height above the middle tells how far they are.</param>
/// <param name="bottom">The other one.</param>
/// <param name="least">Where they turn on their way back; below 0 they have crossed.</param>
/// <param name="most">Where they turn on their way apart.</param>
internal sealed class ShutterPair(RectTransform top, RectTransform bottom, float least, float most)
{
    private const float JIGUANG_MOVE_SPEED = 2;

    private bool opening;

    public bool IsRunning { get; private set; }

    public float Height => top.AnchoredPosition.Y;

    /// <summary>From the middle, apart at first.</summary>
    public void Start()
    {
        (IsRunning, opening) = (true, true);
        Place(0);
    }

    public void Stop() => IsRunning = false;

    public void Step()
    {
        var height = Height + (opening ? JIGUANG_MOVE_SPEED : -JIGUANG_MOVE_SPEED);
        if (height >= most) opening = false;
        else if (height <= least) opening = true;
        Place(Math.Clamp(height, least, most));
    }

    private void Place(float height)
    {
        top.AnchoredPosition = new Vector2(0, height);
        bottom.AnchoredPosition = new Vector2(0, -height);
    }
}
