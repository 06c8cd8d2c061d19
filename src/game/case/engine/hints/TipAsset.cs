using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Hints;

/// <summary>The hints of a case.</summary>
public sealed class TipAsset : Component
{
    /// <summary>A hint for another sub-scene first leads to the door there.</summary>
    [Authored] public bool multiLevels { get; set; }

    /// <summary>One entry for each sub-scene.</summary>
    [Authored] public List<DoorExitAsset> exitDoors { get; set; } = [];

    /// <summary>The scene is larger than what can be seen of it.</summary>
    [Authored] public bool scrollScene { get; set; }

    /// <summary>The more urgent the earlier.</summary>
    [Authored] public List<TipEntityAsset> Tips { get; set; } = [];

    public IEnumerable<int> GetExitDoorIDs(int sceneID) => sceneID >= 0 && sceneID < exitDoors.Count
        ? exitDoors[sceneID].infos.Where(door => door.key.Length > 0 && door.triggerID > 0).Select(door => door.triggerID)
        : [];

    /// <summary>Looks up the triggers that steps and doors name by their keys.</summary>
    public void RefreshTriggerID(IEnumerable<VoTrigger> triggers)
    {
        var byKey = new Dictionary<string, int>();
        foreach (var trigger in triggers.Where(trigger => trigger.tipsHandle && !string.IsNullOrEmpty(trigger.tipKey)))
        {
            if (!byKey.TryAdd(trigger.tipKey!, trigger.id)) Log.Error($"Two triggers have the hint key \"{trigger.tipKey}\".");
        }

        foreach (var step in Tips.SelectMany(tip => tip.tipInfos).Where(step => !string.IsNullOrEmpty(step.tipKey)))
            step.triggerID = Find(step.tipKey!);
        foreach (var door in exitDoors.SelectMany(exit => exit.infos)) door.triggerID = Find(door.key);

        int Find(string key)
        {
            if (byKey.TryGetValue(key, out var id)) return id;
            Log.Error($"A hint names \"{key}\", which is no trigger's key.");
            return 0;
        }
    }
}
