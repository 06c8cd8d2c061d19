namespace BrassKey.Game.Case.Engine.Control;

/// <summary>Makes the scripts of those cases that have one.</summary>
public static class ActionMessageBase
{
    /// <summary>Scripts are found by their names, so that a case brings its script by having one.</summary>
    private const string ScriptName = "BrassKey.Game.Case.Scripts.Levels.Level_";

    /// <param name="ctrlType">Only a case's scene has a script, its film hasn't.</param>
    /// <param name="name">The case's key.</param>
    public static DecodeLevelBase? GetDecodeLevelBaseWithName(TriggerCtrlType ctrlType, string? name)
    {
        if (ctrlType != TriggerCtrlType.decode || string.IsNullOrEmpty(name)) return null;
        var script = typeof(ActionMessageBase).Assembly.GetType(ScriptName + name);
        return script?.IsSubclassOf(typeof(DecodeLevelBase)) == true ? (DecodeLevelBase)Activator.CreateInstance(script)! : null;
    }
}
