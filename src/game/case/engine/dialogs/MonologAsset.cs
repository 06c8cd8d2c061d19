using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Dialogs;

/// <summary>A remark about something in the scene, or the introduction of a suspect.</summary>
public sealed class MonologAsset
{
    public MonologSide side;
    public bool isSuspect;
    public string? suspectKey;

    /// <summary>The trigger that hears when the suspect was collected.</summary>
    public VoTrigger? tarTrigger;

    /// <summary>The lines' texts; a key with "p_" in front names a picture instead.</summary>
    public List<string> keys = [];

    public int triggerID => tarTrigger?.id ?? 0;
}
