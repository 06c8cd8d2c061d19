/*
 * Holds the names by which AudioManager looks up loaded clips, so a music or sound name must equal
 * its clip's name letter for letter; one without a clip plays nothing and raises no error.
 */
namespace BrassKey.Game.Frame.Audio;

/// <summary>The names of the sounds and pieces of music.</summary>
public static class AudioCommon
{
    /// <summary>
    /// Where PlayBGM's one-second rise from 0 ends.
    /// </summary>
    public const float BGM_MAX_VOLUME = 0.7f;
    public const string ADDRESS_COMMON_AUDIO = "CommonAudio";

    public const string Case_master_Case = "case_nomal";
    /// <summary>
    /// Also the first wish of AudioManager, so it plays once loading ends if no other music was
    /// asked for.
    /// </summary>
    public const string Case_master_hotel = "hotel";
    public const string Case_master_murder = "case_murder";
    public const string Case_master_harror = "case_harror";
    public const string Comic = "chapter_chasing Theme";
    public const string Carousel = "carousel";
    public const string Finale = "case_finale";

    public const string sfx_button = "sfx_button";
    public const string sfx_noCoin = "sfx_noCoin";
    /// <summary>
    /// Goes through PlayCollectCoin, whose one-second pause PlayOnce alone would bypass.
    /// </summary>
    public const string sfx_collectCoin = "sfx_collectCoin";
    public const string sfx_flooropen = "sfx_flooropen";
    public const string sfx_guestcoming = "sfx_guestcoming";
    public const string sfx_coin = "sfx_coin";
    public const string sfx_demand = "sfx_demand";
    public const string sfx_lvUp = "sfx_lvUp";
    public const string sfx_tips = "sfx_tips";

    /// <summary>Chapters whose cases play the uneasy music.</summary>
    public static readonly IReadOnlyList<string> CHAPTER_HARROR = ["06", "10"];
}
