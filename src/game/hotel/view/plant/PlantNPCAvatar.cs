namespace BrassKey.Game.Hotel.View.Plant;

/// <summary>Somebody who works in a room of the plant: walks up and down between the machines, and stops now and then.</summary>
public sealed class PlantNPCAvatar : MonoBase
{
    private const string Rest = "daiji";
    private const string Walk = "zoulu";
    private const float ACT_TIME_MIN = 2;
    private const float ACT_TIME_MAX = 4;

    private NPCDisplayData data = null!;
    private float left;
    private float right;
    private float timeCold;
    private int curSide = -1;
    private bool walking;
    private bool isArriving;

    [Authored] public Skeleton skeleton { get; set; } = null!;

    public void Init(NPCDisplayData npc)
    {
        data = npc;
        skeleton.Data = HotelManagers.I.HotelResources.GetPlantSkeletonAsset(npc.aniName!);
        Object.Active = true;
    }

    /// <summary>Begins to work between two places of the room.</summary>
    /// <param name="from">The left one.</param>
    /// <param name="to">The right one.</param>
    /// <param name="door">Where he comes from; without it he is there already.</param>
    public void Begin(float from, float to, float? door)
    {
        (left, right, isArriving) = (from, to, door is not null);
        Rect.LocalPosition = new Vector2(door ?? Dice.Current.Range(left, right), 0);
        Face(isArriving ? 1 : -1);
        Change(true);
    }

    public override void OnUpdate()
    {
        timeCold -= GameLoop.StepSeconds;
        if (timeCold <= 0 && !isArriving) Change(!walking);
        if (!walking) return;
        var x = Rect.LocalPosition.X;
        if (curSide < 0 ? x <= left : x >= right) Face(-curSide);
        isArriving &= x < left;
        Rect.LocalPosition = new Vector2(x + (GameLoop.StepSeconds * data.moveSpeed * curSide), 0);
    }

    private void Change(bool walks)
    {
        walking = walks;
        timeCold = Dice.Current.Range(ACT_TIME_MIN, ACT_TIME_MAX);
        skeleton.Puppet.Play(walks ? Walk : Rest, loop: true);
    }

    private void Face(int side)
    {
        curSide = side;
        skeleton.Flip = side < 0;
    }
}
