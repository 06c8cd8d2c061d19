namespace BrassKey.Game.Hotel.Sim.Guests;

/// <content>People with an offer: where they go in the house, and what they give.</content>
public sealed partial class HotelLogicManager
{
    /// <summary>Lets somebody come into the lobby, or into any room but the one where they were last.</summary>
    public void EventAvatarEnter(EventAssignment assignment)
    {
        if (!Wanders(assignment))
        {
            Stage.Lobby(new EventAvatarCommand
            {
                avatar = assignment.avatar,
                actionType = Home(assignment),
                animationState = EventAvatarAnimationState.walk,
                operate = false,
                callBack = () => assignment.avatar.Invoke(new EventAvatarCommand
                {
                    avatar = assignment.avatar,
                    animationState = EventAvatarAnimationState.idle,
                    operate = true,
                }),
            });
            return;
        }

        assignment.roomIndex = Utils.RandomNum(assignment.roomIndex, Data.OpenRoom.Count, 0);
        assignment.roomID = Data.OpenRoom[assignment.roomIndex];
        GetRoomDisplay(assignment.roomID)?.EventAvatarWalk(new EventAvatarCommand
        {
            avatar = assignment.avatar,
            actionType = EventAvatarActionType.wander,
            animationState = EventAvatarAnimationState.walk,
            operate = true,
            callBack = () => EventAvatarEnter(assignment),
        });
    }

    /// <summary>Whoever called guests in when the hotel closed goes on.</summary>
    public void EventAvatarRecover(EventAssignment assignment)
    {
        if (assignment.data.type != HotelEventType.publicity) return;
        Stage.Lobby(new EventAvatarCommand
        {
            avatar = assignment.avatar,
            actionType = EventAvatarActionType.recover,
            animationState = EventAvatarAnimationState.action,
            animationLoop = true,
            operate = false,
        });
        SpawnALotOfVisitor();
    }

    /// <summary>Whoever strolls stops while the player looks at the offer, and goes on afterwards.</summary>
    public static void EventAvatarPause(EventAssignment assignment, bool pause)
    {
        if (assignment.data.type == HotelEventType.star) return;
        assignment.avatar.Invoke(new EventAvatarCommand
        {
            avatar = assignment.avatar,
            wanderState = pause ? EventAvatarWanderState.pause : EventAvatarWanderState.@continue,
        });
    }

    /// <summary>Gives what was promised, and shows it.</summary>
    /// <param name="assignment">Who gives.</param>
    /// <param name="action">Runs when they have finished. Who calls guests in does so until told otherwise.</param>
    public void EventAvaterActive(EventAssignment assignment, Action action)
    {
        var (data, purse) = (assignment.data, Data.GetRoomPurse(assignment.roomID));
        if (data.type == HotelEventType.coin)
        {
            var coins = PropertyManager.GetOfflineProfitWithSecond(data.value.coinOutput);
            Report(data, $"coins:{coins}");
            GetRoomDisplay(assignment.roomID)?.EventBurstProfit(purse, purse.Give(coins, 0, data.id), assignment.avatar);
        }
        else if (data.type == HotelEventType.star)
        {
            var level = HotelCrossResources.StarDatas?.ElementAtOrDefault(PropertyManager.PropertySaveData.starLevel);
            var stars = (int)MathF.Round(PropertyManager.GetProfitMulti(false, RoomType.normal) * ((level?.serviceStar ?? 0) * data.value.starOutput));
            Report(data, $"star:{stars}");
            Stage.Burst(purse, purse.Give(BigNum.Zero, stars, data.id), assignment.avatar);
        }

        assignment.avatar.Invoke(new EventAvatarCommand
        {
            avatar = assignment.avatar,
            animationState = EventAvatarAnimationState.action,
            animationLoop = data.type == HotelEventType.publicity,
            operate = false,
            callBack = action,
        });
    }

    /// <summary>Leads somebody out of the house.</summary>
    /// <param name="assignment">Who leaves.</param>
    /// <param name="call">Runs when they are gone.</param>
    /// <param name="completed">The offer was accepted.</param>
    public void EventAvatarExit(EventAssignment assignment, Action? call, bool completed)
    {
        var order = new EventAvatarCommand
        {
            avatar = assignment.avatar,
            actionType = Home(assignment),
            animationState = EventAvatarAnimationState.walk,
            leaves = true,
            completed = completed,
            operate = false,
            callBack = () =>
            {
                Stage.PushEventAvatar(assignment.avatar);
                call?.Invoke();
            },
        };
        // Who was asked to sing stands on the roof by now, and nobody is in two places.
        if (completed && assignment.data.type == HotelEventType.speed) order.callBack();
        else if (!Wanders(assignment)) Stage.Lobby(order);
        else GetRoomDisplay(assignment.roomID)?.EventAvatarWalk(order);
    }

    private static bool Wanders(EventAssignment assignment) => Home(assignment) == EventAvatarActionType.wander;

    private static EventAvatarActionType Home(EventAssignment assignment) => assignment.data.type switch
    {
        HotelEventType.star => EventAvatarActionType.baseHall,
        HotelEventType.publicity => EventAvatarActionType.baseHall_Stay,
        _ => EventAvatarActionType.wander,
    };

    private static void Report(HotelEventData data, string got)
    {
        var level = PropertyManager.UserStarLv();
        SDKManager.OnEvent_Depth_FloorData("special", null, $"{data.id}", null, level, level, null, got);
    }
}
