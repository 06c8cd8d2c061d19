namespace BrassKey.Game.Frame.Shared;

public static partial class Utils
{
    /// <summary>Ends all that runs on the group's object, before it can touch what is gone.</summary>
    public static void StopAllRoutinesWithType(ResourcesType type)
    {
        if (!Hosts.RoutineHostWithType.TryGetValue(type, out var host)) return;
        host.StopRoutines();
        host.Object.KillTweens();
    }

    /// <summary>The object on which the timed routines of a group run, and tweens that are to end with it.</summary>
    public static MonoEmpty RoutineHost(ResourcesType type)
    {
        if (!Hosts.RoutineHostWithType.TryGetValue(type, out var host))
            Hosts.RoutineHostWithType[type] = host = new SceneObject(type.ToString(), Stage.Current.Root).Add<MonoEmpty>();
        return host;
    }

    private static HostMap Hosts => GameRun.Current.Get<HostMap>();

    private sealed class HostMap
    {
        public Dictionary<ResourcesType, MonoEmpty> RoutineHostWithType { get; } = [];
    }
}
