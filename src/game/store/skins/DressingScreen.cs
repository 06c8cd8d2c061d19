namespace BrassKey.Game.Store.Skins;

/// <summary>The folding screen behind which the detective changes. It is there only as long as she needs it.</summary>
public sealed class DressingScreen : MonoBase
{
    public const string SMOG_ANIM_NAME = "huanzhuang";

    /// <summary>For those who try on everything.</summary>
    public const string SMOG_ANIM_NAME2 = "huanzhuang2";

    private Action? change;

    [Authored] public Skeleton smoke { get; set; } = null!;

    /// <param name="motion">How fast she changes.</param>
    /// <param name="covered">Runs while nobody can see her.</param>
    public void Play(string motion, Action? covered = null)
    {
        // Who taps on before she has changed still gets to see her changed.
        change = covered ?? change;
        Object.Active = true;
        smoke.Puppet.Play(motion, loop: false);
    }

    public override void OnHide()
    {
        change = null;
        Object.Active = false;
    }

    protected override void Awake()
    {
        smoke.Puppet.Happened += _ =>
        {
            var now = change;
            change = null;
            now?.Invoke();
        };
        smoke.Puppet.Completed += _ => Object.Active = false;
    }
}
