using BrassKey.Engine.Assets;
using BrassKey.Engine.Scene;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>A case scene as its author wrote it, made but not played.</summary>
public sealed class CaseScene(string key, string file, SceneObject root)
{
    public string Key { get; } = key;

    /// <summary>The scene's file, for complaints.</summary>
    public string File { get; } = file;

    public SceneObject Root { get; } = root;

    /// <summary>What the case says, in the language in which it is written first; null where it has no texts of its own.</summary>
    public IReadOnlyDictionary<string, string>? Texts { get; } = ReadTexts(key);

    public IReadOnlyList<VoTrigger> Triggers { get; } = root.AllBelow<VoTrigger>(includeInactive: true);

    /// <summary>The rooms, of which one shows at a time.</summary>
    public IReadOnlyList<SceneObject> SubScenes { get; } = root.Children.Count > 0 ? root.Children[0].Children : [];

    /// <summary>The triggers of the rooms; all others lie in close-ups.</summary>
    public IEnumerable<VoTrigger> RoomTriggers => SubScenes.SelectMany(room => room.AllBelow<VoTrigger>(includeInactive: true));

    public static IEnumerable<VoEvent> Events(VoTrigger trigger) => trigger.clauses.SelectMany(clause => clause.events);

    public static IEnumerable<TriggerResult> Results(VoTrigger trigger) => Events(trigger).SelectMany(item => item.AllResults);

    public string Complain(VoTrigger trigger, string what) => $"{File}: \"{trigger.Object.Name}\" {what}";

    private static IReadOnlyDictionary<string, string>? ReadTexts(string key)
    {
        var file = Path.Combine(AssetLibrary.Current.Content.Root, "cases", key, "texts", $"{TextPacker.Base}.txt");
        return System.IO.File.Exists(file) ? TextFile.Read(file).Texts : null;
    }
}
