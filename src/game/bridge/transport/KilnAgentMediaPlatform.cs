/*
 * Numbers the targets for sharing; an unset value equals None.
 */
namespace BrassKey.Game.Bridge.Transport;

public enum KilnAgentMediaPlatform
{
    None = 0,
    Instagram = 1,
    Facebook = 2,
    More = 3,
}
