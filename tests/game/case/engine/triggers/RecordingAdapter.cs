using System.Globalization;
using System.Reflection;
using BrassKey.Engine.Sound;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Tests.Case.Engine.Triggers;

/// <summary>A panel that writes down what triggers ask of it, and says yes to what it was told to know.</summary>
public class RecordingAdapter : DispatchProxy
{
    public List<string> Calls { get; } = [];

    public HashSet<string> Known { get; } = [];

    /// <summary>What the scene holds for its script.</summary>
    public Dictionary<string, AnyReference[]> Groups { get; } = [];

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        if (targetMethod!.ReturnType == typeof(bool)) return Known.Contains((string)args![0]!);
        if (targetMethod.Name == nameof(IVoTriggerAdapter.GetObjInHelpCtrl)) return Groups.GetValueOrDefault((string)args![0]!, []);
        Calls.Add($"{targetMethod.Name}({string.Join(", ", args!.Select(Name))})");
        return null;
    }

    private static string Name(object? value) => value switch
    {
        null => "-",
        VoTrigger trigger => trigger.Object.Name,
        SoundClip clip => clip.Name,
        string[] words => string.Join("+", words),
        DialogAsset dialog => dialog.key!,
        MonologAsset monolog => $"{monolog.keys[0]}/{monolog.triggerID}",
        _ => string.Create(CultureInfo.InvariantCulture, $"{value}"),
    };
}
