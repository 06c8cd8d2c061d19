/*
 * Tells three arrangements apart; Vertical comes first and is therefore the default.
 */
namespace BrassKey.Engine.Widgets;

public enum LayoutKind
{
    Vertical,
    Horizontal,
    Grid,
}
