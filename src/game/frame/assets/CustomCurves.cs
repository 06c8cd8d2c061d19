namespace BrassKey.Game.Frame.Assets;

/// <summary>Hand-made curves that several screens share.</summary>
public sealed class CustomCurves : Component
{
    [Authored] public Curve testCurve { get; set; } = null!;
}
