using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Marks;

/// <summary>Shows that somebody has something to say.</summary>
public sealed class DialogMarkCtrl : MonoCtrlBase
{
    [Authored] private RectTransform bubble = null!;

    public void Init(VoTrigger tarTrigger)
    {
        Object.Active = true;
        Object.SetParent(tarTrigger.Object, keepPlace: false);
        Rect.Scale = Vector2.One;
        Rect.LocalPosition = tarTrigger.dialogMarkOffSet;
        bubble.Scale = new Vector2(tarTrigger.dialogMarkFilpX ? -1 : 1, 1);
    }

    public void Hide() => Object.Active = false;
}
