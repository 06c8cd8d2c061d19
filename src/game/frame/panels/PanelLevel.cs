namespace BrassKey.Game.Frame.Panels;

/// <summary>How a panel counts in the record of where the player spends time.</summary>
public enum PanelLevel
{
    none = 0,
    scene = 1,
    toggle = 2,
    popup = 3,
}
