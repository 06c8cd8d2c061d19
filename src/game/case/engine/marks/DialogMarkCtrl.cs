using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Marks;

/// <summary>Shows that somebody has something to say. A finger on it counts as one on the speaker.</summary>
public sealed class DialogMarkCtrl : MonoCtrlBase, IItemTarget
{
    /// <summary>How far above somebody it hangs for whom the scene names no place.</summary>
    private const float UsualGap = 12;
    private const float NudgeScale = 1.3f;
    private const float NudgeTime = 0.15f;

    [Authored] private RectTransform bubble { get; set; } = null!;

    public VoTrigger? Speaker { get; private set; }

    VoTrigger? IItemTarget.Taker => Speaker;

    public void Init(VoTrigger tarTrigger)
    {
        Speaker = tarTrigger;
        Object.Tag = tarTrigger.Object.Tag;
        Object.Active = true;
        Object.SetParent(tarTrigger.Object, keepPlace: false);
        Rect.Scale = Vector2.One;
        Rect.LocalPosition = tarTrigger.dialogMark ? tarTrigger.dialogMarkOffSet : new Vector2(0, ((1 - tarTrigger.Rect.Pivot.Y) * tarTrigger.Rect.Size.Y) + UsualGap);
        bubble.Scale = new Vector2(tarTrigger.dialogMarkFilpX ? -1 : 1, 1);
    }

    public void Nudge()
    {
        Object.KillTweens();
        Rect.Scale = Vector2.One;
        Rect.TweenScale(NudgeScale, NudgeTime).SetLoops(4, LoopType.Yoyo);
    }

    public void Hide() => Object.Active = false;
}
