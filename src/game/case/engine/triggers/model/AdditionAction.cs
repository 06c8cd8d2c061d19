namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>What a gesture does to an object for as long as it lasts.</summary>
public sealed class AdditionAction
{
    public AdditionActionType addActionType;

    /// <summary>What is moved, turned or scaled.</summary>
    public VoTrigger? tsfItem;

    /// <summary>The limits hold for the object's own numbers, not for the way it makes in all.</summary>
    public bool goValue;

    /// <summary>The gesture works backwards too.</summary>
    public bool canBack;
    public TransformType transType;
    public Vector3 minValue;
    public Vector3 maxValue;
    public float speed = 1;
    public float minScale = 1;
    public float maxScale = 2;

    /// <summary>Where the gesture's value leads.</summary>
    public Vector3 axis = Vector3.UnitX;

    /// <summary>Appears at a stroke to the left or up.</summary>
    public VoTrigger? luErasureTri;

    /// <summary>Appears at a stroke to the right or down.</summary>
    public VoTrigger? rdErasureTri;

    /// <summary>The way made since the case was begun.</summary>
    internal Vector3 curValue;

    public void Check(float value)
    {
        switch (addActionType)
        {
            case AdditionActionType.ChangePosition:
                Change(TransformType.Position, value);
                break;
            case AdditionActionType.ChangeRotate:
                Change(TransformType.Rotation, value);
                break;
            case AdditionActionType.ChangeScale:
                Change(TransformType.Scale, value);
                break;
            case AdditionActionType.DoubleFingerZoom:
                Zoom(value);
                break;
            case AdditionActionType.GyroAttitude:
                tsfItem?.Write(transType, Vector3.Lerp(minValue, maxValue, Math.Clamp(speed * value, 0, 1)));
                break;
            case AdditionActionType.Erasure:
                (value < 0 ? luErasureTri : rdErasureTri)?.ShowItem();
                break;
        }
    }

    private void Change(TransformType type, float value)
    {
        if (tsfItem.Gone() || (value <= 0 && !canBack)) return;
        var step = axis * (speed * value);
        var now = tsfItem.Read(type);
        if (goValue)
        {
            // An angle is read as 0 to 360, while its limits may lie below 0: it is taken as the turn that lies nearest to them.
            if (type == TransformType.Rotation) now.Z += 360 * MathF.Round((((minValue.Z + maxValue.Z) / 2) - now.Z) / 360);
            tsfItem.Write(type, Limit(now + step, step));
            return;
        }

        var before = curValue;
        curValue = Limit(curValue + step, axis);
        tsfItem.Write(type, now + curValue - before);
    }

    private void Zoom(float value)
    {
        if (tsfItem.Gone() || (value * speed < 0 && !canBack)) return;
        var size = tsfItem.Read(TransformType.Scale) + (axis * (MathF.Abs(speed) * value));
        if (size.X < minScale) size = new Vector3(minScale, minScale, 1);
        if (size.X > maxScale) size = new Vector3(maxScale, maxScale, 1);
        tsfItem.Write(TransformType.Scale, size);
    }

    /// <summary>Keeps those parts between the limits that the direction has any share in.</summary>
    private Vector3 Limit(Vector3 value, Vector3 direction)
    {
        var limited = Vector3.Clamp(value, minValue, maxValue);
        return new Vector3(
            direction.X == 0 ? value.X : limited.X, direction.Y == 0 ? value.Y : limited.Y, direction.Z == 0 ? value.Z : limited.Z);
    }
}
