/*
 * Holds the one table that ties a sound's key to its label, its kind and the function that makes
 * it. SoundStudio walks it twice: in parallel to make and pack each recording, then in order to
 * write assets.json. SoundCheck takes from it the file names of the music, which it also tests for
 * a clean seam between end and beginning. A new entry therefore reaches the files, the list and
 * the check without further wiring.
 */
using BrassKey.Workbench.Sounds.Effects;
using BrassKey.Workbench.Sounds.Music;

namespace BrassKey.Workbench.Sounds;

/// <summary>Every sound that the game asks for.</summary>
internal static class Catalogue
{
    /// <summary>
    /// The labels are written into assets.json exactly as they stand here. This one covers all the
    /// music and the general interface effects.
    /// </summary>
    private const string Common = "CommonAudio";
    private const string Hotel = "HotelAudio";
    /// <summary>
    /// Goes by label, not by the class that makes the sound: sfx_page has this label although
    /// InterfaceEffects makes it.
    /// </summary>
    private const string Case = "DecodeCommonAudio";
    /// <summary>
    /// Shared by the effects from several classes, from SceneEffects down to LivingEffects, so a
    /// new class of this kind needs no label of its own.
    /// </summary>
    private const string Scene = "DecodeSceneAudio";

    /// <summary>
    /// Keys must stay distinct even after spaces become underscores, since the file name comes from
    /// the key: "chapter_chasing Theme" is packed as chapter_chasing_Theme.ogg but listed with its
    /// space. Two that met in one name would write the same files at the same time. Keys go into
    /// the JSON unescaped, so they can't hold quotes or backslashes. The third value marks music,
    /// which is mastered in stereo and checked as a loop. Softer is in decibels and is applied to
    /// effects only; left out, it is 0. The functions run in parallel, so they mustn't share
    /// changing state.
    /// </summary>
    public static Recording[] Recordings { get; } =
    [
        new("hotel", Common, true, HotelTune.Record),
        new("case_nomal", Common, true, CaseTune.Record),
        new("case_murder", Common, true, MurderTune.Record),
        new("case_harror", Common, true, HorrorTune.Record),
        new("chapter_chasing Theme", Common, true, ChaseTune.Record),
        new("case_finale", Common, true, FinaleTune.Record),
        new("sfx_button", Common, false, InterfaceEffects.Button) { Softer = 2 },
        new("sfx_noCoin", Common, false, InterfaceEffects.NoCoin),
        new("sfx_collectCoin", Common, false, InterfaceEffects.CollectCoin) { Softer = 2 },
        new("sfx_tips", Common, false, InterfaceEffects.Tips) { Softer = 2 },
        new("sfx_flooropen", Hotel, false, HotelEffects.FloorOpen),
        new("sfx_guestcoming", Hotel, false, HotelEffects.GuestComing),
        new("sfx_coin", Hotel, false, HotelEffects.Coin) { Softer = 2 },
        new("sfx_demand", Hotel, false, HotelEffects.Demand),
        new("sfx_lvUp", Hotel, false, HotelEffects.LevelUp),
        new("sfx_succeed", Case, false, CaseEffects.Succeed),
        new("sfx_finditem", Case, false, CaseEffects.FindItem),
        new("sfx_evidence", Case, false, CaseEffects.Evidence),
        new("sfx_casesucceed", Case, false, CaseEffects.CaseSucceed),
        new("sfx_noHint", Case, false, CaseEffects.NoHint),
        new("sfx_hint", Case, false, CaseEffects.Hint),
        new("sfx_caseFalling", Case, false, CaseEffects.CaseFalling),
        new("sfx_tavg_success", Case, false, CaseEffects.StampSuccess),
        new("sfx_error", Case, false, CaseEffects.Error) { Softer = 3 },
        new("sfx_send_msg", Case, false, CaseEffects.SendMessage) { Softer = 2 },
        new("sfx_receive_msg", Case, false, CaseEffects.ReceiveMessage) { Softer = 2 },
        new("sfx_page", Case, false, InterfaceEffects.Page) { Softer = 5 },
        new("sfx_lock", Case, false, CaseEffects.Lock),
        new("sfx_footstep", Case, false, CaseEffects.Footstep) { Softer = 3 },
        new("sfx_spoon", Scene, false, SceneEffects.Spoon),
        new("sfx_spoons", Scene, false, SceneEffects.Spoons),
        new("sfx_pour", Scene, false, SceneEffects.Pour) { Softer = 4 },
        new("sfx_spit", Scene, false, SceneEffects.Spit),
        new("sfx_gulp", Scene, false, SceneEffects.Gulp),
        new("sfx_drain", Scene, false, SceneEffects.Drain) { Softer = 3 },
        new("sfx_squeak", Scene, false, SceneEffects.Squeak) { Softer = 3 },
        new("sfx_bonk", Scene, false, CourtyardEffects.Bonk),
        new("sfx_snigger", Scene, false, CourtyardEffects.Snigger) { Softer = 3 },
        new("sfx_sweep", Scene, false, CourtyardEffects.Sweep) { Softer = 4 },
        new("sfx_ivy", Scene, false, CourtyardEffects.Ivy) { Softer = 3 },
        new("sfx_knob", Scene, false, AtticEffects.Knob),
        new("sfx_cough", Scene, false, AtticEffects.Cough) { Softer = 2 },
        new("sfx_pot", Scene, false, AtticEffects.Pot),
        new("sfx_shutter", Scene, false, AtticEffects.Shutter),
        new("sfx_purr", Scene, false, AtticEffects.Purr) { Softer = 4 },
        new("sfx_sizzle", Scene, false, AtticEffects.Sizzle) { Softer = 4 },
        new("sfx_deskbell", Scene, false, HouseEffects.DeskBell),
        new("sfx_greatbell", Scene, false, HouseEffects.GreatBell),
        new("sfx_gong", Scene, false, HouseEffects.Gong),
        new("sfx_drawer", Scene, false, HouseEffects.Drawer),
        new("sfx_door", Scene, false, HouseEffects.Door),
        new("sfx_paper", Scene, false, HouseEffects.Paper) { Softer = 4 },
        new("sfx_click", Scene, false, HouseEffects.Click),
        new("sfx_switch", Scene, false, HouseEffects.Switch),
        new("sfx_glass", Scene, false, HouseEffects.Glass),
        new("sfx_cup", Scene, false, HouseEffects.Cup),
        new("sfx_coins", Scene, false, HouseEffects.Coins),
        new("sfx_cloth", Scene, false, HouseEffects.Cloth) { Softer = 4 },
        new("sfx_crank", Scene, false, HouseEffects.Crank),
        new("sfx_lift", Scene, false, HouseEffects.Lift) { Softer = 4 },
        new("sfx_typewriter", Scene, false, HouseEffects.Typewriter),
        new("sfx_rain", Scene, false, StreetEffects.Rain) { Softer = 6 },
        new("sfx_wind", Scene, false, StreetEffects.Wind) { Softer = 5 },
        new("sfx_splash", Scene, false, StreetEffects.Splash),
        new("sfx_engine", Scene, false, StreetEffects.Engine) { Softer = 3 },
        new("sfx_steam", Scene, false, StreetEffects.Steam) { Softer = 4 },
        new("sfx_whistle", Scene, false, StreetEffects.Whistle) { Softer = 4 },
        new("sfx_cat", Scene, false, LivingEffects.Cat),
        new("sfx_magpie", Scene, false, LivingEffects.Magpie),
        new("sfx_stonestep", Scene, false, LivingEffects.StoneStep) { Softer = 3 },
        new("sfx_applause", Scene, false, LivingEffects.Applause),
    ];
}
