using BrassKey.Game.Case.Engine.Triggers.Animations;
using BrassKey.Game.Case.Engine.Triggers.Dispatch;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Triggers;

public sealed partial class VoTrigger
{
    /// <summary>So often may a thing be hidden and shown anew by what comes of its showing. A scene in which that never ends would end the game.</summary>
    private const int MostShows = 10;

    private int showing;
    private bool hiding;

    public RectTransform RectTransform => Rect;

    /// <summary>The picture, text or figure that the object shows.</summary>
    public Graphic? thisGraphic => Object.Graphic;

    /// <summary>Whether it no longer has the place among its siblings that its author gave it.</summary>
    internal bool HasNewPlace { get; private set; }

    /// <summary>Whether anything has switched how it takes touches, which is otherwise its author's word.</summary>
    internal bool HasNewTouch { get; private set; }

    private bool IsUnfoundItem => (clueItem || packItem) && !found;

    public void ShowItem()
    {
        if (Object.Active || ((clueItem || packItem) && found)) return;
        Object.Active = true;
        if (showing == MostShows)
        {
            Log.Error($"\"{Object.FullName}\" is hidden and shown again without end by what comes of its showing.");
            return;
        }

        showing++;
        try
        {
            FireFirst(ActionType.Show, FireRule.NotFailed);
        }
        finally
        {
            showing--;
        }
    }

    public void HideItem()
    {
        // What happens on the way out may want to hide this object again.
        if (!Object.Active || hiding) return;
        hiding = true;
        try
        {
            FireFirst(ActionType.Hide, FireRule.NotFailed);
        }
        finally
        {
            hiding = false;
            Object.Active = false;
        }
    }

    /// <summary>Gives the player this clue or item, unless it was found before.</summary>
    public void CallCollectPckItem()
    {
        if (!IsUnfoundItem) return;
        window?.ClickGoalItemHandle(this);
        found = true;
        FireFirst(ActionType.GoalItemFound, FireRule.NotFailed);
        ChangeRaycast(false);
    }

    public void ChangeStateValue(OperationType op, int value) => stateValue = op switch
    {
        OperationType.Minus => stateValue - value,
        OperationType.Add => stateValue + value,
        _ => value,
    };

    public void ChangeColor(Rgba color)
    {
        if (thisGraphic is { } graphic) graphic.Color = color;
    }

    /// <summary>Switches whether the object takes touches.</summary>
    public void ChangeRaycast(bool enable)
    {
        if (thisGraphic is { } graphic) graphic.Touch = enable;
        HasNewTouch = true;
    }

    public void ChangePosition(Vector3 pos, bool increment) => Change(TransformType.Position, pos, increment);

    public void ChangeRotate(Vector3 rotate, bool increment) => Change(TransformType.Rotation, rotate, increment);

    public void ChangeScale(Vector3 scale, bool increment) => Change(TransformType.Scale, scale, increment);

    /// <param name="sibingindex">The place among the siblings, back to front; below 0 in front of all.</param>
    public void ChangeSibing(int sibingindex)
    {
        if (sibingindex < 0) Object.ToFront();
        else Object.SiblingIndex = sibingindex;
        HasNewPlace = true;
    }

    public void AnimaitonOperate(AnimationOperationType op, int id, VoTrigger? callTrigger)
    {
        foreach (var component in Object.Components)
        {
            if (component is not BaseAnimation_Trigger animation || animation.animID != id) continue;
            animation.Operate(op, callTrigger);
            return;
        }
    }

    public Rgba GetCurrentColor() => thisGraphic?.Color ?? Rgba.White;

    public Vector2 GetCenterWorldPosition() => Rect.WorldPosition;

    /// <summary>The middle of the rectangle, wherever its pivot is.</summary>
    public Vector2 GetPicCenterWorldPosition() => Rect.ToWorld((Rect.LocalMin + Rect.LocalMax) / 2);

    public float GetTransformValue(TransformType type, Axis axis)
    {
        var value = Read(type);
        return axis switch { Axis.X => value.X, Axis.Y => value.Y, _ => value.Z };
    }

    internal Vector3 Read(TransformType type) => type switch
    {
        TransformType.Position => new Vector3(Rect.AnchoredPosition, 0),
        TransformType.Rotation => new Vector3(0, 0, Rect.Rotation),
        TransformType.RotationIn360 => new Vector3(0, 0, Rect.Rotation > 180 ? Rect.Rotation - 360 : Rect.Rotation),
        _ => new Vector3(Rect.Scale, 1),
    };

    internal void Write(TransformType type, Vector3 value)
    {
        if (type == TransformType.Position) Rect.AnchoredPosition = new Vector2(value.X, value.Y);
        else if (type == TransformType.Rotation) Rect.Rotation = value.Z;
        else if (type == TransformType.Scale) Rect.Scale = new Vector2(value.X, value.Y);
    }

    private void Change(TransformType type, Vector3 value, bool increment) => Write(type, increment ? Read(type) + value : value);
}
