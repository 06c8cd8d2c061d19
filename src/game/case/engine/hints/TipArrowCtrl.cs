/*
 * Moves one reusable arrow from target to target as a sibling of the trigger it points at. Init
 * and ChangeMark both go through Show, which leaves one of two looping figures active.
 */
using BrassKey.Game.Case.Engine.Marks;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>Points at something: first it waves, and once the player has been there it rests.</summary>
public sealed class TipArrowCtrl : MonoCtrlBase
{
    private const string ANIMATION = "animation";

    [Authored] private Skeleton moveArrow { get; set; } = null!;
    [Authored] private Skeleton markTran { get; set; } = null!;

    public void Init(VoTrigger? tarTrigger)
    {
        // A target that is gone leaves the arrow as it was, shown or hidden.
        if (tarTrigger.Gone()) return;
        Object.SetParent(tarTrigger.Object.Parent, keepPlace: false);
        Object.Active = true;
        Object.GetOrAdd<LayoutIgnore>();
        Rect.Scale = Vector2.One;
        // Both positions count from the shared parent, so reparenting comes first: a target at
        // (100, 40) with offset (0, 60) gives (100, 100).
        Rect.LocalPosition = tarTrigger.Rect.LocalPosition + tarTrigger.tipOffSet;
        Rect.Rotation = tarTrigger.tipDir.Turn();
        Show(moveArrow, markTran);
    }

    /// <summary>Comes to rest where it is.</summary>
    public void ChangeMark() => Show(markTran, moveArrow);

    /// <summary>
    /// Only Init switches the object on again; ChangeMark after this swaps the figures unseen.
    /// </summary>
    public void Hide() => Object.Active = false;

    private static void Show(Skeleton shown, Skeleton hidden)
    {
        hidden.Object.Active = false;
        shown.Object.Active = true;
        shown.Puppet.Play(ANIMATION, loop: true);
    }
}
