/*
 * Fills a line with a task's pay, showing one of two texts and the matching picture.
 */
namespace BrassKey.Game.Store.Rewards;

/// <summary>A line that names what a task pays: coins or stars.</summary>
public sealed class RewardOption : MonoBase
{
    [Authored] public TextBlend coinText { get; set; } = null!;
    [Authored] public TextBlend starText { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;

    /// <summary>A coin and a star.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];

    public void InitDisplay(TaskRewardType type, int value)
    {
        // Every type but star is treated as coins, which use coinText and the first sprite.
        var isStar = type == TaskRewardType.star;
        coinText.Object.Active = !isStar;
        starText.Object.Active = isStar;
        if (isStar) starText.text = string.Format(CultureInfo.InvariantCulture, Common.STAR_TEXT_FORMAT, value);
        else coinText.text = string.Format(CultureInfo.InvariantCulture, Common.COIN_TEXT_FORMAT, new BigNum(value));
        detailImg.Sprite = sprites[isStar ? 1 : 0];
        // Brings the line back to full size, whatever scale an earlier use left on it.
        Rect.Scale = Vector2.One;
    }
}
