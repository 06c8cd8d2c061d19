/*
 * Draws a service card as locked with price and stars, as ready, or as resting with a countdown.
 * Refresh chooses between locked and ready from the save data, while SetProcess moves the card
 * between ready and resting as the time runs down. Both change the state through
 * UpdateOptionState, which shows and hides what belongs to it.
 */
namespace BrassKey.Game.Hotel.View.Services;

/// <summary>A service that is ready, resting, or still for sale.</summary>
public sealed class ServiceOption : ShelfOption
{
    private ServiceOptionState state;
    private int shownSeconds;

    /// <summary>Runs down while it rests.</summary>
    [Authored] public Image timmerImg { get; set; } = null!;
    [Authored] public Label timmerText { get; set; } = null!;
    [Authored] public Label coinText { get; set; } = null!;
    [Authored] public Label starText { get; set; } = null!;

    public override void Init(ServiceData data)
    {
        starText.Text = $"<sprite=0>+{data.starReward}";
        base.Init(data);
    }

    /// <summary>
    /// Rest isn't looked at here; a resting service gets that state from the next SetProcess.
    /// </summary>
    public override void Refresh() =>
        UpdateOptionState(HotelManagers.I.HotelDataManager.ServiceIsUnlock(ServiceData.ID) ? ServiceOptionState.unlock : ServiceOptionState.@lock);

    public override void OnRefreshText()
    {
        nameText.text = I18n.GetText(state == ServiceOptionState.timecold ? "Hotel_service_text_cooling" : ServiceData.nameKey!);
        coinText.Text = Price.Text(ServiceData.cost);
    }

    /// <summary>Shows how long it still rests.</summary>
    public void SetProcess(float value, int timmer)
    {
        // The value is the share of the rest still to go: 5 of 20 seconds arrive as 0.25, and 0
        // ends the rest.
        var resting = value > 0 ? ServiceOptionState.timecold : ServiceOptionState.unlock;
        if (state != resting) UpdateOptionState(resting);
        if (resting == ServiceOptionState.unlock) return;
        timmerImg.Fill = value;
        // The fill moves with every call, but the text is written only when the whole second
        // changes.
        if (timmer == shownSeconds) return;
        shownSeconds = timmer;
        timmerText.Text = timmer.ToString(CultureInfo.InvariantCulture);
    }

    private void UpdateOptionState(ServiceOptionState newState)
    {
        state = newState;
        // Forgotten with each change of state, so that a new rest writes its first number even if
        // it equals the last one shown.
        shownSeconds = 0;
        var isLocked = state == ServiceOptionState.@lock;
        bgImg.Sprite = bgSprites[state == ServiceOptionState.unlock ? 1 : 0];
        detailImg.Look = detailImg.Look with { Grey = isLocked ? 1 : 0 };
        coinText.Object.Active = starText.Object.Active = isLocked;
        nameText.Object.Active = !isLocked;
        timmerImg.Object.Active = state == ServiceOptionState.timecold;
        OnRefreshText();
    }
}
