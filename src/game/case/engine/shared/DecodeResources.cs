namespace BrassKey.Game.Case.Engine.Shared;

/// <summary>The marks and sounds that every case uses.</summary>
public static class DecodeResources
{
    public static Template? TipArrowTemplate => Now.Templates.GetValueOrDefault(DecodeCommon.ADDRESS_TIPARROWCTRL);

    public static Template? DialogMarkTemplate => Now.Templates.GetValueOrDefault(DecodeCommon.ADDRESS_DIALOGMARKCTRL);

    public static Template? DoorMarkTemplate => Now.Templates.GetValueOrDefault(DecodeCommon.ADDRESS_DOORMARKCTRL);

    public static Template? focusMarkTemplate => Now.Templates.GetValueOrDefault(DecodeCommon.ADDRESS_FOCUSMARKCTRL);

    private static Held Now => GameRun.Current.Get<Held>();

    /// <param name="call">Runs when everything is there.</param>
    public static void Init(Action? call)
    {
        UnLoad();
        string[] templates =
        [
            DecodeCommon.ADDRESS_TIPARROWCTRL, DecodeCommon.ADDRESS_DIALOGMARKCTRL,
            DecodeCommon.ADDRESS_DOORMARKCTRL, DecodeCommon.ADDRESS_FOCUSMARKCTRL,
        ];
        var counter = templates.Length + 1;
        AsyncAssetUtils.LoadAssetsAsync<SoundClip>(ResourcesType.decode, DecodeCommon.ADDRESS_COMMON_AUDIO, clips =>
        {
            foreach (var clip in clips) Now.AudioClipPair[clip.Name] = clip;
            CheckCompleted();
        });
        foreach (var address in templates)
        {
            AsyncAssetUtils.LoadAssetAsync<Template>(ResourcesType.decode, address, template =>
            {
                if (template is not null) Now.Templates[address] = template;
                CheckCompleted();
            });
        }

        void CheckCompleted()
        {
            if (--counter == 0) call?.Invoke();
        }
    }

    /// <returns>None before <see cref="Init"/> is through, and for a name that nobody knows.</returns>
    public static SoundClip? GetAudioClip(string name) => Now.AudioClipPair.GetValueOrDefault(name);

    public static void UnLoad() => Now.AudioClipPair.Clear();

    private sealed class Held
    {
        public Dictionary<string, Template> Templates { get; } = [];

        public Dictionary<string, SoundClip> AudioClipPair { get; } = [];
    }
}
