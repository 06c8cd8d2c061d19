using BrassKey.Engine.Puppets;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Engine.Detective;

/// <summary>The detective's figure. Its pivot is where the feet stand.</summary>
public sealed class TargetCtrl : MonoCtrlBase
{
    private const string SmokeMotion = "bianshen";
    private const float SmokeLead = 0.2f;
    private const float GrowTime = 0.3f;

    /// <summary>The motions by <see cref="PlayerState"/>.</summary>
    private static readonly string[] Motions =
    [
        "zhengmian", "zhengmian_idle", "beimian", "beimian_idle", "cemian", "cemian_idle", "zhengce", "zhengce_idle",
        "beice", "beice_idle", "zhengmian_tiaowu", "zhengce_zuo_idle", "zhengce_zuo_shuohua",
    ];

    /// <summary>The body alone; the smoke around it has a size of its own.</summary>
    [Authored] private Skeleton zhentan { get; set; } = null!;
    [Authored] private Skeleton smoke { get; set; } = null!;

    private PuppetData? usual;
    private Vector2 smokeOriScale;
    private float zhentanScale = 1;
    private Sequence? scaleSeq;
    private PlayerState curPlayerState = PlayerState.None;

    public DetectiveSkin CurSkin { get; private set; }

    /// <summary>The motion that is being played.</summary>
    public string? Playing => zhentan.Puppet.Playing;

    public PuppetData? Outfit => zhentan.Data;

    public void Init()
    {
        Object.Tag = DecodeCommon.DETECTIVE_TAG;
        PlayAnimation(PlayerState.font_idle, false, true);
    }

    /// <summary>A state that goes on already only turns round.</summary>
    public void PlayAnimation(PlayerState state, bool filpX, bool loop)
    {
        zhentan.Flip = filpX;
        if (state == curPlayerState) return;
        curPlayerState = state;
        Play(state, loop);
    }

    /// <summary>Comes to rest, seen from the same side.</summary>
    public void StopAnimation()
    {
        var rest = curPlayerState + 1;
        // Every walk stands before its rest; the last state has none.
        if (curPlayerState == PlayerState.None || (int)curPlayerState % 2 == 1 || !Enum.IsDefined(rest)) return;
        Play(rest, loop: true);
        curPlayerState = PlayerState.None;
    }

    public void StopAnimation(PlayerState state, bool filpX)
    {
        zhentan.Flip = filpX;
        Play(state, loop: true);
        curPlayerState = PlayerState.None;
    }

    /// <summary>Stands still and looks somewhere; without a direction the figure stays as it is turned.</summary>
    public void Face(SceneTargetDir dir)
    {
        switch (dir)
        {
            case SceneTargetDir.None:
                StopAnimation();
                break;
            case SceneTargetDir.Left or SceneTargetDir.Right:
                StopAnimation(PlayerState.flank_idle, dir == SceneTargetDir.Left);
                break;
            case SceneTargetDir.Up:
                StopAnimation(PlayerState.back_idle, false);
                break;
            case SceneTargetDir.Down:
                StopAnimation(PlayerState.font_idle, false);
                break;
        }
    }

    /// <summary>Walks on the spot in the direction of a step.</summary>
    public void FaceStep(Vector2 step)
    {
        if (step == Vector2.Zero) return;
        var state = (step.X, step.Y) switch
        {
            (0, > 0) => PlayerState.back_walk,
            (0, _) => PlayerState.font_walk,
            (_, > 0) => PlayerState.back_flank_walk,
            (_, 0) => PlayerState.flank_walk,
            _ => PlayerState.font_flank_walk,
        };
        PlayAnimation(state, step.X < 0, true);
    }

    /// <summary>Dresses the figure; without an outfit it wears its usual one.</summary>
    public void SetSkeletonData(PuppetData? data)
    {
        zhentan.Data = data ?? usual;
        curPlayerState = PlayerState.None;
        PlayAnimation(PlayerState.font_idle, false, true);
    }

    public void ChangeSkin(DetectiveSkin skin)
    {
        CurSkin = skin;
        zhentan.Skin = skin switch
        {
            DetectiveSkin.zombie => "jiangshi",
            DetectiveSkin.wutou => "wutou",
            DetectiveSkin.bareheaded => "bareheaded",
            _ => "normal",
        };
    }

    /// <param name="scale">The body's new size.</param>
    /// <param name="anim">Whether it changes behind a puff of smoke, or at once.</param>
    public void PlayScaleAnim(float scale, bool anim)
    {
        zhentanScale = scale;
        scaleSeq?.Kill();
        if (!anim)
        {
            zhentan.Rect.Scale = new Vector2(scale);
            smoke.Rect.Scale = smokeOriScale * scale;
            return;
        }

        smoke.Object.Active = true;
        smoke.Puppet.Play(SmokeMotion, loop: false);
        scaleSeq = Sequence.Create(Object).AppendWait(SmokeLead).Append(zhentan.Rect.TweenScale(scale, GrowTime).SetEase(Ease.OutCirc));
    }

    /// <summary>Appears out of nothing.</summary>
    public void PlayAlphaAnim(float duration)
    {
        ChangeColor(zhentan.Color.WithAlpha(0));
        zhentan.TweenAlpha(1, duration).SetEase(Ease.Linear);
    }

    public void ChangeColor(Rgba color) => zhentan.Color = color;

    protected override void Awake()
    {
        usual = zhentan.Data;
        smokeOriScale = smoke.Rect.Scale;
        smoke.Puppet.Completed += _ =>
        {
            smoke.Object.Active = false;
            smoke.Rect.Scale = smokeOriScale * zhentanScale;
        };
    }

    private void Play(PlayerState state, bool loop)
    {
        if (Enum.IsDefined(state) && state != PlayerState.None) zhentan.Puppet.Play(Motions[(int)state], loop);
    }
}
