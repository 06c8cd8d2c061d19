/*
 * Numbers the kinds of media from 1, so an unset value names neither.
 */
namespace BrassKey.Game.Bridge.Transport;

public enum KilnAgentMediaType
{
    Image = 1,
    Video = 2,
}
