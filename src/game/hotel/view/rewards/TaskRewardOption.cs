namespace BrassKey.Game.Hotel.View.Rewards;

/// <summary>One of the things that a task pays.</summary>
public sealed class TaskRewardOption : MonoBase
{
    private const float MAX_SIZE = 90;
    private const float MAX_SIZE_SERVICE = 110;

    /// <summary>In the order of <see cref="TaskRewardType"/>.</summary>
    [Authored] public Sprite[] sprites { get; set; } = [];
    [Authored] public Image icon { get; set; } = null!;
    [Authored] public Label valueText { get; set; } = null!;

    public void InitDisplay(TaskRewardType type, int value)
    {
        icon.Fit(sprites[(int)type - 1], MAX_SIZE);
        valueText.Text = $"{new BigNum(value)}";
    }

    /// <summary>Something that guests wish for, for the store of the plant.</summary>
    public void InitDisplay(ServiceData service, int count)
    {
        if (HotelManagers.I.HotelResources.GetServiceSprite(service.texture!) is { } picture) icon.Fit(picture, MAX_SIZE_SERVICE);
        valueText.Text = count.ToString(CultureInfo.InvariantCulture);
    }
}
