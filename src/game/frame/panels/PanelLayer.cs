namespace BrassKey.Game.Frame.Panels;

/// <summary>The canvas layer of a panel; later ones draw over earlier ones.</summary>
public enum PanelLayer
{
    bottom = 0,
    center = 1,
    top = 2,
    overlay = 3,
}
