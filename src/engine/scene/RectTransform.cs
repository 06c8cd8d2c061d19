using System.Numerics;

namespace BrassKey.Engine.Scene;

/// <summary>
/// Where a scene object stands: a rectangle hung on its parent's rectangle. Canvas units, y up. Local positions count
/// from the parent's pivot; world positions from the lower left corner of the canvas.
/// </summary>
public sealed class RectTransform
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100);
    private Vector2 pivot = new(0.5f);
    private Vector2 scale = Vector2.One;
    private float rotation;
    private Matrix3x2 world;
    private Matrix3x2 inverse;
    private bool worldKnown;
    private bool inverseKnown;

    internal RectTransform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set
        {
            anchorMin = value;
            Resized();
        }
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set
        {
            anchorMax = value;
            Resized();
        }
    }

    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            pivot = value;
            Resized();
        }
    }

    /// <summary>The pivot's place as seen from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value) return;
            anchoredPosition = value;
            Moved();
        }
    }

    /// <summary>The size beyond what the anchors span.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set
        {
            if (sizeDelta == value) return;
            sizeDelta = value;
            Resized();
        }
    }

    /// <summary>The real width and height; setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => anchorMin == anchorMax ? sizeDelta : ((anchorMax - anchorMin) * ParentSize) + sizeDelta;
        set => SizeDelta = value - ((anchorMax - anchorMin) * ParentSize);
    }

    public float Width
    {
        get => Size.X;
        set => Size = new Vector2(value, Size.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new Vector2(Size.X, value);
    }

    /// <summary>The lower left corner as seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - (sizeDelta * pivot);
        set
        {
            var change = value - OffsetMin;
            anchoredPosition += change * (Vector2.One - pivot);
            SizeDelta -= change;
            Moved();
        }
    }

    /// <summary>The upper right corner as seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + (sizeDelta * (Vector2.One - pivot));
        set
        {
            var change = value - OffsetMax;
            anchoredPosition += change * pivot;
            SizeDelta += change;
            Moved();
        }
    }

    /// <summary>Degrees, counter-clockwise, always read as 0 up to 360.</summary>
    public float Rotation
    {
        get => rotation;
        set
        {
            var turned = value % 360;
            if (turned < 0) turned += 360;
            if (rotation == turned) return;
            rotation = turned;
            Moved();
        }
    }

    public Vector2 Scale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            Moved();
        }
    }

    /// <summary>The pivot's place as seen from the parent's pivot.</summary>
    public Vector2 LocalPosition
    {
        get => anchoredPosition + AnchorPoint;
        set => AnchoredPosition = value - AnchorPoint;
    }

    public Vector2 WorldPosition
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Object.Parent is { } parent ? parent.Rect.ToLocal(value) : value;
    }

    /// <summary>Lower left corner in local units, in which the pivot is the origin.</summary>
    public Vector2 LocalMin => -pivot * Size;

    public Vector2 LocalMax => (Vector2.One - pivot) * Size;

    public ref readonly Matrix3x2 LocalToWorld
    {
        get
        {
            if (!worldKnown)
            {
                var local = LocalToParent;
                world = Object.Parent is { } parent ? local * parent.Rect.LocalToWorld : local;
                worldKnown = true;
                inverseKnown = false;
            }

            return ref world;
        }
    }

    private Matrix3x2 LocalToParent
    {
        get
        {
            var place = LocalPosition;
            if (rotation == 0) return new Matrix3x2(scale.X, 0, 0, scale.Y, place.X, place.Y);
            var (sin, cos) = MathF.SinCos(rotation * MathF.PI / 180);
            return new Matrix3x2(scale.X * cos, scale.X * sin, -scale.Y * sin, scale.Y * cos, place.X, place.Y);
        }
    }

    private Vector2 ParentSize => Object.Parent?.Rect.Size ?? Vector2.Zero;

    /// <summary>Where the anchors hold the pivot, as seen from the parent's pivot.</summary>
    private Vector2 AnchorPoint => Object.Parent is { } parent
        ? (anchorMin + ((anchorMax - anchorMin) * pivot) - parent.Rect.pivot) * parent.Rect.Size
        : Vector2.Zero;

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, LocalToWorld);

    public Vector2 ToLocal(Vector2 worldPoint)
    {
        ref readonly var matrix = ref LocalToWorld;
        if (!inverseKnown)
        {
            // Something squeezed to nothing has no inverse; its own place is the only point it has.
            if (!Matrix3x2.Invert(matrix, out inverse)) return Vector2.Zero;
            inverseKnown = true;
        }

        return Vector2.Transform(worldPoint, inverse);
    }

    /// <summary>Whether a world point lies in the rectangle, edges included.</summary>
    public bool Contains(Vector2 worldPoint)
    {
        if (scale.X == 0 || scale.Y == 0) return false;
        var local = ToLocal(worldPoint);
        var min = LocalMin;
        var max = LocalMax;
        return local.X >= min.X && local.X <= max.X && local.Y >= min.Y && local.Y <= max.Y;
    }

    /// <summary>Fills the parent, whatever its size.</summary>
    public void Stretch()
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        sizeDelta = Vector2.Zero;
        anchoredPosition = Vector2.Zero;
        Resized();
    }

    public void CopyFrom(RectTransform other)
    {
        (anchorMin, anchorMax, anchoredPosition) = (other.anchorMin, other.anchorMax, other.anchoredPosition);
        (sizeDelta, pivot, scale, rotation) = (other.sizeDelta, other.pivot, other.scale, other.rotation);
        Resized();
    }

    /// <summary>Takes the place, turn and scale that show the object where the matrix has it.</summary>
    internal void PlaceAt(in Matrix3x2 wanted)
    {
        var local = wanted;
        if (Object.Parent is { } parent && Matrix3x2.Invert(parent.Rect.LocalToWorld, out var back)) local = wanted * back;
        var width = MathF.Sqrt((local.M11 * local.M11) + (local.M12 * local.M12));
        var height = MathF.Sqrt((local.M21 * local.M21) + (local.M22 * local.M22));
        // A mirrored figure stays mirrored along x, which is how the game turns figures round.
        var mirrored = local.GetDeterminant() < 0 ? -1 : 1;
        scale = new Vector2(width * mirrored, height);
        Rotation = MathF.Atan2(local.M12 * mirrored, local.M11 * mirrored) * 180 / MathF.PI;
        anchoredPosition = local.Translation - AnchorPoint;
        Moved();
    }

    /// <summary>
    /// Forgets the matrices of this object and all below it. What is unknown here is unknown below already, so most
    /// calls end at once.
    /// </summary>
    internal void Moved()
    {
        if (!worldKnown) return;
        worldKnown = false;
        inverseKnown = false;
        foreach (var child in Object.ChildList) child.Rect.Moved();
    }

    internal void Resized()
    {
        Moved();
        Object.SizeChanged();
    }
}
