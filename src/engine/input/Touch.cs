using System.Numerics;

namespace BrassKey.Engine.Input;

/// <summary>One finger on the canvas, as the current frame finds it.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase);
