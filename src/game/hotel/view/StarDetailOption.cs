namespace BrassKey.Game.Hotel.View;

/// <summary>Something that a star level brings.</summary>
public sealed class StarDetailOption : MonoBase
{
    /// <summary>In the order of <see cref="StarRewardType"/>.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];
    [Authored] public Image logoImg { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;

    /// <summary>Tells all that the levels after <paramref name="before"/> bring: more coins, then the rooms that can be opened.</summary>
    public static void Fill(StarDetailOption[] options, int before, int level)
    {
        var levels = HotelCrossResources.StarDatas!;
        RoomData[] rooms = [.. HotelCrossResources.RoomDataList!.Where(room => room.unlockLevelLimit > before && room.unlockLevelLimit <= level)];
        options[0].InitProfit(levels[before], levels[level]);
        for (var i = 1; i < options.Length; i++)
        {
            options[i].Object.Active = i <= rooms.Length;
            if (options[i].Object.Active) options[i].Init(KindOf(rooms[i - 1].roomType), I18n.GetText(rooms[i - 1].NameKey));
        }
    }

    private void Init(StarRewardType type, string? text)
    {
        logoImg.Sprite = sprites[(int)type];
        nameText.text = text;
        Object.Need<RowSides>().OnRefreshText();
    }

    /// <summary>Tells how much more all coins are worth at a level than at an earlier one.</summary>
    private void InitProfit(StarData before, StarData level) => Init(
        StarRewardType.coinSp,
        string.Format(CultureInfo.InvariantCulture, HotelCommon.PROFIT_SPEED_ADD_FORMAT, MathF.Round((level.profitMultiple - before.profitMultiple) * 100)));

    private static StarRewardType KindOf(RoomType room) => room switch
    {
        RoomType.spa => StarRewardType.spa,
        RoomType.gym => StarRewardType.gym,
        _ => StarRewardType.plus,
    };
}
