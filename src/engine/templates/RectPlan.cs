/*
 * Holds the anchors, pivot, size and rotation worked out once for an object of a template, so that
 * Apply can write the same values to the rectangle of each new copy; left unset, they give an
 * unscaled rectangle without size in its parent's middle.
 */
using System.Numerics;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Templates;

/// <summary>Where a new object stands.</summary>
internal sealed record RectPlan
{
    public static readonly Vector2 Middle = new(0.5f);

    public Vector2 AnchorMin { get; init; } = Middle;

    public Vector2 AnchorMax { get; init; } = Middle;

    public Vector2 Pivot { get; init; } = Middle;

    public Vector2 Position { get; init; }

    public Vector2 SizeDelta { get; init; }

    public Vector2 Scale { get; init; } = Vector2.One;

    public float Rotation { get; init; }

    public void Apply(RectTransform rect)
    {
        rect.AnchorMin = AnchorMin;
        rect.AnchorMax = AnchorMax;
        rect.Pivot = Pivot;
        rect.SizeDelta = SizeDelta;
        rect.AnchoredPosition = Position;
        rect.Scale = Scale;
        rect.Rotation = Rotation;
    }
}
