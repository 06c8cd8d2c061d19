/*
 * Draws the sign for a level and shows a singer with stage light while an event of the speed type
 * is in action. The level comes in through ShowLevel. The event is read anew whenever the event
 * manager calls EventChanged, which is registered in OnStart and removed in OnHide.
 */
namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>The roof, with a sign that tells how far the house has come.</summary>
public sealed class Roof : MonoBase
{
    // Its upper and its lower end.
    [Authored] public RectTransform tAnchor { get; set; } = null!;
    [Authored] public RectTransform bAnchor { get; set; } = null!;
    [Authored] public Image logo { get; set; } = null!;

    /// <summary>Behind a sign with lamps.</summary>
    [Authored] public Image glow { get; set; } = null!;
    [Authored] public Image starLv { get; set; } = null!;

    /// <summary>Somebody sings up here, and all coins count for more.</summary>
    [Authored] public Skeleton skeleton { get; set; } = null!;
    [Authored] public SceneObject stageLight { get; set; } = null!;

    public override void OnStart() => HotelManagers.I.HotelEventManager.AddEventChangedCall(EventChanged, null);

    public override void OnHide() => HotelManagers.I.HotelEventManager.RemoveEventChangedCall(EventChanged, null);

    /// <summary>
    /// Only the alpha changes when the roof is out of view, so the object stays active and this
    /// update can bring it back.
    /// </summary>
    public override void OnUpdate() => Object.Alpha = UIPanelManager._Instance.Visible(tAnchor, bAnchor) ? 1 : 0;

    public void ShowLevel(int level)
    {
        logo.Sprite = Load($"signs#sign_{level}");
        // Only odd levels have a glow: level 3 loads sign_3_glow, and level 4 clears the sprite so
        // that the old glow doesn't stay behind the new sign.
        glow.Sprite = level % 2 == 1 ? Load($"signs#sign_{level}_glow") : null;
        starLv.Sprite = Load($"signs#stars_{level}");
    }

    private void EventChanged()
    {
        var record = HotelManagers.I.HotelEventManager.HotelEventSaveData;
        var sings = record.status == HotelEventStatus.action && HotelManagers.I.HotelResources.GetEventData(record.curID)?.type == HotelEventType.speed;
        // The skeleton gets its data before it is activated below, and keeps the old data when
        // nobody sings.
        if (sings) skeleton.Data = HotelManagers.I.HotelResources.GetEventSkeletonAsset(HotelCommon.EVENT_ANI_MULTI_Performance);
        skeleton.Object.Active = stageLight.Active = sings;
    }

    private static Sprite? Load(string picture) => ResourcesUtils.Load<Sprite>(ResourcesType.hotel, picture);
}
