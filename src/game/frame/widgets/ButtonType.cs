namespace BrassKey.Game.Frame.Widgets;

/// <summary>How a button answers a press.</summary>
public enum ButtonType
{
    /// <summary>It keeps its size.</summary>
    normal = -1,
    /// <summary>It gives way under the finger.</summary>
    doScale = 0,
}
