namespace BrassKey.Game.Frame.Assets;

/// <summary>Loads what all screens share, and keeps small flying things for reuse.</summary>
public static class CommonResourcesManager
{
    private static Pools Now => GameRun.Current.Get<Pools>();

    public static void Init(Action? completedCall) =>
        AsyncAssetUtils.LoadAssetsAsync<SoundClip>(ResourcesType.common, AudioCommon.ADDRESS_COMMON_AUDIO, clips =>
        {
            AudioManager.LoadClips(clips);
            completedCall?.Invoke();
        });

    /// <summary>An effect that nobody uses, made from its template if need be.</summary>
    /// <param name="template">The effect's path.</param>
    public static T Pop<T>(string template)
        where T : Component
    {
        if (!Now.ByTemplate.TryGetValue(template, out var pool))
        {
            var made = (ResourcesUtils.Load<Template>(ResourcesType.common, template)
                ?? throw new InvalidOperationException($"The effect \"{template}\" is missing.")).Create();
            Now.ByTemplate[template] = pool = new ObjPool<T>(made);
        }

        return ((ObjPool<T>)pool).PopOne();
    }

    /// <summary>Takes an effect back at the end of its flight.</summary>
    public static void Push<T>(string template, T effect)
        where T : Component
    {
        effect.Object.Active = false;
        effect.Object.SetParent(Now.Parent, keepPlace: false);
        if (Now.ByTemplate.TryGetValue(template, out var pool)) ((ObjPool<T>)pool).PushOne(effect);
    }

    private sealed class Pools
    {
        public Dictionary<string, object> ByTemplate { get; } = [];

        public SceneObject Parent { get; } = new("CommonPoolParent", Stage.Current.Root) { Active = false };
    }
}
