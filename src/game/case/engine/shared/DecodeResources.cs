namespace BrassKey.Game.Case.Engine.Shared;

/// <summary>The marks and sounds that every case uses.</summary>
public static class DecodeResources
{
    private static readonly string[] Marks =
    [
        DecodeCommon.ADDRESS_TIPARROWCTRL, DecodeCommon.ADDRESS_DIALOGMARKCTRL,
        DecodeCommon.ADDRESS_DOORMARKCTRL, DecodeCommon.ADDRESS_FOCUSMARKCTRL,
    ];

    private static Held Now => GameRun.Current.Get<Held>();

    /// <param name="call">Runs when everything is there.</param>
    public static void Init(Action? call)
    {
        UnLoad();
        var counter = Marks.Length + 1;
        AsyncAssetUtils.LoadAssetsAsync<SoundClip>(ResourcesType.decode, DecodeCommon.ADDRESS_COMMON_AUDIO, clips =>
        {
            foreach (var clip in clips) Now.AudioClipPair[clip.Name] = clip;
            CheckCompleted();
        });
        foreach (var address in Marks)
        {
            AsyncAssetUtils.LoadAssetAsync<Template>(ResourcesType.decode, address, template =>
            {
                Now.Templates[address] = template;
                CheckCompleted();
            });
        }

        void CheckCompleted()
        {
            if (--counter == 0) call?.Invoke();
        }
    }

    /// <summary>Makes a mark, hidden until its place is known.</summary>
    /// <param name="address">One of the marks' addresses.</param>
    /// <param name="parent">Where it waits.</param>
    public static T Create<T>(string address, SceneObject parent)
        where T : Component
    {
        var template = Now.Templates.GetValueOrDefault(address)
            ?? throw new InvalidOperationException($"The mark \"{address}\" wasn't loaded.");
        var made = template.Create(parent);
        made.Active = false;
        return made.Need<T>();
    }

    /// <returns>None before <see cref="Init"/> is through, and for a name that nobody knows.</returns>
    public static SoundClip? GetAudioClip(string name) => Now.AudioClipPair.GetValueOrDefault(name);

    public static void UnLoad() => Now.AudioClipPair.Clear();

    private sealed class Held
    {
        public Dictionary<string, Template?> Templates { get; } = [];

        public Dictionary<string, SoundClip> AudioClipPair { get; } = [];
    }
}
