namespace BrassKey.Game.Hotel.View.Bubbles;

/// <summary>Says how many coins the player has just collected from a room. In a full wallet nobody would see it.</summary>
public sealed class CoinSum : MonoBase
{
    private const float Rise = 120;
    private const float RiseTime = 1.2f;
    private const float FadeTime = 0.4f;

    [Authored] public Label sumText { get; set; } = null!;

    /// <param name="coins">All of them.</param>
    /// <param name="from">Where the player touched them, in what holds the room's bubbles.</param>
    public void Play(BigNum coins, Vector2 from)
    {
        sumText.Text = $"<sprite=0>{string.Format(CultureInfo.InvariantCulture, Common.STORE_ADD_FORMAT, coins)}";
        Rect.LocalPosition = from;
        Object.Alpha = 1;
        Object.Active = true;
        Rect.TweenLocal(from + new Vector2(0, Rise), RiseTime).SetEase(Ease.OutCubic);
        Object.TweenAlpha(0, FadeTime).SetDelay(RiseTime - FadeTime).OnComplete(() => HotelManagers.I.HotelDisplayManager.PushCoinSum(this));
    }
}
