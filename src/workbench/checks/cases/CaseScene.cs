using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>A case scene as its author wrote it, made but not played.</summary>
public sealed class CaseScene(string key, string file, SceneObject root)
{
    public string Key { get; } = key;

    /// <summary>The scene's file, for complaints.</summary>
    public string File { get; } = file;

    public SceneObject Root { get; } = root;

    public IReadOnlyList<VoTrigger> Triggers { get; } = root.AllBelow<VoTrigger>(includeInactive: true);

    /// <summary>The rooms, of which one shows at a time.</summary>
    public IReadOnlyList<SceneObject> SubScenes { get; } = root.Children.Count > 0 ? root.Children[0].Children : [];

    /// <summary>The triggers of the rooms; all others lie in close-ups.</summary>
    public IEnumerable<VoTrigger> RoomTriggers => SubScenes.SelectMany(room => room.AllBelow<VoTrigger>(includeInactive: true));

    public static IEnumerable<VoEvent> Events(VoTrigger trigger) => trigger.clauses.SelectMany(clause => clause.events);

    public static IEnumerable<TriggerResult> Results(VoTrigger trigger) => Events(trigger).SelectMany(item => item.AllResults);

    public string Complain(VoTrigger trigger, string what) => $"{File}: \"{trigger.Object.Name}\" {what}";
}
