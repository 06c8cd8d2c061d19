namespace BrassKey.Game.Hotel.View;

/// <summary>Something that a star level brings.</summary>
public sealed class StarDetailOption : MonoBase
{
    /// <summary>In the order of <see cref="StarRewardType"/>.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];
    [Authored] public Image logoImg { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;

    public void Init(StarRewardType type, string? text)
    {
        logoImg.Sprite = sprites[(int)type];
        nameText.RTL_Ignore = type == StarRewardType.coinSp;
        nameText.text = text;
    }

    /// <summary>Tells how much more all coins are worth at a level than at an earlier one.</summary>
    public void InitProfit(StarData before, StarData level) => Init(
        StarRewardType.coinSp,
        string.Format(CultureInfo.InvariantCulture, HotelCommon.PROFIT_SPEED_ADD_FORMAT, MathF.Round((level.profitMultiple - before.profitMultiple) * 100)));
}
