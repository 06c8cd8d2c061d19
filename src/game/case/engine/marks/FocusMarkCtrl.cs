/*
 * Hangs a marker in the scene's content beside a trigger, turned to the trigger's chosen
 * direction.
 */
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Marks;

/// <summary>Points at the thing whose close-up is open.</summary>
public sealed class FocusMarkCtrl : MonoCtrlBase
{
    public void Init(VoTrigger tarTrigger, SceneObject sceneContent)
    {
        Object.Active = true;
        Object.SetParent(sceneContent, keepPlace: false);
        Rect.Scale = Vector2.One;
        // The trigger may have another parent, so its world position is converted before the
        // offset is added.
        Rect.LocalPosition = sceneContent.Rect.ToLocal(tarTrigger.Rect.WorldPosition) + tarTrigger.focusMarkOffSet;
        Rect.Rotation = tarTrigger.focusMarkDir.Turn();
    }

    public void Hide() => Object.Active = false;
}
