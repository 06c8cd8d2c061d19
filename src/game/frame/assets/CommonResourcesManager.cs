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

    /// <summary>An effect that nobody uses.</summary>
    /// <param name="template">The effect's path.</param>
    public static T Pop<T>(string template)
        where T : Component => Now.Effects.Pop<T>(template);

    /// <summary>Takes an effect back at the end of its flight.</summary>
    public static void Push<T>(string template, T effect)
        where T : Component => Now.Effects.Push(template, effect);

    private sealed class Pools
    {
        public TemplatePools Effects { get; } = new(ResourcesType.common, "CommonPoolParent");
    }
}
