/*
 * Tells how a phone's battery stands; Unknown comes first, so a Handset nobody has set reports it.
 */
namespace BrassKey.Engine.Device;

public enum Battery
{
    Unknown,
    Discharging,
    Charging,
}
