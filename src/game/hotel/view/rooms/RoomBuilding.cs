namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>Tells how long a room is still being built. Who can't wait may watch a film instead.</summary>
public sealed class RoomBuilding : MonoBase
{
    private const string Appear = "chuxian";
    private const string Work = "animation";

    private RoomSaveData room = null!;
    private int shownSeconds;

    [Authored] public ADButton ADButton { get; set; } = null!;

    /// <summary>A lesson hides the film on the button, since it asks for none.</summary>
    [Authored] public SceneObject adLogoObj { get; set; } = null!;
    [Authored] public RectTransform adTextRect { get; set; } = null!;
    [Authored] public TextBlend timmerGuideText { get; set; } = null!;
    [Authored] public Label timmerText { get; set; } = null!;

    /// <summary>Somebody is at work.</summary>
    [Authored] public Skeleton skeleton { get; set; } = null!;

    private VideoOffer Offer => new("ad_hotel_skip", "楼层解锁加速", $"{room.ID}");

    public void Show(RoomSaveData record)
    {
        if (Object.Active) return;
        (room, shownSeconds) = (record, -1);
        Object.Active = true;
        skeleton.Puppet.Play(Appear, loop: false);
        skeleton.Puppet.Queue(Work, loop: true);
        ADButton.Init("Case_button_adskip", "Case_text_adloading", () => Offer.Watch(Skip), true);
        Offer.Show();
        OnRefreshText();
        OnUpdate();
    }

    public void Hide()
    {
        if (!Object.Active) return;
        ADButton.OnHide();
        Object.Active = false;
    }

    public override void OnUpdate()
    {
        ADButton.OnUpdate();
        var left = room.UnlockLeft();
        var seconds = Math.Max(0, (int)left.TotalSeconds);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        timmerText.Text = Utils.ToStringFormat(TimeSpan.FromSeconds(seconds), Common.DT_FORMAT_MINUTE);
    }

    public override void OnRefreshText()
    {
        timmerGuideText.text = I18n.GetText("Case_text_waiting");
        ADButton.OnRefreshText();
    }

    /// <summary>For a lesson: the button works at once, and needs no film.</summary>
    public ButtonPro GetSkipBtn()
    {
        adLogoObj.Active = false;
        adTextRect.LocalPosition = Vector2.Zero;
        ADButton.TutActive();
        return ADButton.thisBtn;
    }

    protected override void Awake() => ADButton.OnStart();

    private void Skip()
    {
        if (HotelTrade.SkipBuilding(room.ID)) SDKManager.OnEvent_Adjust(ServiceSettings.Current.Token("floor_skip"));
    }
}
