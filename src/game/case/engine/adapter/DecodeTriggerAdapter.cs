using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Hints;
using BrassKey.Game.Case.Engine.Record;
using BrassKey.Game.Case.Engine.Shared;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Adapter;

/// <summary>
/// Connects the triggers of a panel with everything else. Only the scene of a case has a record: films and comics collect
/// nothing and remember nothing.
/// </summary>
/// <param name="panel">What the triggers belong to.</param>
/// <param name="record">The case's progress.</param>
/// <param name="listData">What the case list knows of the case.</param>
public sealed partial class DecodeTriggerAdapter(CtrlPanelBase panel, DecodeLevelSaveData? record, LevelListData? listData)
    : IVoTriggerAdapter
{
    private readonly Dictionary<int, VoTrigger> triggerPair = [];
    private readonly Dictionary<string, VoTrigger> focusTriggerDic = [];
    private readonly List<HelperCtrl> helpCtrls = panel.Object.AllBelow<HelperCtrl>(includeInactive: true);
    private Action<bool>? filmAwaited;

    public SceneObject This => panel.Object;

    public CtrlPanelBase GetCtrlPanel() => panel;

    public void InitTriggers(
        DecodeLevelBase? levelBase,
        out VoTrigger[] allTriggers,
        out Dictionary<string, VoTrigger> focusTriggerPair,
        out List<VoTrigger> sceneTriggers,
        out List<VoTrigger> ctrlTriggers)
    {
        allTriggers = [.. panel.Object.AllBelow<VoTrigger>(includeInactive: true)];
        foreach (var trigger in allTriggers)
        {
            trigger.SetWindow(this, levelBase);
            if (!triggerPair.TryAdd(trigger.id, trigger))
                Log.Error($"\"{trigger.Object.FullName}\" has the id {trigger.id} of \"{triggerPair[trigger.id].Object.FullName}\".");
            if (trigger is { focus: true, focusKey: { } key } && !focusTriggerDic.TryAdd(key, trigger))
                Log.Error($"Two close-ups have the key \"{key}\".");
        }

        focusTriggerPair = focusTriggerDic;
        sceneTriggers = [.. allTriggers.Where(trigger => trigger.Object.Tag == DecodeCommon.SCENE_TAG)];
        ctrlTriggers = [.. allTriggers.Where(trigger => trigger.Object.Tag == DecodeCommon.CTRL_TAG)];
        // A hat that looks out of its wearer's rectangle is touched like him.
        foreach (var graphic in sceneTriggers.Select(trigger => trigger.thisGraphic).OfType<Graphic>()) graphic.CatchesWhereSeen = true;
    }

    public SceneObject? FindObjWithName(string name) => panel.Object.Find(name);

    public AnyReference[] GetObjInHelpCtrl(string key, int id) => helpCtrls.Find(helper => helper.ID == id)?.GetEntity(key)?.paramMonoObj ?? [];

    public VoTrigger? GetTriggerScriptByID(int id) => id > 0 ? triggerPair.GetValueOrDefault(id) : null;

    public VoTrigger? GetFocusTrigger(string focusKey) => focusTriggerDic.GetValueOrDefault(focusKey);

    public bool HintUnlock(string? hintID) => record is not null && listData?.TipsUnlock(hintID) == true;

    public bool SuspectCollect(string? susKey) => susKey is not null && record?.SusprectItemList.Contains(susKey) == true;

    public bool PckItemCollect(string? pckItemKey) => pckItemKey is not null && record?.PckItemList.Contains(pckItemKey) == true;

    public VoTrigger? GetCurHintExitDoor(TipAsset curTip, TipEntityAsset tipEntity) =>
        curTip.GetExitDoorIDs(tipEntity.sceneID).Select(GetTriggerScriptByID).LastOrDefault(door => door?.Object.ActiveInTree == true);

    public void PlaySound(SoundClip clip, bool loop, float volume) => AudioManager.PlaySound(clip, loop, volume);

    public void StopSound(SoundClip clip) => AudioManager.StopSound(clip);

    public void PauseSound(SoundClip clip) => AudioManager.PauseSound(clip);

    public void ResumeSound(SoundClip clip) => AudioManager.ResumeSound(clip);

    public void KillSound(SoundClip clip) => AudioManager.KillSound(clip);

    /// <summary>Plays a film as soon as there is one; who sees it through gets to see the trigger's object.</summary>
    public void OpenDecodeIncentiveVideo(VoTrigger? trigger)
    {
        if (filmAwaited is { } older) SDKManager.RemoveIncentiveListener(older);
        filmAwaited = ready =>
        {
            if (!ready) return;
            SDKManager.RemoveIncentiveListener(filmAwaited!);
            if (!panel.Gone()) SDKManager.ShowIncentiveVideo(seen => Reward(trigger, seen), "decode_scene");
        };
        // Films are only looked for while somebody waits for one.
        SDKManager.AddIncentiveListener(filmAwaited, invoke: true);
    }

    private static void Reward(VoTrigger? trigger, bool seen)
    {
        if (seen && !trigger.Gone()) trigger.ShowItem();
    }
}
