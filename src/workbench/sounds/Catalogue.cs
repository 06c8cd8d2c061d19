using BrassKey.Workbench.Sounds.Effects;
using BrassKey.Workbench.Sounds.Music;

namespace BrassKey.Workbench.Sounds;

/// <summary>Every sound that the game asks for.</summary>
internal static class Catalogue
{
    private const string Common = "CommonAudio";
    private const string Hotel = "HotelAudio";
    private const string Case = "DecodeCommonAudio";
    private const string Scene = "DecodeSceneAudio";

    public static Recording[] Recordings { get; } =
    [
        new("hotel", Common, true, HotelTune.Record),
        new("case_nomal", Common, true, CaseTune.Record),
        new("case_murder", Common, true, MurderTune.Record),
        new("case_harror", Common, true, HorrorTune.Record),
        new("chapter_chasing Theme", Common, true, ChaseTune.Record),
        new("sfx_button", Common, false, InterfaceEffects.Button),
        new("sfx_noCoin", Common, false, InterfaceEffects.NoCoin),
        new("sfx_collectCoin", Common, false, InterfaceEffects.CollectCoin),
        new("sfx_tips", Common, false, InterfaceEffects.Tips),
        new("sfx_flooropen", Hotel, false, HotelEffects.FloorOpen),
        new("sfx_guestcoming", Hotel, false, HotelEffects.GuestComing),
        new("sfx_coin", Hotel, false, HotelEffects.Coin),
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
        new("sfx_error", Case, false, CaseEffects.Error),
        new("sfx_send_msg", Case, false, CaseEffects.SendMessage),
        new("sfx_receive_msg", Case, false, CaseEffects.ReceiveMessage),
        new("sfx_page", Case, false, InterfaceEffects.Page),
        new("sfx_lock", Case, false, CaseEffects.Lock),
        new("sfx_footstep", Case, false, CaseEffects.Footstep),
        new("sfx_spoon", Scene, false, SceneEffects.Spoon),
        new("sfx_spoons", Scene, false, SceneEffects.Spoons),
        new("sfx_pour", Scene, false, SceneEffects.Pour),
        new("sfx_spit", Scene, false, SceneEffects.Spit),
        new("sfx_gulp", Scene, false, SceneEffects.Gulp),
        new("sfx_drain", Scene, false, SceneEffects.Drain),
        new("sfx_squeak", Scene, false, SceneEffects.Squeak),
        new("sfx_bonk", Scene, false, CourtyardEffects.Bonk),
        new("sfx_snigger", Scene, false, CourtyardEffects.Snigger),
        new("sfx_sweep", Scene, false, CourtyardEffects.Sweep),
        new("sfx_ivy", Scene, false, CourtyardEffects.Ivy),
        new("sfx_knob", Scene, false, AtticEffects.Knob),
        new("sfx_cough", Scene, false, AtticEffects.Cough),
        new("sfx_pot", Scene, false, AtticEffects.Pot),
        new("sfx_shutter", Scene, false, AtticEffects.Shutter),
        new("sfx_purr", Scene, false, AtticEffects.Purr),
        new("sfx_sizzle", Scene, false, AtticEffects.Sizzle),
    ];
}
