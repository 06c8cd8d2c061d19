namespace BrassKey.Game.Hotel.View.Rooms;

/// <summary>The bubble in which a guest shows what he wishes for.</summary>
public sealed class VisitorDemand : MonoBase
{
    private const float MAX_SIZE = 120;
    private const float SMALL_SIZE = 40;

    /// <summary>Where the service flies to.</summary>
    [Authored] public RectTransform headAnchor { get; set; } = null!;

    // The large bubble can be tapped; the small one stands for it while somebody is on the way to serve.
    [Authored] public SceneObject bigCon { get; set; } = null!;
    [Authored] public SceneObject bigMask { get; set; } = null!;

    /// <summary>The wish can't be granted yet.</summary>
    [Authored] public SceneObject bigMark { get; set; } = null!;
    [Authored] public SceneObject smallCon { get; set; } = null!;
    [Authored] public SceneObject smallMask { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public Image smallDetail { get; set; } = null!;
    [Authored] public Button demandBtn { get; set; } = null!;

    public Action? ClickCall { get; set; }

    /// <summary>The seat; -1 in a guest room.</summary>
    public int FuncIndex { get; private set; }

    /// <summary>Whether it can be tapped.</summary>
    public bool CurCtrl { get; private set; }

    public void Init(ServiceData data, int tempIndex)
    {
        FuncIndex = tempIndex;
        UserCtrl(true);
        if (HotelManagers.I.HotelResources.GetServiceSprite(data.texture!) is { } picture)
        {
            detailImg.Fit(picture, MAX_SIZE);
            smallDetail.Fit(picture, SMALL_SIZE);
        }

        Object.Active = true;
    }

    public void UserCtrl(bool ctrl)
    {
        demandBtn.Interactable = CurCtrl = bigCon.Active = ctrl;
        smallCon.Active = !ctrl;
    }

    public void HideDemand(bool hide)
    {
        bigMask.Active = smallMask.Active = hide;
        detailImg.Object.Active = smallDetail.Object.Active = !hide;
    }

    public void ShowMark(bool value) => bigMark.Active = value;

    /// <summary>Lets it point at a place in the world. Near the right wall it turns round, but its picture stays readable.</summary>
    public void SetPosition(Vector2 place)
    {
        Rect.WorldPosition = place;
        var side = Rect.AnchoredPosition.X > HotelCommon.DEMADND_RIGHT_MAX ? -1 : 1;
        Rect.Scale = detailImg.Facing = smallDetail.Facing = new Vector2(side, 1);
    }

    public (Button Button, RectTransform Picture) GetDemandBtn() => (demandBtn, detailImg.Rect);

    protected override void Awake() => demandBtn.AddListener(() => ClickCall?.Invoke());
}
