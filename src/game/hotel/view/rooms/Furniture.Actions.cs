namespace BrassKey.Game.Hotel.View.Rooms;

/// <content>
/// What a piece does while somebody uses it. All of it follows from the time since it began, so it can be taken up at any
/// second, and the piece can be exchanged meanwhile.
/// </content>
public sealed partial class Furniture
{
    private Action? callBack;
    private bool isWaiting;
    private int curServiceType;
    private float timeCold;
    private float timmer;
    private string? playing;
    private ToiletEffect? toiletEffect;
    private bool isActive;

    /// <summary>What moves on it; without one it stands still.</summary>
    [Authored] public Skeleton? skeleton { get; set; }

    private (string Close, string Open) CurtainMotions => isShort
        ? (HotelCommon.FURNITURE_bathCurtain_ACTION_1_ROOM_PLUS, HotelCommon.FURNITURE_bathCurtain_ACTION_2_ROOM_PLUS)
        : (HotelCommon.FURNITURE_bathCurtain_ACTION_1, HotelCommon.FURNITURE_bathCurtain_ACTION_2);

    /// <summary>Somebody uses it.</summary>
    /// <param name="action">Runs when he has done.</param>
    /// <param name="duration">Seconds; without any left it ends at once.</param>
    /// <param name="newAction">False when it goes on after the hotel was closed.</param>
    /// <param name="type">Tells apart what can be done with it: at the table 1 is music, behind the curtain 1 is washing.</param>
    /// <param name="force">It plays without a duration too.</param>
    public void PlayAnimation(Action? action, float duration, bool newAction, int type, bool force)
    {
        Clear();
        if (duration <= 0 && !force)
        {
            action?.Invoke();
            return;
        }

        (callBack, timeCold, curServiceType, isActive) = (action, duration, type, true);
        // Who comes back to a closed curtain doesn't see it close.
        if (!newAction && furnitureType == FurnitureType.bathCurtain) timmer = LengthOf(CurtainMotions.Close);
        Act();
    }

    /// <summary>Somebody only sits there for a while.</summary>
    public void WaitTimmer(Action action, float duration)
    {
        Clear();
        (callBack, timeCold, isActive, isWaiting) = (action, duration, true, true);
    }

    /// <summary>He gets up before he has done.</summary>
    public void StopAction() => Clear();

    public override void OnUpdate()
    {
        if (!isActive) return;
        timmer += GameLoop.StepSeconds;
        if (timmer < Total)
        {
            if (furnitureType == FurnitureType.bathCurtain) Act();
            return;
        }

        var call = callBack;
        // What the call begins must not be ended by what it answers.
        Clear();
        call?.Invoke();
    }

    public Vector2 GetManAnchorPos() => (manAnchor ?? Rect).WorldPosition;

    public Vector2 GetManSitAnchorPos() => (manSitAnchor ?? Rect).WorldPosition;

    public Vector2 GetDanceAnchorPos() => (danceAnchor ?? Rect).WorldPosition;

    private float Total => furnitureType == FurnitureType.bathCurtain && !isWaiting
        ? LengthOf(CurtainMotions.Close) + timeCold + LengthOf(CurtainMotions.Open)
        : timeCold;

    private float LengthOf(string motion) => skeleton?.Puppet.LengthOf(motion) ?? 0;

    private void Act()
    {
        if (isWaiting || !isActive) return;
        switch (furnitureType)
        {
            case FurnitureType.bathCurtain:
                ActCurtain();
                break;
            case FurnitureType.nightstool:
                Play(HotelCommon.FURNITURE_nightstool_ACTION, timmer);
                break;
            case FurnitureType.washbasin:
                Play(HotelCommon.FURNITURE_washbasin_ACTION, timmer);
                break;
            case FurnitureType.bed:
                images[Asleep].Object.Active = images[Made].Object.Active = false;
                Play(HotelCommon.FURNITURE_bed_ACTION, timmer);
                break;
            case FurnitureType.diningTable when curServiceType == 1:
                Play(HotelCommon.FURNITURE_diningTable_ACTION, timmer);
                break;
        }
    }

    private void ActCurtain()
    {
        var (close, open) = CurtainMotions;
        var closed = LengthOf(close);
        images[0].Object.Active = false;
        if (timmer < closed + timeCold)
        {
            Play(close, Math.Min(timmer, closed));
            if (timmer >= closed) ShowEffect();
        }
        else
        {
            HideEffect();
            Play(open, timmer - closed - timeCold);
        }
    }

    private void Play(string motion, float from)
    {
        if (skeleton is null || playing == motion) return;
        playing = motion;
        skeleton.Object.Active = true;
        skeleton.Puppet.Play(motion, from: from);
    }

    private void ShowEffect()
    {
        if (toiletEffect is not null) return;
        var pools = HotelManagers.I.HotelDisplayManager;
        toiletEffect = curServiceType == 1 ? pools.PopWashEffect() : pools.PopToiletEffect();
        toiletEffect.Object.SetParent((curServiceType == 1 ? washAnchor : toiletAnchor)?.Object ?? Object, keepPlace: false);
        toiletEffect.Init();
    }

    private void HideEffect()
    {
        toiletEffect?.Hide();
        toiletEffect = null;
    }

    private void Clear()
    {
        if (!isActive) return;
        (callBack, timmer, playing, isActive, isWaiting) = (null, 0, null, false, false);
        HideEffect();
        Rest();
    }
}
