namespace BrassKey.Game.Hotel.View;

/// <summary>What the album can be told.</summary>
public enum IllustratedPanelMessage
{
    /// <summary>True hides the album under another screen, false shows it again.</summary>
    Hide = 1,

    /// <summary>A guest was introduced, whose number follows.</summary>
    GuestMet = 2,
}
