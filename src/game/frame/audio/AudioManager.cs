using BrassKey.Engine.Device;

namespace BrassKey.Game.Frame.Audio;

/// <summary>The game's one player of music and sounds.</summary>
public static class AudioManager
{
    private const float FadeTime = 1;

    /// <summary>Seconds for which further coins are silent.</summary>
    private const float CoinPause = 1;

    private static Player Now => GameRun.Current.Get<Player>();

    public static void Init()
    {
        var player = Now;
        player.Ready = false;
        player.Bgm = null;
        player.Host = new SceneObject("Audio_Master", Stage.Current.Root);
        CommonResourcesManager.Init(() =>
        {
            player.Ready = true;
            PlayBGM(player.Wish);
        });
        SetMute(!UserManager.UserData.music);
    }

    /// <summary>Takes the shared clips; of two with one name the first counts.</summary>
    public static void LoadClips(IEnumerable<SoundClip> clips)
    {
        foreach (var clip in clips) Now.Clips.TryAdd(clip.Name, clip);
    }

    /// <summary>Lets the present music fade and the next one rise. The same piece just goes on.</summary>
    public static void PlayBGM(string clipName)
    {
        var player = Now;
        player.Wish = clipName;
        if (!player.Ready || clipName == player.Bgm || !player.Clips.TryGetValue(clipName, out var clip)) return;
        player.Fade?.Kill();
        player.Master.Loop = true;
        if (player.Bgm is null)
        {
            player.Master.Volume = 0;
            Begin();
        }
        else
        {
            player.Fade = FadeTo(0).OnComplete(Begin);
        }

        player.Bgm = clipName;

        void Begin()
        {
            player.Fade = FadeTo(AudioCommon.BGM_MAX_VOLUME);
            player.Master.Clip = clip;
            player.Master.Play();
        }

        Tween FadeTo(float volume) =>
            Tween.Value(player.Host!, player.Master.Volume, volume, FadeTime, value => player.Master.Volume = value).SetEase(Ease.Linear);
    }

    public static void PlayOnce(string clipName)
    {
        if (Now.Clips.TryGetValue(clipName, out var clip)) PlayOnce(clip, AudioType.master);
    }

    public static void PlayOnce(SoundClip? clip, AudioType type)
    {
        if (!Now.Ready || clip is null) return;
        var source = type switch
        {
            AudioType.master => Now.Master,
            AudioType.hotel => Now.Hotel,
            AudioType.decode => Now.Decode,
            _ => null,
        };
        source?.PlayOneShot(clip);
    }

    /// <summary>The sound of coins, once a second at most, however many there are.</summary>
    public static void PlayCollectCoin()
    {
        var player = Now;
        if (player.CoinTimer is { IsAlive: true } || player.Host is null) return;
        player.CoinTimer = Tween.Wait(player.Host, CoinPause, () => { });
        PlayOnce(AudioCommon.sfx_collectCoin);
    }

    /// <summary>The player's own switch for all sound.</summary>
    public static void Mute(bool value)
    {
        if (value != Now.MUTE) SetMute(value);
    }

    /// <summary>The case screen's switch for the sounds of its scene.</summary>
    public static void MuteAllSound(bool value)
    {
        Now.DECODE_MUTE = value;
        MuteScene();
    }

    /// <summary>Plays a scene's sound on a source of its own, which can be stopped, paused and taken away.</summary>
    public static void PlaySound(SoundClip clip, bool loop, float volume)
    {
        var player = Now;
        if (!player.ASPair.TryGetValue(clip, out var source))
            player.ASPair[clip] = source = player.ASQueue.TryDequeue(out var spare) ? spare : new SoundSource(GameRun.Current.Need<ISoundDevice>());
        source.Clip = clip;
        source.Loop = loop;
        source.Mute = player.MUTE || player.DECODE_MUTE;
        source.Volume = volume;
        source.Play();
    }

    public static void StopSound(SoundClip clip) => Now.ASPair.GetValueOrDefault(clip)?.Stop();

    public static void PauseSound(SoundClip clip) => Now.ASPair.GetValueOrDefault(clip)?.Pause();

    public static void ResumeSound(SoundClip clip) => Now.ASPair.GetValueOrDefault(clip)?.Resume();

    public static void KillSound(SoundClip clip)
    {
        if (!Now.ASPair.Remove(clip, out var source)) return;
        source.Stop();
        Now.ASQueue.Enqueue(source);
    }

    public static void ReleaseAllSound()
    {
        foreach (var source in Now.ASPair.Values.Concat(Now.ASQueue)) source.Dispose();
        Now.ASPair.Clear();
        Now.ASQueue.Clear();
    }

    /// <summary>Lets the device vibrate, unless the player dislikes it.</summary>
    public static void Vibrate()
    {
        if (UserManager.UserData.vibrate) Handset.Current.Vibrate();
    }

    private static void SetMute(bool value)
    {
        var player = Now;
        player.MUTE = value;
        player.Master.Mute = player.Hotel.Mute = player.Decode.Mute = value;
        MuteScene();
    }

    private static void MuteScene()
    {
        foreach (var source in Now.ASPair.Values) source.Mute = Now.MUTE || Now.DECODE_MUTE;
    }

    private sealed class Player : IDisposable
    {
        public SoundSource Master { get; } = new(GameRun.Current.Need<ISoundDevice>());

        public SoundSource Hotel { get; } = new(GameRun.Current.Need<ISoundDevice>());

        public SoundSource Decode { get; } = new(GameRun.Current.Need<ISoundDevice>());

        public Dictionary<SoundClip, SoundSource> ASPair { get; } = [];

        public Queue<SoundSource> ASQueue { get; } = [];

        public Dictionary<string, SoundClip> Clips { get; } = [];

        /// <summary>Owns the fades, which would otherwise end with a screen.</summary>
        public SceneObject? Host { get; set; }

        public bool MUTE { get; set; }

        public bool DECODE_MUTE { get; set; }

        public bool Ready { get; set; }

        public string? Bgm { get; set; }

        /// <summary>The music last asked for, also while none is loaded yet.</summary>
        public string Wish { get; set; } = AudioCommon.Case_master_hotel;

        public Tween? Fade { get; set; }

        public Tween? CoinTimer { get; set; }

        public void Dispose()
        {
            foreach (var source in ASPair.Values.Concat(ASQueue).Concat([Master, Hotel, Decode])) source.Dispose();
        }
    }
}
