namespace BrassKey.Game.Hotel.View.Bubbles;

/// <summary>Sparkles once over something that was bought or exchanged.</summary>
public sealed class LevelUpEffect : MonoBase
{
    private const string ANIMATION = "idle";

    private Action? callBack;

    [Authored] public Skeleton skeleton { get; set; } = null!;

    /// <summary>Celebrates what stands somewhere for the first time.</summary>
    public static void Celebrate(SceneObject place)
    {
        AudioManager.PlayOnce(HotelManagers.I.HotelResources.GetAudioClip(AudioCommon.sfx_lvUp), AudioType.hotel);
        var effect = HotelManagers.I.HotelDisplayManager.PopLvUpEffect();
        effect.Object.SetParent(place, keepPlace: false);
        effect.Init();
    }

    /// <param name="action">Runs when it is over.</param>
    public void Init(Action? action = null)
    {
        callBack = action;
        Rect.LocalPosition = Vector2.Zero;
        Rect.Scale = Vector2.One;
        Object.Active = true;
        // This also drops the listener of the last time.
        skeleton.Reinitialise();
        skeleton.Puppet.Completed += _ => End();
        skeleton.Puppet.Play(ANIMATION, loop: false);
    }

    private void End()
    {
        HotelManagers.I.HotelDisplayManager.PushLvUpEffect(this);
        callBack?.Invoke();
    }
}
