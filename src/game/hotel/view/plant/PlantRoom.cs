namespace BrassKey.Game.Hotel.View.Plant;

/// <summary>A room in which machines make what the guests use up. A sliding door hides it until it is built.</summary>
public sealed class PlantRoom : Room
{
    // How far the leaves stand from the middle.
    private const float ORI_OPEN_IN = 710;
    private const float ORI_OPEN_OUT = 727;
    private const float ORI_CLOSE_IN = 150;
    private const float ORI_CLOSE_OUT = 394;
    private const float DoorSeconds = 1.1f;

    private PlantMachine[] machines = [];
    private Sequence? slide;

    /// <summary>Machines stand behind whoever works here, or before him.</summary>
    [Authored] public SceneObject furnConBack { get; set; } = null!;
    [Authored] public SceneObject furnConFront { get; set; } = null!;
    [Authored] public SceneObject doorObj { get; set; } = null!;

    /// <summary>Its leaves: the two inner ones, then the outer ones, the left one first.</summary>
    [Authored] public Image[] doorImgs { get; set; } = [];

    /// <summary>What hangs on the wall.</summary>
    [Authored] public Image[] otherImgs { get; set; } = [];
    [Authored] public SceneObject titleObj { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;

    private bool IsOpen => curRoomSaveData.CurRoomState > RoomState.action;

    public override void Init(RoomSaveData record)
    {
        machines = [.. Object.AllBelow<PlantMachine>(includeInactive: true)];
        base.Init(record);
    }

    /// <returns>Null when the room has no machine for it.</returns>
    public PlantMachine? GetMachine(PlantEquipType product) => Array.Find(machines, machine => machine.ServiceData?.plantType == product);

    public override void OnUpdate()
    {
        base.OnUpdate();
        foreach (var machine in machines) machine.OnUpdate();
    }

    public override void OnRefreshText()
    {
        base.OnRefreshText();
        ShowTitle();
    }

    public override void UpdateFurnitures()
    {
        ShowTitle();
        foreach (var machine in machines)
        {
            // Before the room is open nobody may buy anything through its boards.
            machine.Object.Active = IsOpen && machine.FuncIndex < curRoomSaveData.CurFuncFurnSaveData.Count;
            if (machine.Object.Active) machine.Show(curRoomSaveData);
        }
    }

    /// <summary>Opens or closes the door, at once or so that it is seen.</summary>
    public void DoorPlayAnimation(bool open, bool play)
    {
        slide?.Kill();
        doorObj.Active = play || !open;
        Slide(open != play ? 1 : 0);
        if (!play) return;
        slide = Sequence.Create(Object);
        slide.Append(Tween.Value(Object, open ? 0 : 1, open ? 1 : 0, DoorSeconds, Slide).SetEase(Ease.InOutSine)).AppendCall(() => doorObj.Active = !open);
    }

    protected override void InitRoomDisplay()
    {
        base.InitRoomDisplay();
        var resources = HotelManagers.I.HotelResources;
        if (resources.GetRoomDisplayData(curRoomSaveData.DisplayID)?.others is not [.. var others, var door]) return;
        foreach (var leaf in doorImgs) leaf.Sprite = resources.GetRoomSprite(door);
        for (var i = 0; i < otherImgs.Length; i++)
        {
            var picture = i < others.Length ? resources.GetRoomSprite(others[i]) : null;
            otherImgs[i].Object.Active = picture is not null;
            if (picture is null) continue;
            otherImgs[i].Sprite = picture;
            otherImgs[i].Rect.Pivot = picture.Pivot;
            otherImgs[i].SetNativeSize();
        }

        foreach (var machine in machines)
        {
            if (machine.FuncIndex >= curRoomSaveData.CurFuncFurnSaveData.Count) continue;
            var look = resources.GetFurnitureDisplayData(curRoomSaveData.CurFuncFurnSaveData[machine.FuncIndex].ID ?? string.Empty);
            machine.Object.SetParent(look is { plantLayer: not 0 } ? furnConFront : furnConBack, keepPlace: false);
        }
    }

    protected override void InitRoomInfo()
    {
        DoorPlayAnimation(IsOpen, false);
        base.InitRoomInfo();
    }

    private void ShowTitle()
    {
        titleObj.Active = IsOpen;
        titleText.text = I18n.GetText(HotelCrossResources.GetRoomData(ID)!.NameKey);
    }

    /// <param name="width">0 when it is shut, 1 when all leaves are gone.</param>
    private void Slide(float width)
    {
        var (inner, outer) = (float.Lerp(ORI_CLOSE_IN, ORI_OPEN_IN, width), float.Lerp(ORI_CLOSE_OUT, ORI_OPEN_OUT, width));
        float[] places = [-inner, inner, -outer, outer];
        for (var i = 0; i < doorImgs.Length; i++) doorImgs[i].Rect.AnchoredPosition = new Vector2(places[i], 0);
    }
}
