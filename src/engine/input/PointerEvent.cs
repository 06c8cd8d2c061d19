using System.Numerics;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Input;

/// <summary>What a handler learns of a finger. One object follows a finger from press to release.</summary>
public sealed class PointerEvent
{
    /// <summary>0 for the first finger or the mouse.</summary>
    public int Id { get; internal set; }

    /// <summary>Where the finger is, in canvas units.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>How far it moved since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The topmost object under the press, whoever handled it. Release and drags keep it.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>Whether what was pressed has come under the finger between the two taps of a double tap.</summary>
    public bool IsUnseen { get; internal set; }

    /// <summary>The topmost object under the finger now.</summary>
    public SceneObject? Hovered { get; internal set; }

    /// <summary>Whether the finger is being dragged.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>Whether the finger wasn't lifted, but lost what it held: something opened over it, or the window went. Nothing is clicked or dropped then.</summary>
    public bool IsTakenAway { get; internal set; }

    /// <summary>Whether a click follows others, or the appearance of its target, so closely that it may still be meant for what was here before.</summary>
    public bool IsHasty { get; internal set; }
}
