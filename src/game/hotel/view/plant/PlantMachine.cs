namespace BrassKey.Game.Hotel.View.Plant;

/// <summary>A machine of the plant. Its plate tells what it makes and how much of that is still to be made, and opens its room's panel.</summary>
public sealed class PlantMachine : MonoBase
{
    private const float MAX_SIZE = 76;
    private const string ANI_WORK = "idle";

    // It swells to one side, then to the other, and takes a breath.
    private const float Wide = 1.1f;
    private const float High = 1.14f;
    private const float Push = 0.05f;
    private const float Breath = 0.8f;

    private static readonly SpriteLook Locked = new() { Solid = 0.82f, SolidColour = Rgba.Parse("#1D2740") };

    private PlantOperateData order = null!;
    private Sequence? pulse;
    private int shownQueue = -1;
    private bool workState;

    /// <summary>Its place in the room.</summary>
    [Authored] public int FuncIndex { get; set; }
    [Authored] public Image picture { get; set; } = null!;

    /// <summary>What swells while it works.</summary>
    [Authored] public RectTransform rootRect { get; set; } = null!;
    [Authored] public RectTransform centerRect { get; set; } = null!;
    [Authored] public Skeleton skeleton { get; set; } = null!;
    [Authored] public ButtonPro taskBtn { get; set; } = null!;
    [Authored] public Image detailImg { get; set; } = null!;
    [Authored] public Label numText { get; set; } = null!;
    [Authored] public SceneObject lockMark { get; set; } = null!;

    public int RoomID { get; private set; }

    public ServiceData? ServiceData { get; private set; }

    /// <summary>Nobody has bought it yet.</summary>
    public bool CurLock { get; private set; }

    /// <summary>Shows the machine as its room's record has it.</summary>
    public void Show(RoomSaveData room)
    {
        var (piece, resources, isFirst) = (room.CurFuncFurnSaveData[FuncIndex], HotelManagers.I.HotelResources, ServiceData is null);
        if (isFirst) InitDisplay(room.ID, piece, resources);
        // When the room is first seen nothing in it is new.
        if (!isFirst && CurLock && piece.openDisplay) LevelUpEffect.Celebrate(centerRect.Object);
        CurLock = !piece.openDisplay;
        picture.Look = CurLock ? Locked : default;
        taskBtn.Object.Active = !CurLock;
        lockMark.Active = CurLock;
    }

    public override void OnUpdate()
    {
        if (CurLock || ServiceData is null) return;
        Work(order.queue > 0);
        if (order.queue == shownQueue) return;
        shownQueue = order.queue;
        numText.Text = $"{order.queue}/{ServiceData.queueLimit}";
    }

    protected override void Awake() => taskBtn.AddListener(() =>
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.OpenPlant, RoomID));

    private void InitDisplay(int room, FurnitureSaveData piece, HotelResources resources)
    {
        var product = HotelCommon.ToPlantType(piece.EquipType);
        (RoomID, ServiceData) = (room, resources.GetServiceDataByPlantType(product));
        order = HotelPlantManager.I.HotelPlantSaveData.GetOperateData(product);
        if (resources.GetFurnitureDisplayDataByPlantType(product)?.textures is [var name, ..] && resources.GetFurnitureSprite(name) is { } look)
        {
            picture.Sprite = look;
            picture.Rect.Pivot = look.Pivot;
            picture.SetNativeSize();
        }

        if (ServiceData?.texture is { } texture && resources.GetServiceSprite(texture) is { } made) detailImg.Fit(made, MAX_SIZE);
    }

    private void Work(bool working)
    {
        if (workState == working) return;
        workState = working;
        skeleton.Object.Active = working;
        pulse?.Kill();
        rootRect.Scale = Vector2.One;
        if (!working) return;
        skeleton.Puppet.Play(ANI_WORK, loop: true);
        pulse = Sequence.Create(Object);
        pulse.Append(rootRect.TweenScale(new Vector2(Wide, 1), Push)).Append(rootRect.TweenScale(1, Push))
            .Append(rootRect.TweenScale(new Vector2(1, High), Push)).Append(rootRect.TweenScale(1, Push))
            .AppendWait(Breath).SetLoops(-1);
    }
}
